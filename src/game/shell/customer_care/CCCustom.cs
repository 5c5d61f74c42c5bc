using System.Globalization;
using Lexiglade.Net;
using Lexiglade.Puzzle;
using Q7RPlatform.Core;

namespace Lexiglade.Shell;

/// <summary>The messages from customer care that wait for the game's own popup.</summary>
/// <remarks>Stays empty while <see cref="ControlCenter.OnMessageArrived"/> is not set, because messages are then shown as alerts.</remarks>
public sealed class CCCustom : SingletonSceneComponent<CCCustom>
{
    private readonly OrderedDictionary<string, ControlCenter.Msg> msgList = [];

    /// <summary>Adds a message, unless it waits here already.</summary>
    public void CCCustomMessageArrived(ControlCenter.Msg msg)
    {
        Debugger.Log("CCCustomMessageArrived");
        msgList.TryAdd(msg.idx ?? "", msg);
    }

    public bool HaveCCMessges()
    {
        Debugger.Log($"HaveCCMessges : {msgList.Count}");
        return msgList.Count > 0;
    }

    public ControlCenter.Msg? GetCCCustomMessage() => msgList.Values.FirstOrDefault();

    /// <summary>Removes a message that the player has seen, and gives the player what it contains.</summary>
    public void DeleteCCCustomMessage(ControlCenter.Msg msg)
    {
        msgList.Remove(msg.idx ?? "");
        if (msg.item == "level")
            RestoreLevel(msg.amount);
        else
            ControlCenter.UseMessage(msg);
    }

    /// <summary>Clears that many levels and one more, and puts the cursor on the last of them, unless it is there or further.</summary>
    public void RestoreLevel(string? amount)
    {
        var cursor = Root.Data.gameData.record;
        if (!int.TryParse(amount, CultureInfo.InvariantCulture, out int restored)
            || RoreZururo.GetLevel(cursor.currPackIndex, cursor.currLevelIndex) - 1 >= restored)
            return;

        using var oneSave = Preferences.SaveTogether();
        long left = restored + 1L;
        foreach (var (packIndex, pack) in Root.Data.packs.Index().TakeWhile(_ => left > 0))
        {
            foreach (var (levelIndex, level) in pack.levels.Index().TakeWhile(_ => left > 0))
            {
                level.SaveState(ProgressState.Cleared);
                (cursor.currPackIndex, cursor.currLevelIndex) = (packIndex, levelIndex);
                left--;
            }

            bool isCleared = pack.levels.All(level => level.record.state == ProgressState.Cleared);
            pack.SaveState(isCleared ? ProgressState.Cleared : ProgressState.Open);
        }

        Root.Data.gameData.SaveContext();
        Preferences.Save();
        if (left == 0)
            Root.Reload();
    }
}
