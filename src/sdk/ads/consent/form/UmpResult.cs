namespace Q7RPlatform.Ump;

/// <summary>How the consent form ended.</summary>
public sealed record UmpResult(UmpStatusType status, string message);

/// <summary>The states of the consent form, and the ways in which it can end.</summary>
public enum UmpStatusType
{
    NoInstance, BeforeLoad, UpdateError, LoadError, ShowError, NotRequired, Obtained, ReadyToShow, Agreed, Rejected,
}
