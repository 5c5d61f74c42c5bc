using System.Reflection;
using Q7RPlatform.Core;

namespace Lexiglade.Devtools;

/// <summary>One cheat, and the object that it is called on.</summary>
public sealed record CheatInfo(object caller, MethodInfo method, CheatAttribute attribute);

/// <summary>The cheats of all objects that were added, in the order of their adding. This game has none.</summary>
public sealed class CheatManager : Singleton<CheatManager>
{
    private readonly OrderedDictionary<object, List<CheatInfo>> cheatInfos = [];

    public void AddCheatButtons(object caller)
    {
        if (!cheatInfos.TryAdd(caller, []))
            return;

        foreach (var method in caller.GetType().GetMethods())
        {
            if (method.GetCustomAttribute<CheatAttribute>() is not { } attribute)
                continue;

            Log.Info("attribute: " + attribute.ButtonName);
            cheatInfos[caller].Add(new CheatInfo(caller, method, attribute));
        }
    }

    public void RemoveCheatButtons(object caller) => cheatInfos.Remove(caller);

    public List<CheatInfo> GetCheatInfos() => [.. cheatInfos.Values.SelectMany(infos => infos)];
}
