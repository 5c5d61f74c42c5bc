using System.IO.Compression;
using Lexiglade.Accounts;
using Lexiglade.Puzzle;
using Lexiglade.Server;
using Lexiglade.Shell;
using Lexiglade.Store;
using Q7RModule.Core;
using Tessel;

namespace Lexiglade.Tests;

/// <summary>Helpers for the tests of the cloud save. Every device signs in as the same player, unless a test names another.</summary>
internal static class Cloud
{
    public static string? Popup => TZLPopupManager.CurrentPopup?.Name;

    /// <summary>Makes the device one that has synced before.</summary>
    public static void AllowSync() => Preferences.Set("TRANSFERRA_USE_ALWAYS_SYNC", 1);

    extension(Game game)
    {
        /// <summary>The level that is next on the device, and its coins.</summary>
        public (int Level, int Coins) Progress
        {
            get
            {
                game.Enter();
                return (Director.GetClearCount() + 1, Wallet.GetItemCount("coin"));
            }
        }

        /// <summary>The next level and the coins in the cloud copy of the device's account.</summary>
        public (int Level, int Coins) CloudCopy
        {
            get
            {
                game.Enter();
                string json = game.Server.Get<Saves>().SetsOf(OrrinHelper.UserId!)[DataSync.GameKey];
                var data = (UserGameData)new UserGameDataConverter().LoadFromJsonStr(json);
                return (RoreZururo.GetLevel(data.maxPackIndex, data.maxLevelIndex), data.coinCount);
            }
        }

        /// <summary>Signs in by the card on the home page.</summary>
        public Game SignInFromHome(string name = "robin")
        {
            game.Play("tap DataSync", "wait .3", "tap SyncDataPopup/Form/Panel/SignIn", $"signin {name} hazelnuts", "wait .5");
            return game;
        }

        /// <summary>Signs in without a choice between two copies, and closes the notice after it.</summary>
        public Game SignInAndGoOn()
        {
            game.SignInFromHome().Play("until SyncResultPopup", "wait .3", "tap OK", "wait .2");
            return game;
        }

        /// <param name="copy">"Server" or "Local".</param>
        public void Choose(string copy) =>
            game.Play("until SyncChoicePopup", "wait 1.5", $"tap {copy}", "wait .6", "tap Confirm", "wait 2.5");

        public void CloseChoice() => game.Play("until SyncChoicePopup", "wait 1.5", "key escape", "wait .5");

        public void Earn(int coins)
        {
            game.Enter();
            Wallet.Gain("coin", coins, "test");
            game.Wait(.2);
        }

        /// <summary>Fails unless the home page takes clicks, with no lock and no popup left.</summary>
        public void AssertFreeAtHome()
        {
            game.Wait(.1);
            Assert.Equal((false, null), (ScreenLock.IsAnyLock, Popup));
            game.Play("tap Setting", "until SettingPopup", "wait .3", "key escape", "gone SettingPopup");
        }

        /// <summary>Returns a list to which every later upload adds the keys of its data sets.</summary>
        public List<string> WatchUploads()
        {
            List<string> uploads = [];

            // A device uploads nothing before its first sync.
            Preferences.Set("TRANSFERRA_LAST_UPDATED_AT", "a stamp");
            game.Outside.Peer = (request, cancellation) =>
            {
                if (request.ToCall() is { Address.AbsolutePath: "/save/UpdateData" } call)
                {
                    using var form = new StreamReader(new GZipStream(new MemoryStream(call.Body), CompressionMode.Decompress));
                    uploads.Add(string.Join('+', form.ReadToEnd().Split('&').Where(pair => pair.Contains('[')).Select(pair => pair.Split('[', ']')[1])));
                }

                return game.Net.Send(request, cancellation);
            };
            return uploads;
        }
    }
}
