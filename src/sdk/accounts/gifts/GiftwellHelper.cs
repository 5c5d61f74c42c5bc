namespace Lexiglade.Accounts;

/// <summary>Gifts that wait on the server. There is no such server so far, so none ever waits.</summary>
public static class GiftwellHelper
{
    public enum DefaultReceiveItemsResult { Success, Empty, LoadItemFail, ReceiveItemFail, UserCancelled, PlatformInitFail }

    public static Task<DefaultReceiveItemsResult> ShowDefaultReceiveItemsPopup() => Task.FromResult(DefaultReceiveItemsResult.Empty);
}
