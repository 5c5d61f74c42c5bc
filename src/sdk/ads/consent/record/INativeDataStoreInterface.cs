namespace Q7RPlatform.Cmp;

/// <summary>Where a platform keeps the consent record.</summary>
public interface INativeDataStoreInterface
{
    int GetInt(string key, int defaultValue);
    float GetFloat(string key, float defaultValue);
    string GetString(string key, string defaultValue);
}
