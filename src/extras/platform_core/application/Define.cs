namespace Q7RModule.Utility;

/// <summary>The kind of build, for the general modules. The desktop game counts as an Android phone.</summary>
public static class Define
{
    public const bool IS_DEPLOY = true, IS_DEVELOP = false, IS_EDITOR = false;
    public const bool IS_STANDALONE = false, IS_STANDALONE_DEVICE = false;
    public const bool IS_ANDROID = true, IS_ANDROID_DEVICE = true;
    public const bool IS_IOS = false, IS_IOS_DEVICE = false;
}
