/*
 * Starts the server, or runs one operator command on its data and exits. Options are read first,
 * and what is left in args decides: nothing means serving until a stop, anything else goes to the
 * back end as a command. The exit code is 0 on success, 2 for wrong usage or an OperatorError, and
 * 1 when files or the database fail.
 */
using Lexiglade.Server;
using Microsoft.Data.Sqlite;

const string Usage = "usage: Lexiglade.Server [--data DIR] [--listen URL] [--certificate FILE] [COMMAND ...]";

string userData = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
string folder = Path.Combine(userData, "LexigladeServer"), listen = "http://127.0.0.1:7420";
string? certificate = null;
// Each option takes two items. A final "--data" without a value matches no case, so it is refused
// before the slice could fail.
for (; args is [['-', ..], ..]; args = args[2..])
{
    switch (args)
    {
        case ["--data", { Length: > 0 } value, ..]:
            folder = Path.GetFullPath(value);
            break;
        case ["--listen", var value, ..]:
            listen = value;
            break;
        case ["--certificate", var value, ..]:
            certificate = value;
            break;
        default:
            return Refuse(Usage, 2);
    }
}

if (args.Length > 0 && !File.Exists(Path.Combine(folder, Database.FileName)))
    return Refuse($"No server has kept its data in {folder}. {Usage}", 2);

try
{
    // Commands need no lock, because they work while the server is running.
    using var only = args.Length == 0 ? DataFolder.Lock(folder) : null;
    using var backend = new Backend(new BackendSetup { Folder = folder });
    if (args.Length > 0)
    {
        foreach (string line in backend.Operate(args))
            Console.WriteLine(line);

        DataFolder.Ring(folder);
        return 0;
    }

    // Disposal runs in reverse order: the host stops first, then the back end goes, and the
    // folder's lock is released last.
    await using var host = await WebHost.Start(backend, listen, certificate);
    Console.WriteLine($"Listening on {host.Address}, with the data in {folder}.");
    await host.UntilStopped();
    return 0;
}
catch (OperatorError error)
{
    return Refuse(error.Message, 2);
}
catch (Exception error) when (error is IOException or UnauthorizedAccessException or SqliteException)
{
    return Refuse($"The server cannot run: {error.Message}", 1);
}

static int Refuse(string why, int code)
{
    Console.Error.WriteLine(why);
    return code;
}
