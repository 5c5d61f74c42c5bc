using Newtonsoft.Json;
using Q7RPlatform.Core;

namespace Lexiglade.Shell;

/// <summary>Holds the families of sprites. The loading scene fills it.</summary>
public sealed class AtlasManager : SingletonSceneComponent<AtlasManager>
{
    private Dictionary<string, SpriteAtlas> atlases = [];

    public static SpriteAtlas? GetAtlas(AtlasType type) => Instance.atlases.GetValueOrDefault(type.ToString());

    /// <param name="finCallback">Called in a later frame, when the families are there.</param>
    public void ResetAtlases(Action? finCallback = null) => StartRoutine(Reset(finCallback));

    private IEnumerator<Wait> Reset(Action? finCallback)
    {
        var reading = Workers.Run(() => Resources.Data("AtlasManagerPref.json", JsonConvert.DeserializeObject<SpriteAtlas[]>));
        yield return Wait.NextFrame;
        yield return reading;
        atlases = (reading.Outcome() ?? []).ToDictionary(atlas => atlas.Name);
        finCallback?.Invoke();
    }
}
