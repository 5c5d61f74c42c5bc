using System.Data.Common;

namespace Lexiglade.Server;

/// <summary>All services of the server, behind one lock. Any host can use it, because it has no thread, socket or timer.</summary>
public sealed class Backend : IDisposable
{
    /// <summary>The operator's program writes this file after each command. A game with its own server watches it.</summary>
    public const string BellFile = "bell";

    private const int SecondsOfDay = 24 * 60 * 60;

    private readonly Lock gate = new();
    private readonly HeldRequests held;
    private readonly Service[] services;
    private readonly Routes routes;
    private readonly SettingsFile settings;
    private readonly Tally spent, sentToday, madeToday;
    private long seenVersion;
    private bool areSettingsNew, isClosed, isFull;

    public Backend(BackendSetup setup)
    {
        Setup = setup;
        held = new HeldRequests(setup);
        services = Routes.Services(this);
        Data = Database.Open(setup, string.Join('\n', services.Select(service => service.Tables)),
            [.. services.SelectMany(service => service.NewColumns)]);
        settings = new SettingsFile(setup);
        routes = new Routes(services);
        spent = new Tally(setup.Time);
        (sentToday, madeToday) = (new Tally(setup.Time, SecondsOfDay), new Tally(setup.Time, SecondsOfDay));
        areSettingsNew = settings.Refresh();
    }

    public BackendSetup Setup { get; }
    public Database Data { get; }
    public Settings Settings => settings.Current;

    /// <summary>Why a server by itself has closed: its file turned out to be damaged. A host then ends the process.</summary>
    public OperatorError? Damage { get; private set; }

    public IEnumerable<Route> AllRoutes => services.SelectMany(service => service.Routes);
    public IEnumerable<OperatorCommand> Commands => services.SelectMany(service => service.Commands);

    private static Reply Closed => Reply.Failure("The server is closing", 503);

    public T Get<T>() where T : Service => services.OfType<T>().First();

    /// <summary>The largest body that this address accepts, in bytes. A host need not read more.</summary>
    public int LongestBody(string method, string path) => routes.Find(method, path)?.Route.LongestBody ?? Limits.Body;

    /// <summary>Checks the sender's limits and key, so that a host need not read a large body if any is refused.</summary>
    /// <param name="isLarge">Whether the body has more than <see cref="Limits.SmallBody"/> bytes.</param>
    /// <returns>The refusal, or null.</returns>
    public Reply? RefusalOf(Call head, bool isLarge = true)
    {
        if (routes.Find(head.Method, head.Address.AbsolutePath) is not var (route, _))
            return Reply.Failure("No such route", 404);

        lock (gate)
        {
            ReadSettings();
            return Transact(() =>
            {
                Admit(route, head, spends: false, isLarge);
                return null;
            });
        }
    }

    /// <summary>Answers a call. The task has already ended when this returns, unless the request is held. It never throws.</summary>
    public Task<Reply> Answer(Call call, CancellationToken cancellation = default)
    {
        if (routes.Find(call.Method, call.Address.AbsolutePath) is not var (route, tail))
            return Task.FromResult(Reply.Failure("No such route", 404));

        // Check the sender first, because a small compressed body can become a large one.
        if (Limits.IsPacked(call) && RefusalOf(call, isLarge: false) is { } refused)
            return Task.FromResult(refused);

        try
        {
            call = Limits.Unpack(call, route.LongestBody) with { Tail = tail };
        }
        catch (Refusal refusal)
        {
            return Task.FromResult(refusal.Reply);
        }

        Func<Reply> step = () => route.Answer(call = Admit(route, call, spends: true, call.Body.Length > Limits.SmallBody));
        while (true)
        {
            Reply reply;
            lock (gate)
            {
                call.Work?.Start();
                ReadSettings();
                reply = Transact(step)!;
                var answer = reply.Later == null ? Task.FromResult(reply) : held.Add(reply.Later, call.Caller?.Id, cancellation);
                held.AskTouched(Transact);
                call.Work?.Stop();
                if (reply.Slow == null)
                    return answer;
            }

            step = reply.Slow();
        }
    }

    /// <summary>Sends due pings, and answers requests that were held long enough. A host calls this about once a second.</summary>
    public void Tick()
    {
        lock (gate)
        {
            Transact(() =>
            {
                Array.ForEach(services, service => service.Tick());

                // The operator's commands run in another process. After a change there, check all held requests.
                if (Data.OutsideVersion is var version && version != seenVersion)
                    held.Touch(_ => true);

                seenVersion = version;
                return null;
            });
            held.AskTouched(Transact);
            held.AskDue(Transact);
        }
    }

    /// <summary>Carries out a command of the operator, and returns the lines to print.</summary>
    /// <exception cref="OperatorError">The command is unknown, or cannot be carried out.</exception>
    public IReadOnlyList<string> Operate(IReadOnlyList<string> words)
    {
        lock (gate)
        {
            areSettingsNew |= settings.Refresh();
            var command = OperatorCommand.Find(Commands, words);
            var lines = Data.InTransaction(() => command.Run(words), command.OnlyReads);
            held.AskTouched(Transact);
            return lines;
        }
    }

