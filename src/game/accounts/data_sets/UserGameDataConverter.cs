using Lexiglade.Puzzle;
using Lexiglade.Store;
using Q7RPlatform.Transferra;

namespace Lexiglade.Accounts;

/// <summary>Carries the progress through the chapters. The coins come back with the wallet.</summary>
[SendInterface(typeof(DataConverterBase))]
public sealed class UserGameDataConverter() : GameDataConverter<UserGameData>(DataSync.GameKey)
{
    protected override UserGameData Read()
    {
        // Not the cursor: it goes back when an old level is played again, and a restore would lock all that lies behind it.
        var (pack, level) = RoreZururo.FurthestPlace;
        return new UserGameData { maxPackIndex = pack, maxLevelIndex = level, coinCount = Wallet.GetItemCount(ItemId.Coin) };
    }

    protected override void Write(UserGameData data)
    {
        RoreZururo.RestoreProgress(data.LevelsCleared());
        RestoredHome.Show();
    }
}
