/*
 * Tests tasks that run several routines in series or side by side. The routines write letters into
 * trace and Frames adds a bar after each frame, so the expected texts show exactly what happens in
 * which frame.
 */
using Q7RPlatform.Core;
using Tasks;

namespace Lexiglade.Tests.PlatformCore;

public sealed class CompositeTaskTests : IDisposable
{
    private readonly Game game = BarePlatform.Start();
    private string trace = "";

    public void Dispose() => game.Dispose();

    [Fact]
    public void In_series_each_routine_takes_its_steps_and_one_frame_to_be_found_finished()
    {
        var serial = new SerialTasks { Steps("abc"), new FuncTask(() => trace += "!"), Steps("xy") };
        serial.onComplete += () => trace += "$";
        // The first letter comes with the start itself, before any frame. The empty frame after c
        // is the one in which the routine is found finished, whereas the function does its work
        // and ends in one frame.
        Assert.Equal("a|b|c||!|x|y||$|", Frames(serial));
        Assert.Equal(0, serial.registeredTasks);
    }

    [Fact]
    public void Side_by_side_they_take_turns_and_inner_steps_come_before_the_outer_one_goes_on()
    {
        var parallel = new ParallelTasks { Steps("a"), Yielding(Wait.For(Steps("xy"))) };
        parallel.onComplete += () => trace += "$";
        // One routine moves per frame. The empty frame after the bracket is the turn in which the
        // first routine is found finished.
        Assert.Equal("a|(||x|y||)|$|", Frames(parallel));
    }

    [Fact]
    public void A_series_waits_for_a_request_and_takes_an_empty_one_with_a_complaint()
    {
        var request = new TaskCompletionSource();
        var serial = new SerialTasks { new SerialTasks(), Yielding(request.Task) };
        Assert.Equal(["Avoid to Register zero size tasks"], game.TakeErrors());
        TaskManager.StartCoroutine(serial.GetEnumerator());
        game.Step(20);
        Assert.Equal("(", trace);
        request.SetResult();
        game.Step(3);
        Assert.Equal(("()", false), (trace, serial.isRunning));
    }

    [Fact]
    public void An_error_ends_it_unfinished()
    {
        var serial = new SerialTasks { new FuncTask(() => throw new InvalidOperationException()), Steps("a") };
        serial.onComplete += () => trace += "$";
        TaskManager.StartCoroutine(serial.GetEnumerator());
        game.Step(5);
        // The series stops without going on to its next task or calling onComplete, and isRunning
        // stays true.
        Assert.Equal(("", true, 1), (trace, serial.isRunning, game.TakeErrors().Count));
    }

    private string Frames(Tasks.Tasks composite)
    {
        TaskManager.StartCoroutine(composite.GetEnumerator());
        // The limit of 100 characters ends the loop for a composite that never finishes, so the
        // test fails on its text and does not hang.
        for (trace += "|"; composite.isRunning && trace.Length < 100; trace += "|")
            game.Step();

        return trace;
    }

    private IEnumerator<Wait> Steps(string letters)
    {
        foreach (char letter in letters)
        {
            trace += letter;
            yield return Wait.NextFrame;
        }
    }

    private IEnumerator<Wait> Yielding(Wait inner)
    {
        trace += "(";
        yield return inner;
        trace += ")";
    }
}
