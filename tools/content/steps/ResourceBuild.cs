using System.Security.Cryptography;
using System.Text;

namespace Lexiglade.Content;

/// <summary>Brings <c>artifacts/resources</c> up to date: runs the steps whose inputs changed and removes what no step makes.</summary>
public sealed class ResourceBuild(string root, TextWriter? messages = null)
{
    private readonly TextWriter messages = TextWriter.Synchronized(messages ?? Console.Out);
    private readonly string output = Path.Combine(root, "artifacts", "resources");

    /// <summary>Holds a receipt for each step that succeeded: the fingerprint of its inputs, then the resources it made.</summary>
    private string Receipts => Path.Combine(output, ".steps");

    /// <summary>False when a step reported an error.</summary>
    public bool Run(IEnumerable<Step> steps)
    {
        Directory.CreateDirectory(Receipts);
        var running = steps.Select(step => Task.Factory.StartNew(() => Update(step), TaskCreationOptions.LongRunning));
        var made = Task.WhenAll(running).Result;
        if (made.Contains(null))
            return false;

        RemoveAllBut([.. made.SelectMany(resources => resources!)]);
        return true;
    }

    /// <summary>The step's resources, or null when it failed.</summary>
    private string[]? Update(Step step)
    {
        var work = new StepWork(root, output, messages);
        var receipt = Path.Combine(Receipts, step.Name + ".txt");
        var fingerprint = Fingerprint(step, work);
        if (File.Exists(receipt) && File.ReadAllLines(receipt) is [var known, .. var resources]
            && known == fingerprint && resources.All(resource => File.Exists(Path.Combine(output, resource))))
            return resources;

        // Without this, a step that is interrupted would count as done if its inputs then change back.
        File.Delete(receipt);
        step.Make(work);
        if (work.Failed)
            return null;

        File.WriteAllLines(receipt, [fingerprint, .. work.Written]);
        return [.. work.Written];
    }

    /// <summary>Returns a hash of what all inputs contain. Times do not count, because switching branches changes them too.</summary>
    private string Fingerprint(Step step, StepWork work)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var file in step.Inputs.SelectMany(input => File.Exists(work.PathOf(input)) ? [work.PathOf(input)] : work.Files(input)))
        {
            hash.AppendData(Encoding.UTF8.GetBytes(Path.GetRelativePath(root, file)));
            hash.AppendData(SHA256.HashData(File.ReadAllBytes(file)));
        }
        return Convert.ToHexString(hash.GetHashAndReset());
    }

    private void RemoveAllBut(HashSet<string> resources)
    {
        foreach (var file in Directory.GetFiles(output, "*", SearchOption.AllDirectories))
        {
            if (Path.GetDirectoryName(file) != Receipts && !resources.Contains(Path.GetRelativePath(output, file).Replace('\\', '/')))
                File.Delete(file);
        }
    }
}
