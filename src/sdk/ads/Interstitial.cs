namespace Corvella.Promotion;

/// <summary>A full-screen ad; so far only the ways in which one can end.</summary>
public abstract class Interstitial
{
    public enum Result { CLICKED, CLOSED, SHOW_FAILED, NOT_POSSIBLE_TO_SHOW, NOT_LOADED }
}
