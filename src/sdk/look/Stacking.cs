namespace Lexiglade.Shell;

/// <summary>What is drawn over what, from the back to the front. Layer counts first, then order, then depth.</summary>
public static class Stacking
{
    public static class Layer
    {
        public const int Background = -1;

        /// <summary>The pages at order 0, and the popups of the game's stack at 1, 2, 3 ... It is the default.</summary>
        public const int Game = 0;

        /// <summary>The first of the SDK's popups, which have orders of their own. Each further one lies a layer higher.</summary>
        public const int Services = 1;

        /// <exception cref="ArgumentException">No layer has this name.</exception>
        public static int Named(string name) => name switch
        {
            nameof(Background) => Background,
            nameof(Game) => Game,
            nameof(Services) => Services,
            _ => throw new ArgumentException($"There is no layer '{name}'.", nameof(name)),
        };
    }

    /// <summary>Inside a page. Its canvas and its boards lie at 0, their pieces down to -9.</summary>
    public static class Depth
    {
        public const float Banner = -10;
        public const float Curtain = -12;

        /// <summary>Pieces that a tutorial shows above its dark curtain.</summary>
        public const float Lit = -15;

        public const float Tutorial = -20;
        public const float Finger = -27;
    }

    /// <summary>In the game's layer, above any stack of popups.</summary>
    public static class Order
    {
        /// <summary>A page's coin bar, for as long as it has to show above a veil.</summary>
        public const int CoinBar = 100;

        /// <summary>Coins and prizes that fly across the page.</summary>
        public const int Flight = 110;
    }

    /// <summary>The orders of overlay canvases, which lie above every layer.</summary>
    public static class Overlay
    {
        public const int Toast = 900;
        public const int Fade = 1000;
        public const int Lock = 1100;
        public const int Consent = 1150;
        public const int AccountDeletion = 1150;
        public const int SessionEnded = 1160;
        public const int CheatPad = 1190;
        public const int Alert = 1200;
    }

    /// <summary>The orders on <see cref="Canvas.SystemLayer"/>, which is the device's and lies above all of the game.</summary>
    public static class OnSystem
    {
        public const int Banner = 0;
        public const int Sheet = 1;
        public const int Alert = 2;
    }
}
