/*
 * Measures the pauses of Retry by stepping a game one second at a time and counting how often the
 * action runs. The action calls Begin again while it is meant to fail, which is what asks for the
 * next try.
 */
using Lexiglade.Net;

namespace Lexiglade.Tests.Net;

public class RetryTests
{
    [Fact]
    public void Tries_become_rarer_and_follow_the_network_and_the_screens()
    {
        using var game = Game.Start();
        bool works = false;
        int tries = 0;
        Retry retry = null!;
        retry = new Retry(() =>
        {
            tries++;
            if (!works)
                retry.Begin();

            return Task.CompletedTask;
        });
        retry.Begin();
        // A second Begin while a try is waiting must neither add a try nor lengthen the pause.
        retry.Begin();

        // The pause doubles from 5 to 160 and then stops at 300. Each may run up to half as long
        // again, and one second is added for the whole-second steps, so the first lies between 5
        // and 8.5.
        double[] shortest = [5, 10, 20, 40, 80, 160, 300, 300, 300];
        Assert.All(shortest, pause => Assert.InRange(SecondsToNextTry(), pause, 1.5 * pause + 1));

        retry.Hurry();
        // Hurry brings the try to the next step and also sets the pauses back to 5.
        Assert.Equal(1, SecondsToNextTry());
        Assert.InRange(SecondsToNextTry(), 5, 8.5);

        game.Play("offline");
        retry.Hurry();
        Pass(seconds: 3600);
        int before = tries;
        game.Play("online");
        Assert.InRange(SecondsToNextTry(), 0, 1);
        Assert.InRange(SecondsToNextTry(), 5, 8.5);
        retry.Hurry();
        // The tuple is evaluated from left to right, so tries is read after the hurried try: one
        // on coming online, one after the pause, one now.
        Assert.Equal((1, before + 3), (SecondsToNextTry(), tries));

        works = true;
        SecondsToNextTry();
        before = tries;
        // The last try worked and did not call Begin, so there is nothing waiting for Hurry to
        // bring forward.
        retry.Hurry();
        Pass(seconds: 3600);
        Assert.Equal(before, tries);

        int SecondsToNextTry()
        {
            int seconds = 0;
            for (int known = tries; tries == known; seconds++)
                Pass(seconds: 1);

            return seconds;
        }

        void Pass(int seconds)
        {
            for (; seconds > 0; seconds--)
            {
                game.Host.Time.Advance(1);
                game.Step();
            }
        }
    }
}
