namespace Q7VXConfig;

/// <summary>A deployment of the back end.</summary>
public enum Environment { Staging, Production, Development }

/// <summary>The environments' texts. Stored keys contain them, so they never change.</summary>
public static class EnvironmentsString
{
    public static string From(Environment environment) => environment switch
    {
        Environment.Staging => "staging",
        Environment.Production => "production",
        Environment.Development => "dev",
        _ => "",
    };

    public static Environment ToEnv(string? text) => text switch
    {
        "production" => Environment.Production,
        "dev" => Environment.Development,
        _ => Environment.Staging,
    };
}
