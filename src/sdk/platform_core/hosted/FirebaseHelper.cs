namespace Q7RPlatform;

/// <summary>Names the implementation of the hosted services that is built in.</summary>
public static class FirebaseHelper
{
    public const string ImplementationType = "Implemented";
}

/// <summary>The implementations that a build can have.</summary>
public enum FirebaseType { Mock, Implemented }
