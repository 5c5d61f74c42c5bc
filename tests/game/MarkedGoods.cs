using System.Text;
using System.Text.RegularExpressions;
using Lexiglade.Accounts;
using Lexiglade.Device;
using Lexiglade.Events;
using Lexiglade.Rankings;
using Lexiglade.Shell;
using Lexiglade.Store;
using Newtonsoft.Json.Linq;
using Tessel;

namespace Lexiglade.Tests;

/// <summary>Compares what the stores sold, the server gave and the rush paid with the wallets of all devices and all cloud copies.</summary>
/// <remarks>
/// Each product brings a mark: an item that the game never shows, pays or takes. So a wallet itself tells how often each product has
/// reached it. The game's own list of purchases and gifts is not asked, because it may be wrong.
/// </remarks>
internal sealed partial class MarkedGoods(Game game)
{
    private const string Catalogue = "TillMasterScriptable.json", Prefix = "mark-", Prize = Prefix + "prize";

    /// <summary>A product without a mark, because the shop changes the counts of all its goods with the season.</summary>
    private const string Unmarked = "holiday";

    /// <summary>Only the first prizes of a season and of a week of the league pay so many coins at once.</summary>
    private const int CoinsOfAFirstPrize = 150;

    /// <summary>The number of each purchase, gift and prize, with its mark.</summary>
    private readonly Dictionary<string, string> given = [];

    /// <summary>The numbers of what was bought or taken.</summary>
    private readonly HashSet<string> arrived = [];

    private readonly Dictionary<string, Holder> clouds = [];
    private readonly List<Device> devices = [];
    private List<Gift> gifts = [];

    /// <summary>A gift or a prize, as the server has it.</summary>
    /// <param name="IsTaken">The server will not give it again.</param>
    private sealed record Gift(string Number, string Mark, bool IsTaken);

    /// <summary>A wallet that was read when all of its changes were saved.</summary>
    private class Holder(string name)
    {
        public string Name => name;
        public Dictionary<string, int> Marks { get; set; } = [];
    }

    private sealed class Device(string name, HeadlessHost host) : Holder(name)
    {
        public readonly HashSet<string> Transactions = [];
        public string Account = "";

        /// <summary>Marks that a power cut has taken from the device. They must come again.</summary>
        public Dictionary<string, int> Returning = [];

        /// <summary>No purchase or gift is on its way into the wallet.</summary>
        public bool IsQuiet;

        public HeadlessHost Host => host;
    }

    /// <summary>How many purchases, gifts and prizes have arrived.</summary>
    public IEnumerable<KeyValuePair<string, int>> Arrived => arrived.CountBy(number => number.Split(' ')[0]);

    /// <summary>Begins to watch a device. Its next start brings the marks into its catalogue.</summary>
    public void Follow(string name, HeadlessHost host)
    {
        devices.Add(new Device(name, host));
        host.ResourceOverrides[Catalogue] = MarkedCatalogue();
        host.Watching += () => Wallet.itemChangedCallback += MarkAPrize;
    }

    /// <summary>
    /// Call this after a power cut. The wallet may lack what was saved but not reported yet, or what came from the cloud. All of it must
    /// come again.
    /// </summary>
    public void ExpectPowerCut(HeadlessHost host)
    {
        var device = devices.Find(device => device.Host == host)!;
        device.Returning = device.Returning.Concat(device.Marks).GroupBy(mark => mark.Key, mark => mark.Value)
            .ToDictionary(mark => mark.Key, mark => mark.Max());
        device.Marks = [];
    }

    /// <summary>Returns what was lost or paid twice since the last check.</summary>
    public IReadOnlyList<string> Check()
    {
        NoteGifts();
        NotePurchases();
        List<string> faults = [];
        foreach (var device in devices.Where(device => device.Host.IsRunning))
            CompareDevice(device, faults);

        CompareClouds(faults);
        game.Enter();
        if (devices.TrueForAll(device => device.IsQuiet))
            faults.AddRange(NeverArrived());

        return faults;
    }

    private static byte[] MarkedCatalogue()
    {
        var catalogue = JObject.Parse(Encoding.UTF8.GetString(Resources.Bytes(Catalogue)!));
        var items = (JArray)catalogue["inventoryItems"]!;
        items.Add(Item(Prize));

        foreach (var product in catalogue["shopItems"]!.Where(product => (string?)product["id"] != Unmarked))
        {
            string mark = $"{Prefix}{product["id"]}";
            items.Add(Item(mark));
            ((JArray)product["rewards"]!).Add(new JObject { ["itemId"] = mark, ["count"] = 1 });
        }

        return Encoding.UTF8.GetBytes(catalogue.ToString());

        static JObject Item(string id) => new() { ["id"] = id, ["name"] = id, ["consumable"] = true };
    }

    /// <summary>Prizes are no products, so their mark follows their coins. Both are in one save.</summary>
    private static void MarkAPrize(InventoryItem item, int amount)
    {
        // A prize of the rush can also come back with the cloud's copy while the clock stands in the time of the league.
        bool isOfTheLeague = !WeekendEventMigrationHelper.IsShownNotice && TZLPopupManager.CurrentPopup is WeekendResultPopup;
        if (Director.InitEnd && !isOfTheLeague && item.id == "coin" && amount == CoinsOfAFirstPrize)
            Wallet.Gain(Prize, 1);
    }

