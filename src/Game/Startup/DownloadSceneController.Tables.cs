using System.Collections;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Galaxy;
using Orvane.Game.Net.Transport;
using Orvane.Game.Net.Transport.Designs;
using Orvane.Game.Regional.Channel;
using Orvane.Model.Designs;

namespace Orvane.Game.Startup;

/// <summary>
/// Brings all tables of the game into memory: what is there and current stays, what the disk has is read, the rest is fetched;
/// in two bundles, or table by table. How many have come decides what comes next.
/// </summary>
public sealed partial class DownloadSceneController
{
    private const int MostFailedBundles = 2;

    /// <summary>Pictures before all that has some.</summary>
    private static readonly string[] fileTables = ["Files", "Sprites"];

    private static readonly string[] primaryTables =
    [
        "Backgrounds", "ShipDesigns", "RoomDesigns", "CharacterDesigns", "ConditionTypes", "ActionTypes",
        "CharacterDesignActions", "ItemDesigns", "ItemDesignActions", "CraftDesigns", "MissileDesigns", "StarSystems", "StarSystemLinks",
        "NewsDesigns",
    ];

    private static readonly string[] secondaryTables =
    [
        "Leagues", "AchievementDesigns", "RoomDesignPurchases", "RoomDesignSprites", "MissionDesigns", "Animations",
        "ResearchDesigns", "TrainingDesigns", "ChallengeDesigns", "RewardDesigns", "DivisionDesigns", "CollectionDesigns", "DrawDesigns",
        "PromotionDesigns", "SituationDesigns", "SeasonDesigns", "MarkerGeneratorDesigns", "SkinDesigns", "SkinSets",
    ];

    /// <summary>The second group begins when so many tables have come.</summary>
    private static readonly int secondaryStart = fileTables.Length + 11;

    /// <summary>All tables, with the tasks, which come last.</summary>
    private int numberOfDesignTables = fileTables.Length + primaryTables.Length + secondaryTables.Length + 1;

    private int completedDownloadCount;

    private static bool IsUnion =>
        DesignTables.DownloadDesignType == DownloadDesignTypeEnum.Union && retryWithListAllDesignAPI <= MostFailedBundles;

    private int DesignCount => IsUnion ? 2 : numberOfDesignTables;
    private int UserCount => IsUnion ? 1 : numberOfUserTables;

    private void StartFileDataDownloads()
    {
        Channel.ReportPlatformUserLoginInfo(BuriedPointEnum.ShowProgressBar);
        ShowProgress(FirstPercent);
        DownloadChinaConfigDesign();
    }

    private IEnumerator CheckForOutdatedDesignTablesOnDisk()
    {
        DataUnionManager bundles = DataUnionManager.Instance;
        DataUnionManager.MeetOwners();
        if (IsUnion)
        {
            yield return null;
            Try(() =>
            {
                SettingsManager settings = SettingsManager.Instance;
                TakeBundle("ListAllStaticDesigns", "StaticDesignVersion", settings.StaticDesignVersion(), bundles.DownloadStaticDesigns,
                    bundles.CheckLoadStaticDesigns);
                TakeBundle("ListAllDynamicDesigns", "DynamicDesignVersion", settings.DynamicDesignVersion(), bundles.DownloadDynamicDesigns,
                    bundles.CheckLoadDynamicDesigns);
                ShowStep("required Design Tables");
            });
            yield break;
        }
        ShowStep("Files and Sprites");
        foreach (string name in (string[])[.. fileTables, .. primaryTables, .. secondaryTables, "TaskDesigns"])
        {
            // What is remembered of a copy's version may be wrong, what stands in it is not. Those of the two are only remembered.
            if (name is "ConditionTypes" or "ActionTypes") continue;
            DesignTableEntry entry = DesignTables.Find(name).Entry;
            bundles.GetDesignTableVersionOnDisk(entry.Name, entry.Table,
                version => StoredData.SaveDesignVersionPlayerPref(entry.Version, version));
        }
        yield return null;
        Try(() => TakeTables(fileTables));
    }

    private void TakeBundle(string name, string versionKey, int version, Action<Action<Outcome>> download,
        Action<Action<Outcome>> load) =>
        InitiateDownload(DataUnionManager.Instance.HasLoadedDesignsHelper(name), download, load, CompleteXMLDownload,
            versionKey, version, name, ignoreFile: true);

    private void TakeTables(string[] names)
    {
        foreach (string name in names) TakeTable(name);
    }

    private void TakeTable(string name)
    {
        IDesignTable table = DesignTables.Find(name);
        InitiateDownload(table.IsLoaded, table.Download, table.Load, CompleteXMLDownload, table.Entry.Version,
            table.Entry.VersionIn(Settings), name);
    }

    /// <summary>Takes a table from where it is: memory, disk or server.</summary>
    private void InitiateDownload(bool hasLoaded, Action<Action<Outcome>> downloadAction,
        Action<Action<Outcome>> loadAction, Action<Outcome> next, string versionKey, int version, string fileName, bool ignoreFile = false)
    {
        bool isCurrent = (ignoreFile || SettingsManager.Instance.HasFile(fileName))
            && Stage.Platform.Prefs.GetInt(Configuration.Instance.Server + versionKey) == version;
        if (isCurrent && hasLoaded) Then(next)(default);
        else if (!isCurrent) downloadAction(Then(next));
        else loadAction(Then(ended =>
        {
            // The copy on the disk is damaged: the server has a good one.
            if (ended.Succeeded) next(ended);
            else downloadAction(Then(next));
        }));
    }

    private void DownloadSecondaryDesignTables()
    {
        ShowStep("Secondary Design Tables");
        TakeTables(secondaryTables);
        if (Configuration.isChinaBuild) DownloadRegionalTables();
        if (FeatureManager.alwaysDownloadTaskDesigns) TaskManager.Instance.DownloadTaskDesigns(Then(CompleteXMLDownload));
        else TakeTable("TaskDesigns");
    }

    private void CompleteXMLDownload(Outcome ended)
    {
        if (ended.Succeeded)
        {
            completedDownloadCount++;
            CheckTableProgress();
            return;
        }
        debugText.Value = $"Debug Fail: {ended.Message}";
        Stop("Oops", ended.Message);
        if (DesignTables.DownloadDesignType == DownloadDesignTypeEnum.Union && ++retryWithListAllDesignAPI > MostFailedBundles)
            DesignTables.DownloadDesignType = DownloadDesignTypeEnum.Separate;
    }

    private void CheckTableProgress()
    {
        int total = DesignCount + UserCount;
        ShowProgress(FirstPercent + completedDownloadCount * (100 - FirstPercent) / total);
        if (completedDownloadCount == total)
        {
            My.ShipIfAny?.InitializeShip();
            VerifyCharacterEquipment();
        }
        else if (completedDownloadCount == DesignCount)
        {
            GalaxyManager.Instance.galaxyMap.InitializeMapData();
            BattleManager.Instance.TellLastMission(Then(_ => DownloadShip()));
        }
        else if (!IsUnion && completedDownloadCount == secondaryStart) DownloadSecondaryDesignTables();
        else if (!IsUnion && completedDownloadCount == fileTables.Length)
        {
            ShowStep("Primary Design Tables");
            TakeTables(primaryTables);
        }
    }
}
