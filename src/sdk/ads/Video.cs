namespace Corvella.Promotion;

/// <summary>A rewarded video; so far only the ways in which one can end.</summary>
public abstract class Video
{
    public enum Result { COMPLETE_SHOW, USER_CANCELED, SHOW_FAILED, NOT_POSSIBLE_TO_SHOW, LOAD_TIMEOUT, DAILY_LIMIT_REACHED }
}
