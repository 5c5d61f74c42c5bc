using Lexiglade.Puzzle;
using Lexiglade.Store;
using Q7RPlatform.Transferra;

namespace Lexiglade.Accounts;

/// <summary>Uploads and restores the progress in the chapters. The coins are restored with the wallet.</summary>
[SendInterface(typeof(DataConverterBase))]
public sealed class UserGameDataConverter() : GameDataConverter<UserGameData>(DataSync.GameKey)
{
    protected override UserGameData Read()
    {
        // The furthest level, because the player may be playing an old one again. A restore would lock all levels after that.
        var (pack, level) = RoreZururo.FurthestPlace;
        return new UserGameData { maxPackIndex = pack, maxLevelIndex = level, coinCount = Wallet.GetItemCount(ItemId.Coin) };
    }

    protected override void Write(UserGameData data)
    {
        RoreZururo.RestoreProgress(data.LevelsCleared());
        RestoredHome.Show();
    }
}
