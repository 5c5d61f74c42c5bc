using System.Text;
using Corvella.Promotion;
using Lexiglade.Device;

namespace Lexiglade.Tests.Ads;

/// <summary>The real game with its ads running, and short ways to ask it for one.</summary>
internal static class AdStage
{
    /// <summary>A zone that is due a minute after the last ad.</summary>
    public const string Zone = "Bare";

    public static AdManager Manager => AdManager.Instance;

    public static Game Start(Action? before = null, string? at = null)
    {
        var game = Game.StartReturning(level: 12, at: at, before: before);
        game.Wait(.5);
        AdManager.Config?.zoneList?.Add(new InterstitialZone { Name = Zone, When = InterstitialZone.WHEN.OUT, Interval = 60 });
        return game;
    }

    public static void Trouble(AdTrouble trouble) => Run.Outside.Mode<HouseAdsMode>().Trouble = trouble;

    /// <summary>Asks for a video. Returns the list that gets its results.</summary>
    public static List<Video.Result> AskVideo()
    {
        List<Video.Result> heard = [];
        Manager.ShowVideo("FreeCoin", heard.Add);
        return heard;
    }

    public static List<Interstitial.Result> AskCard()
    {
        List<Interstitial.Result> heard = [];
        Manager.ShowInterstitial(Zone, isEnter: false, heard.Add);
        return heard;
    }

    extension(Game game)
    {
        /// <summary>Lets real time pass without frames.</summary>
        public void Idle(double seconds) => game.Host.Time.Advance(seconds);

        public void WatchRiddle() => game.Play("until AdRiddle", "until AdRiddle/Solved 11", "wait .3", "tap Collect", "wait .3");

        public void CloseCard() => game.Play("until AdCard", "wait .3", "tap AdCard/Close", "wait .3");

        public void RestartWith(string resource, string? text)
        {
            game.Host.ResourceOverrides[resource] = text == null ? null : Encoding.UTF8.GetBytes(text);
            game.Restart();
            game.UntilFirstPage().Wait(.5);
        }

        /// <summary>The assertions and errors since the last time, each by its first line.</summary>
        public string[] TakeComplaints() =>
            [.. game.TakeErrors().Select(error => error.Split('\n')[0].Split(Debugger.AssertPrefix)[^1].Replace('_', ' '))];
    }
}
