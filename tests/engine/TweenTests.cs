/*
 * Checks the timing, order and final values of tweens and sequences on a scene object while a
 * headless host steps through time. A test makes its tweens on `thing`, moves time on with
 * host.Wait or host.Step, and then compares positions, scales or the callback texts gathered in
 * `heard`. xUnit builds a new instance for each test case, so host, object and list start afresh,
 * and Dispose ends the host afterwards. The expected numbers follow from durations, delays and
 * eases, so changing one of these means working out the others again.
 */
namespace Lexiglade.Engine.Tests;

public sealed class TweenTests : IDisposable
{
    /// <summary>
    /// Initialisers run from top to bottom, so the host has started before the line below creates a
    /// scene object.
    /// </summary>
    private readonly HeadlessHost host = new HeadlessHost().Start();
    private readonly SceneObject thing = SceneObject.Create("thing");
    private readonly List<string> heard = [];

    public void Dispose() => host.Dispose();

    private float X => thing.LocalPosition.X;

    /// <summary>
    /// The first tween fills 0 to .2 s and the second, held back by its delay, .2 to .4 s. Both
    /// concern the scale and are made before any time passes, so the delayed one must not displace
    /// the first at the moment it is made.
    /// </summary>
    [Fact]
    public void Up_and_delayed_back_made_in_one_line_are_both_seen()
    {
        thing.TweenScale(1.25f, .2);
        thing.TweenScale(1, .2).Delay(.2);
        host.Wait(.2);
        Assert.Equal(1.25f, thing.Scale.X);
        host.Wait(.1);
        Assert.InRange(thing.Scale.X, 1.01f, 1.24f);
        host.Wait(.1);
        Assert.Equal(Vector2.One, thing.Scale);
    }

    [Fact]
    public void A_tween_made_anew_every_frame_still_arrives()
    {
        // The probe replaces the tween long before its .2 s are over. X still has to come within
        // .01 of 100 in 2 s, so a fresh tween must make headway from the present position in its
        // first frame.
        thing.Add(new Probe { Update = () => thing.TweenX(100, .2) });
        host.Wait(2);
        Assert.Equal(100, X, .01);
    }

    [Fact]
    public void The_newer_tween_takes_only_its_own_axis_and_the_older_keeps_its_time()
    {
        // This tween covers both axes from 0 to 1 s. The one made at .25 s takes X and ends at .5
        // s; at .75 s the older must still be playing for Y, and at 1 s it completes without
        // pulling X back from -50.
        var older = thing.TweenPosition(new Vector2(100, 100), 1).OnComplete(() => heard.Add("older"));
        host.Wait(.25);
        thing.TweenX(-50, .25);
        host.Wait(.5);
        Assert.True(older.IsPlaying);
        Assert.Empty(heard);
        host.Wait(.25);
        Assert.Equal(new Vector2(-50, 100), thing.AnchoredPosition);
        Assert.Equal(["older"], heard);
    }

    /// <summary>
    /// The cases begin the tween and the wait at different points of a frame. Whichever point it
    /// is, the tween's last write has to come before the routine goes on after its equally long
    /// wait.
    /// </summary>
    [Theory]
    [InlineData("click")]
    [InlineData("posted")]
    [InlineData("update")]
    [InlineData("routine")]
    [InlineData("late")]
    public void A_wait_as_long_as_a_tween_finds_it_finished(string where)
    {
        var figure = thing.Add<Figure>();
        bool begun = false;
        IEnumerator<Wait> Steps()
        {
            // With this extra yield the tween is made when the routine resumes, not inside the
            // StartRoutine call.
            if (where == "routine")
                yield return Wait.NextFrame;

            figure.TweenColor(Color.Black, .5f);
            yield return Wait.Seconds(.5f);
            // If the tween had a frame left after this, it would write black over the grey and the
            // final check would fail.
            figure.Color = Color.Grey;
        }

        void Begin()
        {
            // A probe calls Begin again in later frames, so the flag lets a single routine start.
            if (!begun)
                thing.StartRoutine(Steps());

            begun = true;
        }

        if (where == "click")
        {
            Canvas.Create("page").Owner.Add<Button>().Clicked += _ => Begin();
            host.Tap(View.ScreenSize / 2);
        }
        else if (where == "posted")
            Run.Post(Begin);
        else
            thing.Add(where == "late" ? new Probe { LateUpdate = Begin } : new Probe { Update = Begin });

        // Half a second is no whole number of these frames: 36 make .4932 s and 37 make .5069 s.
        // Tween and wait must therefore both round up to the same frame.
        host.Step(100, seconds: .0137);
        Assert.Equal(Color.Grey, figure.Color);
    }

