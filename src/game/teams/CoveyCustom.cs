using Lexiglade.Shell;
using Lexiglade.Store;
using Q7RPlatform.Covey;

namespace Lexiglade.Teams;

/// <summary>The game's settings for the teams: they are open to all players, have no hearts, and founding one costs coins.</summary>
public sealed class CoveyCustom : Covey
{
    public const int UnlockLevel = 0;
    public const int TeamCreatePrice = 100;

    /// <summary>Called when the player has paid for a new team. Updates the coin bar.</summary>
    public Action? OnRefresh { get; set; }

    /// <summary>The player's level that was last sent to the teams' server, or at first the one at which the teams started.</summary>
    public int RememberedLevel { get; set; }

    public override bool IsOpen => CommonFunctions.GetMyLevel() >= UnlockLevel;
    public override bool EnableHeartSystem => false;

    protected override int? ReachedLevel => CommonFunctions.GetFurthestLevel();

    public void Init() => RememberedLevel = CommonFunctions.GetMyLevel();

    public override bool BeforeCreateMyTeam(out string failMessage)
    {
        bool canPay = Wallet.GetItemCount(ItemId.Coin) >= TeamCreatePrice;
        failMessage = canPay ? "" : "Insufficient coins!\nYou need more coins to\ncreate your team.";
        return canPay;
    }

    public override void AfterCreateMyTeam(Team team)
    {
        Wallet.Use(ItemId.Coin, TeamCreatePrice, "team");
        Wallet.Save();
        OnRefresh?.Invoke();
    }
}
