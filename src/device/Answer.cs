namespace Lexiglade.Device;

/// <summary>How the device answers. A phone never does so inside the call that asks, and callers count on that.</summary>
internal static class Answer
{
    public static void Later(Action answer) => AfterAFrame(answer).Forget();

    private static async Task AfterAFrame(Action answer)
    {
        await Wait.NextFrame;
        answer();
    }
}
