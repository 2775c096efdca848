using Orvane.Game.Galaxy;
using Orvane.Game.Net.Transport;
using Orvane.Model.Designs;

namespace Orvane.Game.Startup;

/// <summary>
/// Brings all tables of the game into memory: what is there and current stays, what the disk has is read, the rest is fetched;
/// in two bundles, or table by table.
/// </summary>
public sealed partial class DownloadSceneController
{
    private const int MostFailedBundles = 2;

    /// <summary>The tables of files and pictures come first, since all others name some.</summary>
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
        "PromotionDesigns", "SituationDesigns", "SeasonDesigns", "MarkerGeneratorDesigns", "SkinDesigns", "SkinSets", "TaskDesigns",
    ];

    private static bool IsUnion => DesignTables.DownloadDesignType == DownloadDesignTypeEnum.Union;

    private async Task DownloadDesignTables()
    {
        DataUnionManager bundles = DataUnionManager.Instance;
        DataUnionManager.MeetOwners();
        if (IsUnion)
        {
            await PassThrough((Func<Task>[])[
                () => Fetch(DesignBundle.Static, bundles.DownloadStaticDesigns, bundles.CheckLoadStaticDesigns),
                () => Fetch(DesignBundle.Dynamic, bundles.DownloadDynamicDesigns, bundles.CheckLoadDynamicDesigns),
            ]);
        }
        else
        {
            await Task.WhenAll(fileTables.Concat(primaryTables).Concat(secondaryTables).Select(CheckCopy));
            AskForRegionalNews();
            await PassThrough(Each(fileTables), Each(primaryTables),
                [.. Each(secondaryTables), .. RegionalTables()]);
        }
        GalaxyManager.Instance.galaxyMap.InitializeMapData();

        Task Fetch(DesignBundle bundle, Action<Action<Outcome>> download, Action<Action<Outcome>> load) =>
            FetchBundle(Take(bundles.HasLoadedDesignsHelper(bundle.Name), download, load, bundle.VersionKey, bundle.Version()));

        Func<Task>[] Each(string[] names) => Array.ConvertAll<string, Func<Task>>(names, name => () => FetchTable(name));
    }

    /// <summary>What is remembered of a copy's version may be wrong, what stands in it is not. Those of two are only remembered.</summary>
    private async Task CheckCopy(string name)
    {
        if (name is "ConditionTypes" or "ActionTypes") return;
        DesignTableEntry entry = DesignTables.Find(name).Entry;
        int version = await Hear<int>(told => DataUnionManager.Instance.GetDesignTableVersionOnDisk(entry.Name, entry.Table, told));
        StoredData.SaveDesignVersionPlayerPref(entry.Version, version);
    }

    private async Task FetchTable(string name)
    {
        IDesignTable table = DesignTables.Find(name);
        if (name == "TaskDesigns" && FeatureManager.alwaysDownloadTaskDesigns) CheckTable(await Hear<Outcome>(table.Download));
        else
            CheckTable(await Take(table.IsLoaded, table.Download, table.Load, table.Entry.Version, table.Entry.VersionIn(Settings),
                DataUnionManager.Instance.HasFile(name)));
    }

    /// <summary>In the end, what fails to come in one reply is asked for piece by piece.</summary>
    private async Task FetchBundle(Task<Outcome> bundle)
    {
        Outcome ended = await bundle;
        if (!ended.Succeeded) progress.Value.FailedBundles++;
        CheckTable(ended);
    }

    /// <summary>Takes a table from where it is: memory, disk or server.</summary>
    private async Task<Outcome> Take(bool isLoaded, Action<Action<Outcome>> download, Action<Action<Outcome>> load, string versionKey,
        int version, bool hasCopy = true)
    {
        bool isCurrent = hasCopy && StoredData.GetDesignVersion(versionKey) == version;
        // The copy on the disk may be damaged: the server has a good one.
        if (isCurrent && (isLoaded || (await Hear(load)).Succeeded)) return default;
        return await Hear(download);
    }
}
