using Tessel;

namespace Lexiglade.Shell;

/// <summary>Tells the player that something could not be reached, and to try again.</summary>
public sealed partial class SyncNetworkPopup : TZLPopupHandler
{
    public enum TRYAGAIN_TYPE { INTERNET, FB, APPLE, AD }
}
