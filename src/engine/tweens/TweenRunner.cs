namespace Lexiglade.Engine;

/// <summary>Steps the tweens of a run, oldest first.</summary>
internal sealed class TweenRunner
{
    private readonly List<Tween> tweens = [];
    private readonly List<ValueTween> writing = [];
    private readonly Queue<ValueTween> atOnce = new();

    public Clock Clock { get; } = Run.Clock;

    public void Add(Tween tween) => tweens.Add(tween);

    public void NoteAtOnce(ValueTween tween) => atOnce.Enqueue(tween);

    /// <summary>Returns the playing tweens that match. Usually there are none, and then this allocates nothing.</summary>
    public Tween[] Find(object key, Func<Tween, object, bool> matches)
    {
        List<Tween>? found = null;
        foreach (var tween in tweens)
        {
            if (tween is { Holder: null, IsPlaying: true } && matches(tween, key))
                (found ??= []).Add(tween);
        }

        return found?.ToArray() ?? [];
    }

    /// <summary>Called when a tween moves for the first time. Older tweens of the same numbers stop writing them.</summary>
    public void TakeOver(ValueTween newer)
    {
        foreach (var older in writing)
            older.GiveWayTo(newer);

        if (!writing.Contains(newer))
            writing.Add(newer);
    }

    public void Step()
    {
        for (int i = 0, count = tweens.Count; i < count; i++)
        {
            // This comes before every tween, because the last callback may have made a tween without a duration.
            while (atOnce.TryDequeue(out var written))
                written.SettleAtOnce();

            var tween = tweens[i];
            try
            {
                if (tween is { Holder: null, IsPlaying: true })
                    tween.Step();
            }
            catch (Exception error)
            {
                Log.Exception(error);
                tween.Kill();
            }
        }

        tweens.RemoveAll(static tween => tween.Holder != null || !tween.IsPlaying);
        writing.RemoveAll(static tween => !tween.IsPlaying);
    }

    public double NextDue()
    {
        double due = double.PositiveInfinity;
        foreach (var tween in tweens)
        {
            if (tween is { Holder: null, IsPlaying: true })
                due = Math.Min(due, tween.NextDue());
        }

        return due;
    }
}
