namespace Q7RModule.CXConsent;

/// <summary>Which way up the screen is.</summary>
public enum ScreenOrientation { Unknown, Portrait, PortraitUpsideDown, LandscapeLeft, LandscapeRight, AutoRotation }
