using Lexiglade.Shell;
using Lexiglade.Store;
using Q7RPlatform.Covey;

namespace Lexiglade.Teams;

/// <summary>The game's answers to the teams: they are open to all, have no hearts, and founding one costs coins.</summary>
public sealed class CoveyCustom : Covey
{
    public const int UnlockLevel = 0;
    public const int TeamCreatePrice = 100;


    /// <summary>Raised when a team has been paid for, so that the coin bar can follow.</summary>
    public Action? OnRefresh { get; set; }

    /// <summary>The level that the teams were last told, and before that the one that the player was on when the teams started.</summary>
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
