namespace Q7RModule.CXConsent;

/// <summary>Registers the consent windows and their host under the names by which they are loaded.</summary>
public static class ConsentTemplates
{
    public static void Define()
    {
        Define(CXConsentBehaviour.ResourceName, CXConsentBehaviour.Layout);
        Define(nameof(ConsentWorld), ConsentWorld.Layout);
        Define(nameof(ConsentTargetingAds), ConsentTargetingAds.Layout);

        // The game is upright in any window, so one layout serves all orientations.
        foreach (string way in (string[])["Portrait", "PortraitUpsideDown", "AutoRotation", "Landscape"])
        {
            Define($"{nameof(ConsentEU)}_{way}", ConsentEU.Layout);
            Define($"{nameof(ConsentKR)}_{way}", ConsentKR.Layout);
        }
    }

    private static void Define(string name, Action<SceneObject> layout) => Resources.Define(name, new Template(name.Split('_')[0], layout));
}
