namespace Lexiglade.Device;

/// <summary>Delivers the device's answers one frame later. A phone never answers inside the call, and callers rely on that.</summary>
internal static class Answer
{
    public static void Later(Action answer) => AfterAFrame(answer).Forget();

    private static async Task AfterAFrame(Action answer)
    {
        await Wait.NextFrame;
        answer();
    }
}
