namespace Lexiglade.Play;

/// <summary>One command of a script.</summary>
/// <param name="Usage">Its name and what follows, as shown when it is misspelt.</param>
/// <param name="NeedsRun">Begins a run when there is none yet.</param>
internal sealed record Command(string Usage, Action<Script, Words> Do, bool NeedsRun = true)
{
    public string Name => Usage.Split(' ')[0];
}
