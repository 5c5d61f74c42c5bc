namespace Lexiglade.Device;

/// <summary>Hears what happens in a room of the game service.</summary>
public interface IRoomListener
{
    void OnRoomSetupProgress(float percent);
    void OnRoomConnected(bool success);
    void OnPeersConnected(string[] participantIds);
    void OnRealTimeMessageReceived(bool isReliable, string senderId, byte[] data);

    /// <summary>The other player has left.</summary>
    void OnParticipantLeft(Participant participant);

    /// <summary>The other player's game has ended without leaving.</summary>
    void OnPeersDisconnected(string[] participantIds);

    /// <summary>This player has left.</summary>
    void OnLeftRoom();
}

public sealed record Participant(string ParticipantId, string DisplayName);
