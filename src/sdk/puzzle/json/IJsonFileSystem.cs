namespace Lexiglade.Puzzle;

/// <summary>Reads and writes the texts of the JSON layer: content files by path, progress records by key.</summary>
public interface IJsonFileSystem
{
    string Read(string path);

    void Write(string path, string content);

    /// <summary>Returns the stored text, or an empty text if there is none.</summary>
    string LoadContext(string key);

    void SaveContext(string key, string content);
}
