namespace Lexiglade.Engine;

/// <summary>The fonts that the program carries: four weights of Open Sans, and two of Roboto.</summary>
public enum Font
{
    ExtraBold,
    Bold,
    SemiBold,
    Regular,
    Roboto,
    RobotoBold,
}
