using Lexiglade.Accounts;
using Lexiglade.Ads;
using Lexiglade.Device;
using Lexiglade.Social;
using Lexiglade.Store;
using Q7RPlatform.Core;
using Q7RPlatform.Ump;

namespace Lexiglade.Shell;

/// <summary>Sets how the device's own windows look, such as alerts and the store's sheet. The game and the gallery both use it.</summary>
public static class DeviceScreens
{
    public static void Install()
    {
        AlertScreen.Install();
        SheetScreen.Install();
        AdBannerScreen.Install();

        // A line for each kind of sheet: SheetScreen.Define<ItsType>(its layout).
        SheetScreen.Define<ConsentSheet>(ConsentScreen.Layout);
        SheetScreen.Define<AdCard>(AdCardScreen.Layout);
        SheetScreen.Define<AdRiddle>(AdRiddleScreen.Layout);
        SheetScreen.Define<HelpSheet>(HelpScreen.Layout);
        SheetScreen.Define<ScoreSheet>(ScoreScreen.Layout);
        SheetScreen.Define<SignInSheet>(SignInScreen.Layout);
        SheetScreen.Define<StoreSheet>(StoreSheetScreen.Layout);
        SheetScreen.Define<StorePage>(StorePageScreen.Layout);
    }
}
