namespace Lexiglade.Rewards;

/// <summary>Messages from customer care. None can arrive so far.</summary>
public static class CCCustomPopup
{
    private sealed class State
    {
        public int Waiting;
    }

    internal static int Waiting { get => Run.State<State>().Waiting; set => Run.State<State>().Waiting = value; }

    public static bool CheckCCCustomPopup() => Waiting > 0;
}
