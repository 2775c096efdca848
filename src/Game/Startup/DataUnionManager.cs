using System.Collections;
using Orvane.Game.Adventure;
using Orvane.Game.Ai;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Leagues;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Competition.Tournaments;
using Orvane.Game.Cosmetics;
using Orvane.Game.Galaxy;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Collections;
using Orvane.Game.Home.Crew.Training;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Net.Transport;
using Orvane.Game.SeasonPass;
using Orvane.Game.Store;
using Orvane.Model.Designs;
using Orvane.Model.Shared.Apis.Designs;

namespace Orvane.Game.Startup;

/// <summary>
/// Fetches many design tables in one reply, and all of the player's records in another. The tables come in two bundles: those
/// that change with a release of the game's content, and those that change at any time.
/// </summary>
public sealed partial class DataUnionManager : DesignManager<DataUnionManager>, IOutlivesPlayer
{
    /// <summary>Bundles that are on their way from the server.</summary>
    private readonly HashSet<DesignBundle> downloading = [];

    /// <summary>Reads the tables from the disk when they are current, else from the server.</summary>
    public void CheckLoadStaticDesigns(Action<Outcome>? del) => CheckLoad(DesignBundle.Static, del);

    public void CheckLoadDynamicDesigns(Action<Outcome>? del) => CheckLoad(DesignBundle.Dynamic, del);
    public void DownloadStaticDesigns(Action<Outcome>? del) => Download(DesignBundle.Static, del);
    public void DownloadDynamicDesigns(Action<Outcome>? del) => Download(DesignBundle.Dynamic, del);
    public void DownloadAllDesigns(Action<Outcome>? del) => Download(DesignBundle.All, del);
    public void LoadStaticDesigns(Action<Outcome>? del) => Load(DesignBundle.Static, del);
    public void LoadDynamicDesigns(Action<Outcome>? del) => Load(DesignBundle.Dynamic, del);

    /// <summary>The version to ask for; 0 when the kept copy is current.</summary>
    public int GetIndividualVersionParameter(string versionKey, int serverVersion, string fileName) =>
        CheckDesignFile(versionKey, serverVersion, fileName) ? 0 : serverVersion;

    protected override void Awake()
    {
        MeetOwners();
        if (IsStartingUp || DesignTables.DownloadDesignType != DownloadDesignTypeEnum.Union) return;
        LoadStaticDesigns(null);
        LoadDynamicDesigns(null);
    }

    private void CheckLoad(DesignBundle bundle, Action<Outcome>? del)
    {
        bool isCurrent = HasFile(bundle.Name) && bundle.Query().Tables.All(table => VersionToAsk(table) == 0);
        if (isCurrent) Load(bundle, del);
        else Download(bundle, del);
    }

    private void Load(DesignBundle bundle, Action<Outcome>? del) =>
        LoadAndReadXML(del, bundle.Name, bundle.Name, bundle.Name, xml => Parse(bundle, xml), forceThreadedExecution: true);

    private void Download(DesignBundle bundle, Action<Outcome>? del)
    {
        DesignVersionsApi query = bundle.Query();
        query.LanguageKey = LocalizationManager.Instance.CurrentServerLanguage;
        bool isKnown = StoredData.GetDesignVersion(bundle.VersionKey) == bundle.Version() && HasFile(bundle.Name);
        query.SetVersions(table => isKnown ? VersionToAsk(table) : table.VersionIn(SettingsManager.Instance.settings));
        // Whoever asks although the copy is current couldn't read it.
        if (isKnown && query.GetVersionTotal() == 0) query.SetVersions(static table => table.VersionIn(SettingsManager.Instance.settings));
        // These two come with the static half alone.
        if (query is ListAllDesignsApi all) all.ListActionTypeVersion = all.ListConditionTypeVersion = 0;
        else if (query.GetVersionTotal() == 0)
        {
            // The server has none of these tables, so all of them are there.
            del?.Invoke(default);
            return;
        }
        downloading.Add(bundle);
        StartRoutine(AskFor(bundle, bundle.Path + query.ToQueryString(), del));
    }

    private int VersionToAsk(DesignTableEntry table) =>
        GetIndividualVersionParameter(table.Version, table.VersionIn(SettingsManager.Instance.settings), table.Name);

    private IEnumerator AskFor(DesignBundle bundle, string url, Action<Outcome>? del)
    {
        OvsDebug.LogWarning($"Downloading {bundle.Name}...");
        return ServerRequestRoutine(null, bundle.RequestName, url, failed =>
        {
            downloading.Remove(bundle);
            del?.Invoke(new OvServerMessage(failed.error ?? ""));
        }, reply => ReadXML(del, reply, bundle.Name, bundle.Name, xml => Parse(bundle, xml), saveXML: true,
        forceThreadedExecution: true), retryLimit: 1, decompressData: true);
    }

    /// <summary>Runs on a worker: the managers take their rows to the main thread before anybody hears that they are there.</summary>
    private void Parse(DesignBundle bundle, string xml)
    {
        Take(bundle.Read(xml) ?? throw new InvalidDataException($"{bundle.Name} is empty."));
        SharedManager.Instance.SendTaskToMainThread(() =>
        {
            hasLoadedDesignsDict[bundle.Name] = true;
            if (downloading.Remove(bundle) && bundle != DesignBundle.All)
                StoredData.SaveDesignVersionPlayerPref(bundle.VersionKey, bundle.Version());
        }, overridePrefs: true);
    }

    /// <summary>Hands the tables of a bundle to their managers.</summary>
    public void Take(AllDesignsUnionContainer tables)
    {
        OvsDebug.Log(tables);
        DesignTables.HandOut(tables);
    }

    /// <summary>A manager hears of tables from its first use on, so each is used once.</summary>
    public static void MeetOwners()
    {
        _ = (FileManager.Instance, SpriteManager.Instance, SceneViewManager.Instance, ShipManager.Instance, RoomManager.Instance,
            CharacterManager.Instance, ItemManager.Instance, LeagueManager.Instance, AchievementManager.Instance, MissionManager.Instance,
            AnimationManager.Instance, ResearchManager.Instance, TrainingManager.Instance,
            ChallengeManager.Instance, TournamentManager.Instance, RewardManager.Instance, CollectionManager.Instance,
            PromotionManager.Instance, GalaxyManager.Instance, TaskManager.Instance,
            SettingsManager.Instance, SituationManager.Instance, SeasonManager.Instance, AIManager.Instance, SkinManager.Instance);
    }
}