    private void NoteGifts()
    {
        const string Gifts = """
            SELECT 'gifts ' || id, item, taken_by IS NOT NULL FROM gifts WHERE type = 'shop'
            UNION ALL SELECT 'gifts ' || id, item, 0 FROM profile_messages WHERE source = 'shop'
            UNION ALL SELECT 'prizes ' || grp || account, 'prize', rewarded FROM ranking_entries AS own JOIN ranking_groups ON id = grp
                WHERE season < (SELECT max(number) FROM seasons)
                AND NOT EXISTS (SELECT 1 FROM ranking_entries WHERE grp = own.grp AND (score, -turn) > (own.score, -own.turn))
            """;
        gifts = game.Server.Data.Rows(Gifts, row => new Gift(row.GetString(0), Prefix + row.GetString(1), row.GetBoolean(2)));
        foreach (var gift in gifts)
            given[gift.Number] = gift.Mark;

        arrived.UnionWith(gifts.Where(gift => gift.IsTaken).Select(gift => gift.Number));
    }

    private void NotePurchases()
    {
        foreach (var device in devices.Where(device => device.Host.IsRunning))
        {
            device.Host.Run.Enter();
            foreach (var receipt in Calls.Of(OnlineServices.Service).Select(call => Receipt.Match(call)))
            {
                if (receipt.Groups["product"].Value is "" or Unmarked)
                    continue;

                string number = $"purchases {receipt.Groups["number"]}";
                device.Transactions.Add(number);
                arrived.Add(number);
                given[number] = Prefix + receipt.Groups["product"];
            }
        }
    }

    private void CompareClouds(List<string> faults)
    {
        const string Wallets = "SELECT account, text FROM save_sets WHERE name = $1";
        var copies = game.Server.Data.Rows(Wallets, row => (row.GetString(0), row.GetString(1)), DataSync.WalletKey).ToDictionary();
        foreach (string erased in clouds.Keys.Except(copies.Keys).ToArray())
            clouds.Remove(erased);

        foreach (var (account, wallet) in copies)
        {
            if (!clouds.TryGetValue(account, out var cloud))
                clouds[account] = cloud = new Holder($"the cloud copy of {account}");

            // A device that logs in late can upload its progress before it syncs.
            foreach (string mark in devices.Where(device => device.Account == account).SelectMany(device => device.Returning.Keys))
                cloud.Marks.Remove(mark);

            Compare(cloud, MarksIn(wallet), mayLose: false, faults);
        }
    }

    private void CompareDevice(Device device, List<string> faults)
    {
        device.Host.Run.Enter();
        device.IsQuiet = Director.InitEnd && Wallet.IsValid() && Preferences.IsSaved && !PracticeStore.Unconfirmed.Any() && !GiftClaim.IsOpen;
        if (!device.IsQuiet)
            return;

        // The deletion of an account wipes all of its devices.
        bool isErased = game.Server.Data.Has("SELECT 1 FROM accounts WHERE id = $1 AND deleted", device.Account);
        if (Compare(device, MarksIn(Wallet.ToJson()!), isErased, faults))
            device.Transactions.Clear();

        string account = OrrinHelper.UserId ?? "";
        device.Returning = device.Returning
            .Where(mark => account == device.Account && device.Marks.GetValueOrDefault(mark.Key) < mark.Value).ToDictionary();
        device.Account = account;
    }

    /// <summary>Returns whether marks are missing, and notes the new ones.</summary>
    private bool Compare(Holder holder, Dictionary<string, int> marks, bool mayLose, List<string> faults)
    {
        var before = holder.Marks;
        var lost = before.Where(mark => marks.GetValueOrDefault(mark.Key) < mark.Value).ToArray();
        if (!mayLose)
        {
            faults.AddRange(lost.Select(
                mark => $"Lost: {mark.Key}, of which {holder.Name} had {mark.Value} and has {marks.GetValueOrDefault(mark.Key)}"));
        }

        faults.AddRange(
            from mark in marks
            let most = given.Values.Count(each => each == mark.Key)
            where mark.Value > most && mark.Value > before.GetValueOrDefault(mark.Key)
            select $"Paid twice: {mark.Key}, of which {holder.Name} has {mark.Value} and {most} were given");
        holder.Marks = marks;
        return lost is not [];
    }

    private IEnumerable<string> NeverArrived()
    {
        var taken = gifts.Where(gift => gift.IsTaken).Select(gift => gift.Mark);
        var bought = devices.SelectMany(device => device.Transactions).Select(number => given[number]);
        return from mark in taken.Concat(bought)
               group mark by mark into each
               let held = devices.Concat(clouds.Values).Sum(holder => holder.Marks.GetValueOrDefault(each.Key))
               where held < each.Count()
               select $"Never arrived: {each.Key}, of which {each.Count()} were taken and {held} are in the wallets";
    }

    private static Dictionary<string, int> MarksIn(string wallet) => JArray.Parse(wallet).Chunk(2)
        .Where(pair => ((string)pair[0]!).StartsWith(Prefix, StringComparison.Ordinal) && (int)pair[1] > 0)
        .ToDictionary(pair => (string)pair[0]!, pair => (int)pair[1]);

    [GeneratedRegex("""^transaction (?<product>\S+) .*"TransactionID":"(?<number>[^"]+)"}$""")]
    private static partial Regex Receipt { get; }
}
