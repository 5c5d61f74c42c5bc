/*
 * Groups packages by the exact text of their licences and notices, so that a text several packages
 * share is printed once, beneath all their names. Write maps each file to its package folder,
 * reads the identity from the nuspec there, and gathers texts from that folder and from the
 * program's own licences folder. A package without a licence makes the result false and the exit
 * code 1.
 */
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Lexiglade.HandOut;

/// <summary>Joins the licence texts of all packages that a published program contains into THIRD-PARTY-NOTICES.txt.</summary>
public static partial class Notices
{
    private static readonly string Licences = Path.Combine(AppContext.BaseDirectory, "licences");

    /// <summary>Finds the packages by their files. Returns false, and names the package, if one of them has no licence text.</summary>
    public static bool Write(IEnumerable<string> files, string notices, TextWriter messages)
    {
        var packagesByText = new Dictionary<string, List<string>>();
        bool isComplete = true;
        foreach (string folder in files.Select(PackageFolder).Distinct().Order(StringComparer.Ordinal))
        {
            var (name, version) = Identity(folder);
            string[] licences = [.. TextsIn(folder, LicenceFile()), .. TextsNamedFor(name)];
            if (licences.Length == 0)
            {
                messages.WriteLine($"tools/notices/licences/packages.txt(1): error: {name} {version} brings no licence text and has no line here.");
                isComplete = false;
            }

            // Notices join only after the check above, so a notice alone does not count as a
            // licence. Distinct keeps a package from being listed twice under one text.
            foreach (string text in licences.Concat(TextsIn(folder, NoticeFile())).Distinct())
            {
                packagesByText.TryAdd(text, []);
                packagesByText[text].Add($"{name} {version}");
            }
        }

        string line = new('=', 100);
        // The file is written even when a licence is missing; only the return value tells.
        File.WriteAllLines(notices,
        [
            "Lexiglade contains the work of others, under the licences that follow.",
            .. packagesByText.SelectMany<KeyValuePair<string, List<string>>, string>(entry => ["", line, .. entry.Value, line, "", entry.Key]),
        ]);
        return isComplete;
    }

    /// <summary>The folder that the package of a file was unpacked to.</summary>
    private static string PackageFolder(string file)
    {
        // Climbs from the file's own folder, so the nearest folder with a nuspec wins.
        for (string? folder = Path.GetDirectoryName(file); folder is not null; folder = Path.GetDirectoryName(folder))
        {
            if (Directory.EnumerateFiles(folder, "*.nuspec").Any())
                return folder;
        }

        throw new FormatException($"{file} belongs to no package.");
    }

    private static (string Name, string Version) Identity(string folder)
    {
        var package = XDocument.Load(Directory.EnumerateFiles(folder, "*.nuspec").First());
        return (Value("id"), Value("version"));

        // Compares local names because the nuspec's elements may carry an XML namespace.
        string Value(string name) => package.Descendants().First(element => element.Name.LocalName == name).Value;
    }

    private static IEnumerable<string> TextsIn(string folder, Regex names) => Directory.GetFiles(folder)
        .Where(file => names.IsMatch(Path.GetFileName(file))).Order(StringComparer.Ordinal).Select(Text);

    /// <summary>
    /// The added dots make the first field match whole name segments: "A.B" covers "A.B" and
    /// "A.B.C", but not "A.Bc". Lines without exactly three fields are skipped.
    /// </summary>
    private static IEnumerable<string> TextsNamedFor(string package) =>
        from line in File.ReadLines(Path.Combine(Licences, "packages.txt"))
        let parts = line.Split('|', StringSplitOptions.TrimEntries)
        where parts.Length == 3 && $"{package}.".StartsWith($"{parts[0]}.", StringComparison.OrdinalIgnoreCase)
        select $"{parts[2]}\n\n{Text(Path.Combine(Licences, $"{parts[1]}.txt"))}";

    /// <summary>
    /// Texts serve as dictionary keys, so differing line endings or outer blank lines must not
    /// split a group.
    /// </summary>
    private static string Text(string file) => File.ReadAllText(file).ReplaceLineEndings("\n").Trim('\n');

    [GeneratedRegex("^(LICEN[CS]E|COPYING|OFL)", RegexOptions.IgnoreCase)]
    private static partial Regex LicenceFile();

    [GeneratedRegex("NOTICE", RegexOptions.IgnoreCase)]
    private static partial Regex NoticeFile();
}