    [Fact]
    public void Steps_start_from_where_the_last_one_ended_and_calls_come_in_order()
    {
        // The time line is: call at 0, X to 10 and Y to 7 from 0, a pause from .5 to 1 s, X by
        // another 10 until 1.5 s, then the last call. The call given .75 is placed at that time of
        // the sequence, though it is added after the one at 1.5 s.
        new Sequence()
            .Call(() => heard.Add($"first {X}"))
            .Append(thing.TweenX(10, .5).OnComplete(() => heard.Add($"step {X}")))
            .Join(thing.TweenY(7, .25))
            .Wait(.5)
            .Append(thing.TweenX(10, .5).Relative().Ease(Ease.Linear))
            .Call(() => heard.Add($"last {X}"))
            .Call(.75, () => heard.Add($"inserted {thing.LocalPosition.Y}"))
            .OnComplete(() => heard.Add("done"));
        // A quarter second into the relative step, linear and .5 s long, X is 10 + 5 = 15.
        host.Wait(1.25);
        Assert.Equal(15, X, .001);
        host.Wait(.25);
        Assert.Equal(["first 0", "step 10", "inserted 7", "last 20", "done"], heard);
    }

    /// <summary>
    /// A round lasts 1 s and moves by 10, so 1.25 s is a quarter into the second: 2.5 when it
    /// restarts, 10 - 2.5 = 7.5 on the way back, 10 + 2.5 = 12.5 when it adds up. After four rounds
    /// the way back has ended at 0, and adding up at 40.
    /// </summary>
    [Theory]
    [InlineData(LoopKind.Restart, false, 2.5f, 10)]
    [InlineData(LoopKind.BackAndForth, false, 7.5f, 0)]
    [InlineData(LoopKind.AddUp, false, 12.5f, 40)]
    [InlineData(LoopKind.Restart, true, 2.5f, 10)]
    [InlineData(LoopKind.BackAndForth, true, 7.5f, 0)]
    [InlineData(LoopKind.AddUp, true, 12.5f, 40)]
    public void Loops_go_on_as_their_kind_says(LoopKind kind, bool sequence, float inSecondRound, float atEnd)
    {
        Tween Move(float by, double seconds) => thing.TweenX(by, seconds).Relative().Ease(Ease.Linear);

        // Two linear steps of 5 in .5 s run just like one of 10 in 1 s, which is why both forms
        // share their expected numbers.
        var tween = (sequence ? new Sequence().Append(Move(5, .5)).Append(Move(5, .5)) : Move(10, 1)).Loops(4, kind);
        host.Wait(1.25);
        Assert.Equal(inSecondRound, X, .001);
        host.Wait(2.75);
        Assert.Equal(atEnd, X);
        Assert.False(tween.IsPlaying);
    }

    [Fact]
    public void An_endless_sequence_calls_in_every_round()
    {
        new Sequence().Call(() => heard.Add("tick")).Append(thing.TweenX(1, .5)).Loops(Tween.Endless);
        // Rounds begin at 0, .5, 1 and 1.5 s, which makes four calls.
        host.Wait(1.75);
        Assert.Equal(4, heard.Count);
    }

    /// <summary>
    /// At .5 s X is 5. Completing sets it to 20, the goal of the last step, and runs OnComplete but
    /// not the call still waiting between the steps; killing leaves X at 5 and runs neither.
    /// </summary>
    [Theory]
    [InlineData(true, 20, "done")]
    [InlineData(false, 5, "")]
    public void Completing_jumps_and_skips_waiting_calls_while_killing_leaves_all(bool complete, float x, string calls)
    {
        var sequence = new Sequence()
            .Append(thing.TweenX(10, 1).Ease(Ease.Linear))
            .Call(() => heard.Add("waiting"))
            .Append(thing.TweenX(20, 1))
            .Id("group")
            .OnComplete(() => heard.Add("done"));
        var waiter = sequence.Finished;
        host.Wait(.5);
        (complete ? Tweens.Complete : (Action<object>)Tweens.Kill)("group");
        // No time has passed since the call above, so the waiter has to be released inside
        // Complete or Kill.
        Assert.True(waiter.IsCompleted);
        host.Wait(2);
        Assert.Equal(x, X, .001);
        Assert.Equal(calls, string.Concat(heard));
    }

    [Fact]
    public void Completing_an_endless_loop_ends_it_at_its_goal()
    {
        // At 3.3 s the fourth round is on its way back to 0, yet completing has to land on the
        // goal 10, not on the end of that round.
        thing.TweenX(10, 1).Loops(Tween.Endless, LoopKind.BackAndForth);
        host.Wait(3.3);
        Tweens.Complete(thing);
        host.Wait(1);
        Assert.Equal(10, X);
        Assert.False(Tweens.IsPlaying(thing));
    }

