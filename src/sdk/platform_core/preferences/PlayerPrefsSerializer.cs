using System.Text;
using Corvella;
using Newtonsoft.Json;

namespace Lexiglade.PlatformCore;

/// <summary>Keeps an object in the preference store, as its JSON in Base64. The caller says what type comes back, never the text.</summary>
public static class PlayerPrefsSerializer
{
    public static void Save(string prefKey, object serializableObject)
    {
        Debugger.Assert(serializableObject != null, "PlayerPrefsSerializer.Save SerializableObject instance is null");
        Preferences.Set(prefKey, Encode(serializableObject!));
    }

    public static string Encode(object serializableObject)
    {
        ArgumentNullException.ThrowIfNull(serializableObject);
        return JsonConvert.SerializeObject(serializableObject).Base64Encode(Encoding.UTF8);
    }

    public static T? Load<T>(string prefKey) => Preferences.Has(prefKey) ? Decode<T>(Preferences.Get(prefKey, "")) : default;

    /// <exception cref="FormatException">The text is not Base64.</exception>
    public static T? Decode<T>(string serialized) => JsonConvert.DeserializeObject<T>(
        serialized.Base64Decode(Encoding.UTF8),

        // Else a list that its class fills at birth would grow with every load.
        new JsonSerializerSettings { ObjectCreationHandling = ObjectCreationHandling.Replace, DateParseHandling = DateParseHandling.None });
}
