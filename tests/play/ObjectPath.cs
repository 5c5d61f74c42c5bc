using System.Globalization;

namespace Lexiglade.Play;

/// <summary>Finds shown objects by any ending of their path. <c>name[2]</c> takes the third of that name, in tree order.</summary>
internal static class ObjectPath
{
    private const int MostNamedRivals = 5;

    public static IReadOnlyList<SceneObject> Matches(string path)
    {
        string[] steps = path.Trim('/').Split('/');
        var found = Named(SceneObject.Everything(), steps[0]);
        foreach (string step in steps.Skip(1))
            found = Named(found.SelectMany(each => each.Children).Where(child => child.IsShown), step);

        // A whole path is never ambiguous, though it may also be the ending of a longer one.
        return found.Count > 1 && found.Find(each => Of(each) == path) is { } whole ? [whole] : found;
    }

    /// <exception cref="ScriptError">None is shown, or several are.</exception>
    public static SceneObject Find(string path) => Matches(path) switch
    {
        [var only] => only,
        [] when SceneObject.FindAnywhere(path, includeInactive: true) != null => throw new ScriptError($"'{path}' is not shown"),
        [] => throw new ScriptError($"there is no '{path}'"),
        var many => throw new ScriptError(
            $"'{path}' fits {many.Count} objects: {string.Join(", ", many.Take(MostNamedRivals).Select(Of))}"),
    };

    /// <summary>The whole path, with a number wherever a name alone would not tell the object from its siblings.</summary>
    public static string Of(SceneObject at)
    {
        var namesakes = (at.Parent?.Children ?? SceneObject.Everything()).Where(each => each.IsShown && each.Name == at.Name).ToList();
        bool numbered = namesakes.Count(each => each.Parent == at.Parent) > 1;
        string step = numbered ? $"{at.Name}[{namesakes.IndexOf(at)}]" : at.Name;
        return at.Parent == null ? step : $"{Of(at.Parent)}/{step}";
    }

    private static List<SceneObject> Named(IEnumerable<SceneObject> among, string step)
    {
        int bracket = step.LastIndexOf('[');
        if (bracket > 0 && step[^1] == ']' && int.TryParse(step[(bracket + 1)..^1], NumberStyles.None, null, out int index))
            return [.. among.Where(each => each.Name == step[..bracket]).Skip(index).Take(1)];

        return [.. among.Where(each => each.Name == step)];
    }
}