    [Fact]
    public void No_duration_applies_inside_the_call_unless_it_is_delayed_or_a_step()
    {
        thing.TweenX(3, 0).Relative().OnComplete(() => heard.Add("done"));
        thing.TweenY(4, 0).Delay(.5);
        new Sequence().Wait(.5).Append(thing.TweenScale(2, 0));
        // The host has not moved on yet: X is already 3, while the delayed tween and the step
        // behind the pause have changed nothing.
        Assert.Equal((3, 0, 1), (X, thing.LocalPosition.Y, thing.Scale.X));
        host.Wait(.5);
        Assert.Equal((3, 4, 2), (X, thing.LocalPosition.Y, thing.Scale.X));
        Assert.Equal(["done"], heard);
    }

    [Fact]
    public void No_duration_stops_an_older_tween_and_does_not_undo_what_is_set_after_it()
    {
        thing.TweenPosition(new Vector2(100, 100), 1);
        host.Wait(.25);
        // X is taken from the running tween and stays at 0 while Y goes on to 100. The scale is
        // set to 0 within the next call, so the 2 written after it survives unless a later frame
        // applies the tween again.
        thing.TweenX(0, 0);
        thing.TweenScale(0, 0);
        thing.Scaled(2);
        host.Wait(1);
        Assert.Equal((0, 100, 2), (X, thing.LocalPosition.Y, thing.Scale.X));
    }

    /// <summary>
    /// The short step holds X from .5 s of a round, and at .9 s the longer one must not have taken
    /// it back. At 2.25 s the third round is a quarter through and runs forwards for both kinds,
    /// hence 25. Three being odd, the back-and-forth loop also ends at -7.
    /// </summary>
    [Theory]
    [InlineData(LoopKind.Restart)]
    [InlineData(LoopKind.BackAndForth)]
    public void A_later_step_takes_over_from_a_longer_one_of_its_sequence_in_every_round(LoopKind kind)
    {
        new Sequence().Append(thing.TweenX(100, 1).Ease(Ease.Linear)).Insert(.5, thing.TweenX(-7, .25)).Loops(3, kind);
        host.Wait(.9);
        Assert.Equal(-7, X);
        host.Wait(1.35);
        Assert.Equal(25, X, .001);
        host.Wait(1);
        Assert.Equal(-7, X);
    }

    [Fact]
    public void A_sequence_completed_from_a_call_in_its_last_frame_still_reaches_its_end()
    {
        // The call, the step without duration and the end all fall at .1 s. Completing from inside
        // the call must still apply the 5 before OnComplete reads X, and must not raise OnComplete
        // twice.
        new Sequence().Wait(.1).Call(() => Tweens.Complete(7)).Append(thing.TweenX(5, 0)).Id(7).OnComplete(() => heard.Add($"done {X}"));
        host.Wait(1);
        Assert.Equal(["done 5"], heard);
    }

    [Fact]
    public void A_punch_that_breaks_into_another_comes_back_to_the_same_rest()
    {
        // A punch of .3 s is broken off after .1 s by the next one. If a new punch took the
        // momentary scale as its rest, the error would remain at the end.
        for (int i = 0; i < 5; i++)
        {
            thing.PunchScale(.3f, .3, swings: 1);
            host.Wait(.1);
        }

        host.Wait(.3);
        Assert.Equal(Vector2.One, thing.Scale);
    }

    [Fact]
    public void A_sequence_killed_from_its_own_call_goes_no_further()
    {
        // What follows the kill is due at the same instant, so the sequence has to notice its own
        // end between two entries of one frame.
        new Sequence().Wait(.1).Call(() => Tweens.Kill(7)).Call(() => heard.Add("late")).Append(thing.TweenX(5, 0)).Id(7);
        host.Wait(1);
        Assert.Empty(heard);
        Assert.Equal(0, X);
    }

    [Fact]
    public void A_target_taken_again_in_its_own_callback_keeps_its_new_tween()
    {
        // This step is not due until .3 s, but the callback kills the object's tweens at .2 s. Y
        // staying 0 shows that steps yet to begin are killed too, while the tween made after the
        // kill in that callback lives on.
        new Sequence().Wait(.3).Append(thing.TweenY(9, .1));
        thing.TweenX(10, .2).OnComplete(() =>
        {
            thing.KillTweens();
            thing.At(0, 0).TweenX(-10, .5);
        });
        host.Wait(1);
        Assert.Equal(new Vector2(-10, 0), thing.AnchoredPosition);
    }

    [Fact]
    public void Waiters_go_on_when_the_target_is_destroyed_and_no_callback_runs()
    {
        var single = thing.TweenX(10, 5).OnComplete(() => heard.Add("done")).Finished;
        var endless = new Sequence().Append(thing.TweenY(1, 1)).Loops(Tween.Endless).Finished;
        // The first callback destroys the target, and the second asks to complete the tweens of
        // that destroyed target. Neither may cause "done" to be heard, yet both waiters have to be
        // released, or code awaiting them would hang.
        thing.TweenScale(2, .1).OnComplete(thing.Destroy).OnComplete(() => Tweens.Complete(thing));
        host.Wait(.2);
        Assert.True(single.IsCompleted && endless.IsCompleted);
        Assert.Empty(heard);
        Assert.Empty(host.LogLines);
    }

