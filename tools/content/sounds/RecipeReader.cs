using System.Globalization;

namespace Lexiglade.Content.Sounds;

/// <summary>Reads the recipes of a text file. docs/sound.md shows how they are written.</summary>
public sealed class RecipeReader
{
    private const double SoftStrength = 0.5;

    private readonly List<Recipe> recipes = [];
    private readonly Dictionary<string, string> settings = [];
    private readonly Dictionary<string, Voice> voices = [];
    private readonly Dictionary<string, Dictionary<string, string>> parts = [];

    /// <summary>The seconds that a bar of each part lasts, by the tempo above the part.</summary>
    private readonly Dictionary<string, double> barLengths = [];
    private string name = "";
    private string part = "";
    private HashSet<string> inherited = [];

    /// <summary>Returns the recipes up to the first mistake, which is passed to <paramref name="complain"/> with its line.</summary>
    public static IReadOnlyList<Recipe> Read(string path, Action<int, string> complain)
    {
        var reader = new RecipeReader();
        var number = 0;
        try
        {
            foreach (var line in File.ReadLines(path))
            {
                number++;
                reader.ReadLine(line.Split("//")[0].Trim());
            }
            reader.Finish();
        }
        catch (FormatException mistake)
        {
            complain(number, mistake.Message);
        }
        return reader.recipes;
    }

    private void ReadLine(string line)
    {
        if (line.Length == 0)
            return;

        var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (line[0] == '[')
            Begin(line.Trim('[', ']'));
        else if (words[0] == "part")
            BeginPart(words);
        else if (words.Length > 2 && words[1] == "=")
            voices[words[0]] = ReadVoice(words[2..]);
        else if (words[0] is "loudness" or "room" or "tempo" or "beats" or "step" or "form")
            settings[words[0]] = string.Join(' ', words[1..]);
        else
            AddStave(words[0], line[words[0].Length..]);
    }

    private void Begin(string newName)
    {
        Finish();
        settings.Clear();
        voices.Clear();
        parts.Clear();
        name = newName;
        BeginPart(["part", ""]);
    }

    /// <summary>"part A2 like A" starts with the staves of A; those written below it take their place.</summary>
    private void BeginPart(string[] words)
    {
        part = words.Length > 1 ? words[1] : throw new FormatException("a part needs a name");
        parts[part] = words.Length > 3 && words[2] == "like" ? new(Part(words[3])) : [];
        inherited = [.. parts[part].Keys];
        barLengths[part] = BarLength;
    }

    private Dictionary<string, string> Part(string partName) =>
        parts.GetValueOrDefault(partName) ?? throw new FormatException($"[{name}] has no part '{partName}'");

    private static Voice ReadVoice(string[] words)
    {
        var voice = PlainVoice(words[0]);
        for (var i = 1; i + 1 < words.Length; i += 2)
        {
            var value = Number(words[i + 1]);
            voice = words[i] switch
            {
                "level" => voice with { Level = value },
                "pan" => voice with { Pan = value },
                "far" => voice with { Far = value },
                _ => throw new FormatException($"a voice has no '{words[i]}'"),
            };
        }
        return voice;
    }

    private static Voice PlainVoice(string instrument) =>
        Orchestra.Has(instrument) ? new Voice(instrument) : throw new FormatException($"nobody plays '{instrument}'");

    private void AddStave(string voice, string music)
    {
        if (!voices.ContainsKey(voice))
            voices[voice] = PlainVoice(voice);

        // The unnamed part of a recipe without part lines begins before the tempo is read.
        barLengths[part] = BarLength;

        // A second line of the same voice goes on where the first one ends.
        var before = inherited.Remove(voice) ? "" : parts[part].GetValueOrDefault(voice, "");
        parts[part][voice] = before + music;
        _ = Notes(music, 0, BarLength); // a wrong note is reported with its line
    }

    private void Finish()
    {
        if (name == "")
            return;

        var isMusic = settings.ContainsKey("tempo");
        var staves = voices.ToDictionary(voice => voice.Key, _ => new List<Note>());
        double time = 0;
        foreach (var played in settings.GetValueOrDefault("form", "").Split(' '))
        {
            var ends = new Dictionary<string, double>();
            foreach (var (voice, music) in Part(played))
            {
                var (notes, end) = Notes(music, time, barLengths[played]);
                staves[voice].AddRange(notes);
                ends[voice] = end;
            }

            // A forgotten bar would shift the whole rest of a voice.
            time = ends.Count > 0 ? ends.Values.Max() : throw new FormatException($"[{name}] has no notes to play");
            if (isMusic && ends.FirstOrDefault(end => end.Value < time - 0.001).Key is { } early)
                throw new FormatException($"[{name}], part {played}: '{early}' ends early");
        }
        recipes.Add(new Recipe(name, Setting("loudness", -22), Setting("room", 1), time, isMusic,
            [.. staves.Where(stave => stave.Value.Count > 0).Select(stave => new Stave(voices[stave.Key], stave.Value))]));
    }

    /// <summary>The notes between two bar lines share the bar evenly. Without bar lines each one lasts a step.</summary>
    private (List<Note> Notes, double End) Notes(string music, double time, double barLength)
    {
        var notes = new List<Note>();
        var newest = 0;
        foreach (var bar in music.Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            var signs = bar.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            var length = music.Contains('|') ? barLength / signs.Length : Setting("step", 0.1);
            foreach (var sign in signs)
            {
                if (sign == "-")
                {
                    for (var i = notes.Count - newest; i < notes.Count; i++)
                        notes[i] = notes[i] with { Length = notes[i].Length + length };
                }
                else
                {
                    var chord = sign == "." ? [] : sign.Split('+');
                    newest = chord.Length;
                    notes.AddRange(chord.Select(tone => ReadNote(tone, time, length)));
                }
                time += length;
            }
        }
        return (notes, time);
    }

    /// <summary>G4 is played firmly, g4 softly, G4>D5 glides.</summary>
    private static Note ReadNote(string tone, double start, double length)
    {
        var ends = tone.Split('>');
        if (!Note.TryPitch(ends[0], out var pitch) || !Note.TryPitch(ends[^1], out var endPitch))
            throw new FormatException($"'{tone}' is no note");
        return new Note(start, length, pitch, endPitch, char.IsUpper(tone[0]) ? 1 : SoftStrength);
    }

    private double BarLength => Setting("beats", 4) * 60 / Setting("tempo", 60);

    private double Setting(string key, double usual) => settings.TryGetValue(key, out var text) ? Number(text) : usual;

    private static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);
}