    /// <summary>Copies the data to a second file. If the data is missing or damaged at a later start, the copy replaces it.</summary>
    public void RenewCopy()
    {
        lock (gate)
        {
            try
            {
                if (!isClosed)
                    Data.RenewCopy();
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException or DbException)
            {
                Setup.Warn($"No copy of the server's file could be made: {error.Message}");
            }
        }
    }

    /// <summary>Checks the held requests with this topic again at the end of the call.</summary>
    public void Touch(string topic) => held.Touch(topic);

    public void Touch(Func<string, bool> topics) => held.Touch(topics);

    /// <summary>Checks how much an owner stores. Call this after writing data whose size the caller chose.</summary>
    /// <exception cref="Refusal">The account or hosted user now stores more than it may.</exception>
    public void CheckRoom(string owner, long most = Limits.StoredBytes)
    {
        if (services.Sum(service => service.BytesOf(owner)) > most)
            throw new Refusal("Storage is full", 413);
    }

    /// <summary>Checks whether the caller may create an account or a hosted user. Call this before creating one.</summary>
    /// <exception cref="Refusal">The caller's address has created too many today, or the data has reached its largest size. Existing
    /// accounts still work.</exception>
    public void CheckNewcomer(Call call)
    {
        if (call.From != null && madeToday.Add(call.From, 1) > Settings.AccountsADay)
            throw Refusal.TooMany();

        bool wasFull = isFull;
        isFull = !Setup.IsHome && Data.Size >= (long)Settings.MostMegabytes << 20;
        if (isFull && !wasFull)
            Setup.Warn($"The data have reached the setting mostMegabytes, {Settings.MostMegabytes}, so no new accounts are made.");

        if (isFull)
            throw new Refusal("The server is full", 503);
    }

    // Wait for the lock, because a connection throws if it is closed while it is in use.
    public void Dispose()
    {
        lock (gate)
        {
            Transact(() =>
            {
                Get<ChatLines>().EndAll();
                return null;
            });
            isClosed = true;
            held.EndAll(Closed);
            Data.Dispose();
        }
    }

    /// <summary>
    /// Deletes an account at its player's request. Their other devices get "deleted". Those that are signed in delete the game's data.
    /// </summary>
    internal void Erase(string userId) => Array.ForEach(services, service => service.Erase(userId));

    /// <summary>Removes an unused account completely. Its device gets the reply "unknown user", and continues with a new account.</summary>
    internal void RemoveIfUnused(string userId)
    {
        if (services.Any(service => service.IsUsed(userId)))
            return;

        foreach (var service in services.Where(service => service is not Accounts))
            service.Erase(userId);

        Get<Accounts>().Remove(userId);
    }

    // Runs before the call's own transaction, because a refusal undoes everything in that one.
    private void ReadSettings()
    {
        areSettingsNew |= settings.Refresh();
        if (!areSettingsNew)
            return;

        areSettingsNew = false;
        Transact(() =>
        {
            Array.ForEach(services, service => service.ApplySettings());
            return null;
        });
    }

    private Call Admit(Route route, Call call, bool spends, bool isLarge)
    {
        var (now, later) = spends ? (route.Cost, 0) : (0, route.Cost);
        if (route.Cost > 0 && call.From != null && spent.Add($"{call.From} {route.Path}", now) + later > Settings.Rate)
            throw Refusal.TooMany();

        if (isLarge && call.From != null && sentToday.Add(call.From, call.Body.Length) > (long)Settings.MegabytesADay << 20)
            throw Refusal.TooMany();

        if (route.Who == Who.Anyone)
            return call;

        var caller = route.Who == Who.Player ? Get<Accounts>().CallerOf(call.Key) : Get<HostedUsers>().CallerOf(call.Key);
        call = call with { Caller = caller ?? throw new Refusal(Reply.Expired) };
        return route.Who == Who.Publisher && !Get<HostedUsers>().IsPublisher(call.UserId)
            ? throw new Refusal("Permission denied", 403)
            : call;
    }

    private Reply? Transact(Func<Reply?> work)
    {
        try
        {
            return isClosed ? Closed : Data.InTransaction(work);
        }
        catch (Refusal refusal)
        {
            return refusal.Reply;
        }
        catch (DbException error) when (Database.IsDiskTrouble(error))
        {
            Setup.Warn($"The server's file cannot be written: {error.Message}");
            return Reply.Failure("The disk is full", 503);
        }
        catch (DbException error) when (!Setup.IsHome && Database.IsDamage(error))
        {
            // Games keep their accounts while the server is away. From a damaged file they could get the reply that theirs is unknown.
            Damage = Database.Damaged(Path.Combine(Setup.Folder ?? "", Database.FileName), error.Message);
            isClosed = true;
            return Closed;
        }
        catch (Exception error)
        {
            Setup.Fault(error);
            return Reply.Failure("Server error", 500);
        }
    }
}
