/*
 * Works like an enum whose members are objects: each static instance hands its number and its own
 * name to the base class, and the private constructor keeps other classes from adding members.
 */
using Q7RModule.Utility;

namespace Q7RModule.CommonLog;

/// <summary>How the player got or spent an item.</summary>
public sealed class TillMasterStatus : EnumAlt<TillMasterStatus>
{
    public static readonly TillMasterStatus Use = new(1, nameof(Use));
    public static readonly TillMasterStatus Earn = new(2, nameof(Earn));
    public static readonly TillMasterStatus Earn_ad = new(3, nameof(Earn_ad));
    public static readonly TillMasterStatus Earn_iap = new(4, nameof(Earn_iap));
    public static readonly TillMasterStatus Buy = new(5, nameof(Buy));

    private TillMasterStatus(int val, string name) : base(val, name) { }
}