    [Fact]
    public void From_shows_its_start_at_once_and_opacity_leaves_the_colour()
    {
        var figure = thing.Add(new Figure { Color = new Color(1, 0, 0, .8f) });
        // From turns the tween round: it runs from 0 to the present opacity of .8. The 0 has to
        // show at once although the delay holds the movement back, and the tint tween below may
        // change the colour but not that opacity.
        figure.TweenOpacity(0, .5).From().Delay(.5);
        Assert.Equal(0, figure.Opacity);
        figure.TweenTint(Color.Grey, .75);
        host.Wait(1);
        Assert.Equal(Color.Grey.WithAlpha(.8f), figure.Color);
    }

    [Theory]
    [InlineData(false, -5)]
    [InlineData(true, 175)]
    public void A_turn_takes_the_short_way_unless_whole_turns_are_asked_for(bool wholeTurns, float halfWay)
    {
        thing.TweenRotation(350, 1, wholeTurns).Ease(Ease.Linear);
        host.Wait(.5);
        // The remainder folds the difference into -180 to 180, so it does not matter whether -5
        // degrees is kept as -5 or 355: 355 - (-5) = 360 gives 0.
        Assert.Equal(0, MathF.IEEERemainder(thing.Rotation - halfWay, 360), .01);
    }

    [Fact]
    public void Jumps_paths_and_punches_leave_the_straight_way_and_land_exactly()
    {
        var (walker, punched) = (SceneObject.Create("walker"), SceneObject.Create("punched"));
        thing.TweenJump(new Vector2(100, 0), height: 40, 1);
        // Both legs of the path are 50 long, so at half time a linear walk is just at the corner
        // (30, 40).
        walker.TweenPath([new(30, 40), new(60, 0)], 1).Ease(Ease.Linear);
        punched.PunchScale(.2f, 2);
        host.Wait(.5);
        Assert.Equal(40, thing.LocalPosition.Y, .01);
        Assert.Equal(0, Vector2.Distance(new(30, 40), walker.AnchoredPosition), .01);
        Assert.Equal(1.2f, punched.Scale.X, .001);
        host.Wait(1.5);
        Assert.Equal((new(100, 0), new(60, 0), Vector2.One), (thing.AnchoredPosition, walker.AnchoredPosition, punched.Scale));
    }

    [Fact]
    public void Every_ease_runs_from_nothing_to_all_without_a_leap()
    {
        foreach (var ease in Ease.All)
        {
            // Takes the largest change between neighbours among 2001 points. A straight line
            // changes by .0005 a step, so the limit of .04 leaves room for steep curves but not
            // for a jump.
            float widest = Enumerable.Range(0, 2000).Max(i => Math.Abs(ease.At((i + 1) / 2000f) - ease.At(i / 2000f)));
            Assert.True(widest < .04f, $"{ease} leaps by {widest}");
        }

        Assert.Equal(.75f, default(Ease).At(.5f));
        Assert.True((Ease.OutBack with { Strength = 4 }).At(.6f) > Ease.OutBack.At(.6f));
    }

    [Fact]
    public void A_host_may_sleep_through_a_pause_but_not_through_a_move()
    {
        new Sequence().Append(thing.TweenX(1, .5)).Wait(5).Loops(Tween.Endless);
        host.Wait(.25);
        Assert.Equal(0, host.Run.IdleFor);
        host.Wait(.75);
        // At 1 s the pause has lasted .5 of its 5 s, so nothing needs a frame until the next round
        // begins in 4.5 s.
        Assert.Equal(4.5, host.Run.IdleFor, .001);
    }

    [Theory]
    [InlineData(LoopKind.Restart)]
    [InlineData(LoopKind.BackAndForth)]
    public void A_loop_for_attention_ends_its_round_when_the_player_is_away_and_goes_on_from_there(LoopKind kind)
    {
        thing.TweenX(70, .7).Ease(Ease.Linear).Delay(.3).LoopsWhileAwake(kind);
        host.Wait(9.7);
        Assert.NotEqual(0, X, .1);
        host.Wait(20);
        Assert.Equal(0, X, .01);
        Assert.Equal(double.PositiveInfinity, host.Run.IdleFor);

        Ambient.Wake();
        host.Wait(.35);
        // Half of the .7 s movement gives 35, so after waking the loop starts at once and does not
        // wait through the .3 s delay again.
        Assert.Equal(35, X, .1);
    }
}
