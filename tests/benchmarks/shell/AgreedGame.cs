using Corvella.Promotion;
using Lexiglade.Shell;
using Q7RPlatform.Core;

namespace Lexiglade.Benchmarks;

/// <summary>The game of a player who has agreed to the terms and gets no ad after a level. So nothing waits for a click.</summary>
internal class AgreedGame : LexigladeApp
{
    public override void RegisterSubsystems()
    {
        Preferences.Set(nameof(Platform.CONSENT.TOS_Agreed), "yes");
        Preferences.Set(AdManager.InterstitialTriggerLevelKey, int.MaxValue);
        base.RegisterSubsystems();
    }
}
