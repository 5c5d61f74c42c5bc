using System.Diagnostics.CodeAnalysis;

namespace Corvella.Promotion;

/// <summary>The assertions of the ad module, in a form that a guard clause can use.</summary>
internal static class AdCheck
{
    /// <summary>Asserts the condition. Returns true if it does not hold.</summary>
    public static bool Fails(bool condition, string message)
    {
        PromotionLog.Assert(condition, message);
        return !condition;
    }

    /// <summary>Asserts that there is a value. Returns true if it is missing.</summary>
    public static bool Lacks([NotNullWhen(false)] object? value, string message) => Fails(value != null, message);

    /// <summary>Asserts that there is a text. Returns true if it is missing or empty.</summary>
    public static bool LacksText([NotNullWhen(false)] string? text, string message) => Fails(!string.IsNullOrEmpty(text), message);

    public static bool LacksOrder(string? stype, string? key1, string[]? pID) =>
        LacksText(stype, "stype is null") || LacksText(key1, "key1 is null") || Lacks(pID, "pID is null");
}
