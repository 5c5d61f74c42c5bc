namespace Q7RModule.Utility;

/// <summary>The kind of build, for the general modules: a phone's, since the desktop passes for one.</summary>
public static class Define
{
    public const bool IS_DEPLOY = true, IS_DEVELOP = false, IS_EDITOR = false;
    public const bool IS_STANDALONE = false, IS_STANDALONE_DEVICE = false;
    public const bool IS_ANDROID = true, IS_ANDROID_DEVICE = true;
    public const bool IS_IOS = false, IS_IOS_DEVICE = false;
}
