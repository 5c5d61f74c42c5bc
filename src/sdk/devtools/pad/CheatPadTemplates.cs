using Q7RModule.CXPool;

namespace Lexiglade.Devtools;

/// <summary>Defines the pad and its pooled parts as resources. A resource that the game has already defined stays.</summary>
internal static class CheatPadTemplates
{
    public static void Define()
    {
        Template[] templates =
        [
            new(nameof(CheatPadObject), CheatPadObject.Layout),
            Pooled(nameof(CheatPadTabView), CheatPadTabView.Layout),
            Pooled(nameof(CheatPadButton), CheatPadButton.Layout),
            Pooled(nameof(CheatView), CheatView.Layout),
            Pooled(nameof(SolverView), SolverView.Layout),
            Pooled(nameof(PlayRecordView), PlayRecordView.Layout),
        ];
        foreach (var template in templates.Where(template => Resources.Template(template.Name) == null))
            Resources.Define(template.Name, template);
    }

    private static Template Pooled(string name, Action<SceneObject> layout) => new(name, layout + (root => root.Add<Recycler>()));
}
