using Newtonsoft.Json.Linq;

namespace Lexiglade.Device;

/// <summary>A push message with a title and a text, or with data. A missing part is empty.</summary>
public sealed record PushMessage(string Title, string Text, IReadOnlyDictionary<string, string> Data);

/// <summary>Receives messages from the server's operator. They wait in the hosted database until the game runs.</summary>
public static class HostedPush
{
    private const string FileName = "push-tokens";
    private const double SecondsAfterAlert = .3;

    private sealed class State
    {
        /// <summary>The last token that was reported, for each server.</summary>
        public readonly Dictionary<string, string> Reported = DeviceFile.Read<Dictionary<string, string>>(FileName);

        public readonly HashSet<string> Raised = [];
        public Action<string>? TokenReceived;
        public Action<PushMessage>? MessageReceived;
        public Task LastTurn = Task.CompletedTask;
        public bool IsListening;
    }

    /// <summary>Raised when this device gets its first token on a server, or a new one.</summary>
    public static event Action<string> TokenReceived
    {
        add => Own.TokenReceived += value;
        remove => Own.TokenReceived -= value;
    }

    public static event Action<PushMessage> MessageReceived
    {
        add => Own.MessageReceived += value;
        remove => Own.MessageReceived -= value;
    }

    private static State Own => Run.State<State>();

    /// <summary>Returns the token, which is the hosted user's id. It gives access to nothing.</summary>
    /// <exception cref="HostedException">The server cannot be reached.</exception>
    public static Task<string> Token() => HostedSignIn.SignIn();

    /// <summary>Starts to receive messages. Add the listeners first, because each message is raised once and then removed.</summary>
    public static void Listen()
    {
        if (Own.IsListening)
            return;

        Own.IsListening = true;
        Follow().Forget();
    }

    /// <summary>Raises a message as if it had come from the server.</summary>
    public static void Deliver(PushMessage message) => Log.Guard(Own.MessageReceived, message);

    private static async Task Follow()
    {
        string? uid = null;

        // If the server has lost its users, this device gets a new user, who may not read the old one's messages.
        do
        {
            var refusal = new TaskCompletionSource();
            try
            {
                uid = await HostedRequest.Persist(Token);
            }
            catch (HostedException)
            {
                break;
            }

            string inbox = $"push/{uid}";
            ReportToken(uid);
            using var watch = HostedDatabase.Watch(inbox, messages => Take(inbox, messages as JObject), _ => refusal.SetResult());
            await refusal.Task;
        }
        while (HostedSignIn.UserId != uid);

        Log.Warning("The server refuses this device its push messages.");
    }

    private static void ReportToken(string token)
    {
        if (Own.Reported.GetValueOrDefault(ServerAddress.Current) == token)
            return;

        Log.Guard(Own.TokenReceived, token);
        Own.Reported[ServerAddress.Current] = token;
        DeviceFile.Write(FileName, Own.Reported);
    }

    private static void Take(string inbox, JObject? messages)
    {
        foreach (var entry in (messages?.Properties() ?? []).Where(entry => Own.Raised.Add(entry.Name)))
        {
            var message = entry.Value as JObject;
            var texts = HostedValues.TextsOf(message);
            var data = HostedValues.TextsOf(message?["data"] as JObject);
            var push = new PushMessage(texts.GetValueOrDefault("title", ""), texts.GetValueOrDefault("text", ""), data);
            (Own.LastTurn = RaiseAfter(Own.LastTurn, push, $"{inbox}/{entry.Name}")).Forget();
        }
    }

    // A message is shown in an alert, so wait until no alert is open and the player has finished a swipe. Until then, keep it on the
    // server.
    private static async Task RaiseAfter(Task earlier, PushMessage message, string path)
    {
        await earlier;
        while (!MayRaise())
        {
            await Wait.Until(MayRaise);
            await Wait.UnscaledSeconds(SecondsAfterAlert);
        }

        Deliver(message);
        HostedDatabase.Set(path, null).Forget();

        static bool MayRaise() => !Alerts.IsBusy && !Input.PointerHeld;
    }
}
