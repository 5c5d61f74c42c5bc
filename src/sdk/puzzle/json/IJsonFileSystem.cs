namespace Lexiglade.Puzzle;

/// <summary>Where the JSON layer keeps its texts: content files by path, progress records by key.</summary>
public interface IJsonFileSystem
{
    string Read(string path);

    void Write(string path, string content);

    /// <summary>The stored text; empty when there is none.</summary>
    string LoadContext(string key);

    void SaveContext(string key, string content);
}
