using Lexiglade.Puzzle;

namespace CXCommon;

/// <summary>Lists the director's scenes and popups in each engine scene. Read from a resource.</summary>
public sealed class SceneGraph
{
    private const string FileName = "SceneGraph.txt";

    public EngineScene[] uScenes = [];

    /// <summary>Reads the resource at each call. If it is missing or damaged, logs an error and returns null.</summary>
    public static SceneGraph? Get
    {
        get
        {
            if (Resources.Text(FileName) is not { } text)
            {
                Debugger.Error($"{FileName} is not exist");
                return null;
            }

            try
            {
                return JsonReader.Deserialize<SceneGraph>(text);
            }
            catch (JsonDeserializationException error)
            {
                error.GetLineAndColumn(text, out int line, out int column);
                Debugger.Error($"SceneGraph JsonDeserializationException : {error.Message} on Line:{line}  Col:{column}");
                return null;
            }
        }
    }

    public sealed class EngineScene
    {
        public string name = "";
        public string[] scenes = [], popups = [];
    }
}
