using Q7RPlatform.Core;

namespace Lexiglade.Matches;

/// <summary>A match in which the player's own messages come back as the opponent's, to try a game out alone.</summary>
public sealed class MatchEditor101 : MatchImplBase
{
    private const float EchoSeconds = 1;

    private int round;

    protected override void OpenImpl(int gameVariant, Action<bool>? callback)
    {
        Debugger.Log("MatchEditor101.OpenImpl");
        round++;
        Match.SeatPlayers(isMaster: true);
        Echo(() => OnOpenInternal(true));
    }

    protected override void SendInternalImpl(PACKET cmd, object msg)
    {
        Debugger.Log($"MatchEditor101.SendInternalImpl : {cmd}");
        if (cmd == PACKET.FIN)
            return;

        Echo(() =>
        {
            if (cmd == PACKET.READY && (msg, Match.Me, Match.Opponent) is (ReadyPacket packet, { } me, { } opponent))
                me.userData = opponent.userData = packet.userData;

            OnRecvInternal(cmd, msg);
        });
    }

    protected override void CloseImpl(bool opponent)
    {
        Debugger.Log("MatchEditor101.CloseImpl");
        round++;
    }

    /// <summary>Calls <paramref name="arrive"/> after a second, unless the match has closed by then.</summary>
    private void Echo(Action arrive)
    {
        int sentIn = round;
        TaskManager.DoSecondsAfter(() =>
        {
            if (round == sentIn)
                arrive();
        }, EchoSeconds);
    }
}
