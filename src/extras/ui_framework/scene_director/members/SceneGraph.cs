using Lexiglade.Puzzle;

namespace CXCommon;

/// <summary>Which of the director's scenes and popups each engine scene holds, as a resource tells it.</summary>
public sealed class SceneGraph
{
    private const string FileName = "SceneGraph.txt";

    public EngineScene[] uScenes = [];

    /// <summary>Read anew each time. None, with an error line, when it is missing or damaged.</summary>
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
