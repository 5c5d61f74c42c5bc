using Corvella.Promotion;
using Lexiglade.Shell;
using Q7RPlatform.Core;

namespace Lexiglade.Benchmarks;

/// <summary>The game of a player who has agreed to the terms and meets no card after a level, so that no window waits for them.</summary>
internal class AgreedGame : LexigladeApp
{
    public override void RegisterSubsystems()
    {
        Preferences.Set(nameof(Platform.CONSENT.TOS_Agreed), "yes");
        Preferences.Set(AdManager.InterstitialTriggerLevelKey, int.MaxValue);
        base.RegisterSubsystems();
    }
}
