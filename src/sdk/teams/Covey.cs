using System.Globalization;
using Lexiglade.Accounts;
using Q7RPlatform.Core;
using Q7VXConfig;

namespace Q7RPlatform.Covey;

/// <summary>What the teams need from a game: the player's data, prices, texts and badges. A game derives a class from this one.</summary>
public class Covey
{
    public const string DefaultUserNameKey = "Q7RCovey_UserName_Key";
    public const string BadgeIndexKey = "badgeIndex";
    public const string HelpCountKey = "helpCount";

    public string UserNameKey { get; protected set; } = DefaultUserNameKey;

    /// <summary>The player's level: the game's own value if there is one, else the last score that was sent or read.</summary>
    public int Level { get => ReachedLevel ?? field; set; }

    public int Crown { get; set; }
    public int HelpCount { get; set; }
    public string MyTeamId { get; set; } = "";
    public string MyTeamName { get; set; } = "";
    public MemberRank Rank { get; set; }

    public string? TeamServerURL => CoveyConfig.CoveyUrl;
    public string? ChatServerURL => CoveyConfig.ChatUrl;
    public bool IsReady => OrrinHelper.IsReady;
    public string SessionKey => OrrinHelper.SessionKey ?? "";
    public string MyUserId => OrrinHelper.UserId ?? "";

    public string MyUserName
    {
        get => Preferences.Get(UserNameKey, "");
        set => Preferences.Set(UserNameKey, value);
    }

    public virtual string CurrentLocale => NativeInterface.GetCurrentLocaleID();
    public virtual bool IsOpen => false;
    public virtual bool EnableHeartSystem => true;
    public virtual TimeSpan TeamListCachingTimeSpan => TimeSpan.FromSeconds(5);
    public virtual TimeSpan TeamInfoCachingTimeSpan => TimeSpan.FromSeconds(1);

    /// <summary>The level that the player has reached, or null. The server knows none for a player without a team.</summary>
    protected virtual int? ReachedLevel => null;

    public User GetUserData() => new()
    {
        Name = MyUserName,
        UId = MyUserId,
        TeamId = MyTeamId,
        Rank = Rank,
        Level = Level,
        Crown = Crown,
        HelpCount = HelpCount,
        Locale = CurrentLocale,
    };

    public virtual bool BeforeRequestHeart(out string failMessage)
    {
        failMessage = "";
        return true;
    }

    /// <summary>Called by the screen, which shows the message of a refusal. The controller does not call this.</summary>
    public virtual bool BeforeCreateMyTeam(out string failMessage)
    {
        failMessage = "";
        return true;
    }

    public virtual void AfterRequestHeart() { }
    public virtual void AfterCreateMyTeam(Team team) { }
    public virtual void AfterReceiveHeart(string senderName) { }
    public virtual void AfterReceiveHeart(Heart heart) { }
    public virtual void AfterSendHeart() { }

    public virtual string GetTeamCreatePriceText() => "Create <sprite=0>50";
    public virtual string GetUnlockText() => "Pass <color=yellow>Level 23</color> to unlock";

    public virtual string GetTeamBadgeSpriteKey(int badgeIndex) =>
        string.Create(CultureInfo.InvariantCulture, $"img_teamBadge_{badgeIndex + 1:00}");

    public virtual string GetMemberJoinedSystemMessage(string userName) => $"{userName} joined the team!";
    public virtual string GetMemberLeftSystemMessage(string userName) => $"{userName} has left the team!";
    public virtual string GetJoinRequestSystemMessage(string userName) => $"{userName} wants to join the team!";
    public virtual string GetHeartRequestSystemMessage(string userName) => $"{userName} is asking for lives!";

    public virtual string GetMemberAcceptedSystemMessage(string userName, string allowUserName) =>
        $"{userName} was accepted to the team by {allowUserName}!";

    public virtual string GetMemberKickedOutSystemMessage(string userName, string kickerUserName) =>
        $"{userName} has been kicked out by {kickerUserName}!";

    public virtual Dictionary<string, string> GetTeamMemberMetaData(string helpCount) => new() { [HelpCountKey] = helpCount };
    public virtual Dictionary<string, string> GetTeamMetaData(string badgeIndex) => new() { [BadgeIndexKey] = badgeIndex };
}
