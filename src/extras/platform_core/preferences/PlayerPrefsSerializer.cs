using System.Text;
using CloningExtension;
using Corvella;

namespace Lexiglade.PlatformCore;

/// <summary>Keeps an object in the preference store as Base64 text, with its private fields and all that it refers to.</summary>
/// <remarks>The stored text cannot choose which types are made: only those of the loaded type's fields, and declared ones.</remarks>
public static class PlayerPrefsSerializer
{
    /// <summary>From now on also stores types that are not marked as serializable, whichever value is set.</summary>
    public static bool handleNonSerializable { set => bf.SurrogateSelector = new NonSerialiazableTypeSurrogateSelector(); }

    private static GraphFormatter bf => Run.State<GraphFormatter>();

    /// <summary>Lets objects of this type stand in fields of one of its base types, or be the comparer of a collection.</summary>
    /// <remarks>Call it before the first save and load.</remarks>
    public static void Declare<T>() => bf.Declared.Add(typeof(T));

    public static void Save(string prefKey, object serializableObject)
    {
        Debugger.Assert(serializableObject != null, "PlayerPrefsSerializer.Save SerializableObject instance is null");
        Preferences.Set(prefKey, Encode(serializableObject!));
    }

    public static string Encode(object serializableObject)
    {
        ArgumentNullException.ThrowIfNull(serializableObject);
        return bf.Write(serializableObject).Base64Encode(Encoding.UTF8);
    }

    public static T? Load<T>(string prefKey) => Preferences.Has(prefKey) ? Decode<T>(Preferences.Get(prefKey, "")) : default;

    /// <exception cref="FormatException">The text is not Base64.</exception>
    /// <exception cref="System.Runtime.Serialization.SerializationException">The text is damaged, or is no T.</exception>
    public static T Decode<T>(string serialized) => (T)bf.Read(serialized.Base64Decode(Encoding.UTF8), typeof(T));
}
