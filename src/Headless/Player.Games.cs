using Orvane.Game;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Leagues;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Cosmetics;
using Orvane.Game.Engine.Config;
using Orvane.Game.Engine.Config.Languages;
using Orvane.Game.Engine.Core.Handlers;
using Orvane.Game.Engine.Requests;
using Orvane.Game.Engine.Shared;
using Orvane.Game.Galaxy;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Home.Scene.Visit;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport;
using Orvane.Game.Regional.Channel.Switches;
using Orvane.Game.Regional.Events.StarParty;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.SeasonPass;
using Orvane.Game.Startup;
using Orvane.Game.Store;
using Orvane.Game.Tutorial;
using Orvane.Model.Designs.Bundles;
using Orvane.Model.Designs.Offers;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Competition;
using Orvane.Runtime;

namespace Orvane.Headless;

/// <summary>The games that the player starts.</summary>
public sealed partial class Player
{
    private const float LongestStart = 60;

    /// <summary>Where their games keep files; without it, each forgets them.</summary>
    public IFiles? Data { private get; set; }

    /// <summary>Their games fetch the tables, for tests that change rows or look at what is kept. All others share theirs.</summary>
    public bool HasOwnTables { private get; set; }

    /// <summary>
    /// A game that this player is signed in to, with the content that all players get and the clock that the server goes by.
    /// </summary>
    public Bench Play()
    {
        Bench bench = SwitchOn();
        string outcome = "";
        bench.Do(() => UserManager.Instance.DownloadUserLogin(ended => outcome = ended.Message));
        bench.Settle();
        NoteSignIn(bench);
        return Id > 0 ? bench : throw new InvalidOperationException($"The player could not sign in. {outcome}");
    }

    /// <summary>
    /// The game as it starts by itself, from its loading scene to the first one that the player sees. They have read the news.
    /// </summary>
    /// <param name="locale">What the device speaks: so does a new player's game.</param>
    public Bench Start(string locale = "en-US")
    {
        Bench bench = SwitchOn();
        bench.Device.Locale = locale;
        bench.Do(static () => VisitPrompts.newsAlreadyShown = true);
        bench.Stage.Scenes.Load("LoadingScene");
        for (float left = LongestStart; left > 0 && bench.Stage.Scenes.Active.Name is "" or "LoadingScene"; left -= 0.1f) bench.Run(0.1f);
        NoteSignIn(bench);
        return bench;
    }

    /// <summary>A game with what start-up brings: the tables of pictures, rooms, crew and items, and the ship.</summary>
    public Bench PlayAboard()
    {
        Bench bench = Play();
        List<string> faults = [];
        bench.Do(() =>
        {
            // They have read the news, unpacked what they got for coming back, and celebrated every league already.
            VisitPrompts.newsAlreadyShown = true;
            UserManager.loginRewardsString = "";
            bench.Stage.Platform.Prefs.Set(LeagueLevelUpController.STORE_KEY, OvLeague.Highest);
            Download(Heard);
            ShipManager.Instance.DownloadShip(ended =>
            {
                if (ended.Value is OvMainShip own) ShipManager.Instance.ResetPlayerShip(own);
                else faults.Add(ended.Message);
            }, Id);
        });
        bench.Settle();
        bench.Do(() =>
        {
            My.ShipIfAny?.InitializeShip();
            TutorialManager.Instance.InitTutorialStatus();
        });
        return faults.Count == 0 ? bench : throw new InvalidOperationException(string.Join('\n', faults));

        void Heard(Outcome ended)
        {
            if (!ended.Succeeded) faults.Add(ended.Message);
        }
    }

    private void NoteSignIn(Bench bench) => bench.Do(() =>
    {
        Id = UserManager.Instance.userLogin.UserId;
        Token = UserManager.Instance.userLogin.accessToken;
    });

    /// <summary>Everything but the ship.</summary>
    private void Download(Action<Outcome> heard)
    {
        SettingsManager.Instance.DownloadSettings(ended =>
        {
            heard(ended);
            if (ended.Succeeded)
                StoredData.SaveDesignVersionPlayerPref("ServerSettingVersion", SettingsManager.Instance.settings.ServerSettingVersion);
            // The settings know the tables' versions.
            if (HasOwnTables) DataUnionManager.Instance.DownloadAllDesigns(HeardOfTables);
            else
            {
                foreach (AllDesignsUnionContainer tables in SharedTables.At(Now, LocalizationManager.Instance.CurrentServerLanguage))
                    DataUnionManager.Instance.Take(tables);
                HeardOfTables(default);
            }
        });
        SettingsManager.Instance.DownloadLiveOps(heard);
        ActivityConfigManager.Instance.DownloadConfigDesign(ended =>
        {
            heard(ended);
            foreach (Action<Action<Outcome>> download in ActivityDownloads.Shown) download(heard);
            if (Configuration.isChinaBuild) StarPartyActivityManager.Instance.DownLoadStarPartyData(null, isShowLoading: false);
        });
        SkinManager.Instance.DownloadUserSkins(heard);
        GalaxyManager.Instance.DownloadUserStarSystems(heard);
        GalaxyManager.Instance.DownloadMarkerData(heard);
        AchievementManager.Instance.DownloadAchievements(heard);
        ProductKeyManager.Instance.DownloadProductKeyDesigns(heard);
        BattleManager.Instance.GetBattles();

        void HeardOfTables(Outcome ended)
        {
            heard(ended);
            TaskManager.Instance.DownloadTasks(heard);
        }
    }

    private Bench SwitchOn()
    {
        Bench bench = new(TestServer.Shipped, Clock, Data ?? new MemoryFiles(), typeof(SimpleManager).Assembly)
            { Late = server == null ? null : () => server.Held };
        bench.Do(() =>
        {
            Configuration.Begin(Deployment.At(Address, server?.IsRegional == true));
            DeviceKeyHelper.SetDeviceKey(DeviceKey);
        });
        if (Id == 0) return bench;
        // They know the season and where it is, and they have read the handbook.
        bench.Stage.Platform.Prefs.Set(WebViewPanel.ClosedKey, 1);
        bench.Stage.Platform.Prefs.Set(BPIntroMenuPanel.LastSeen,
            See(static own => own.World.Tables.All<SeasonDesign>().Active(own.Now)?.SeasonDesignId ?? 0));
        bench.Stage.Platform.Prefs.Set(BPFirstTimeController.BP_FirstTime_Intro, 0);
        return bench;
    }
}
