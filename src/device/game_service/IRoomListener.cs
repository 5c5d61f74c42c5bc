namespace Lexiglade.Device;

/// <summary>Receives the events of a room of the game service.</summary>
public interface IRoomListener
{
    void OnRoomSetupProgress(float percent);
    void OnRoomConnected(bool success);
    void OnPeersConnected(string[] participantIds);
    void OnRealTimeMessageReceived(bool isReliable, string senderId, byte[] data);

    /// <summary>Called when the other player has left.</summary>
    void OnParticipantLeft(Participant participant);

    /// <summary>Called when the other player's game has ended without leaving the room.</summary>
    void OnPeersDisconnected(string[] participantIds);

    /// <summary>Called when this player has left.</summary>
    void OnLeftRoom();
}

public sealed record Participant(string ParticipantId, string DisplayName);
