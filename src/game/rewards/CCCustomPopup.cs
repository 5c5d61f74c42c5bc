namespace Lexiglade.Rewards;

/// <summary>Messages from customer care. None can arrive so far.</summary>
public static class CCCustomPopup
{
    public static bool CheckCCCustomPopup() => false;
}
