/*
 * Keeps the tables of the new player's activities and the player's states in a single store, keyed
 * by type. Each public download method names its page and table type, and Download puts the result
 * both into known and into getNoviceProfileDic, from which the window builds its tabs. The lookups
 * by id give the rows that the player's states are merged into. As views and lookups share these
 * row objects, a merged state is seen wherever the row is used.
 */
using System.Runtime.CompilerServices;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.LiveOps.Tables;
using Orvane.Game.Regional.Novice.Week.Tables;
using Orvane.Game.Startup.Files;

namespace Orvane.Game.Regional.Novice.Week;

/// <summary>The activities of a new player's first seven days: what they offer, and how the player stands in them.</summary>
public sealed partial class NoviceActivityManager : SingletonManager<NoviceActivityManager>
{
    /// <summary>The last table and the last state of each activity, by their kinds.</summary>
    private readonly Dictionary<Type, OvJsonObject> known = [];

    /// <summary>The activities that are live, by their ids.</summary>
    public Dictionary<int, ActivityProfile> getNoviceProfileDic { get; } = [];

    /// <summary>Each table is null until it has been fetched.</summary>
    public NoviceTripleRechargeData? GetNoviceTripleRechargeData => Known<NoviceTripleRechargeData>();
    /// <summary>
    /// Each getter reads the store again, so after another download it gives the new table. A row
    /// held from before still belongs to the old one.
    /// </summary>
    public NoviceTaskData? GetNoviceTaskData => Known<NoviceTaskData>();
    public NovicePassesData? GetNovicePassesData => Known<NovicePassesData>();
    public NoviceSpecialOfferPackData? GetNoviceSpecialOfferPackData => Known<NoviceSpecialOfferPackData>();
    public NoviceFreeGiftData? GetNoviceFreeGiftData => Known<NoviceFreeGiftData>();
    public NoviceChargeTotalData? GetNoviceChargeTotalData => Known<NoviceChargeTotalData>();
    public NoviceExchangeData? GetNoviceExchangeData => Known<NoviceExchangeData>();

    /// <summary>
    /// Each of these downloads only names the page and the type; that type is also the key under
    /// which the table is later found.
    /// </summary>
    public void DownloadNoviceTripleRechargeData(Action<Outcome>? handler) =>
        Download<NoviceTripleRechargeData>("/php/register7/Reg7Triple-GetDesigns.json", handler);
    public void DownloadNoviceTaskData(Action<Outcome>? handler) =>
        Download<NoviceTaskData>("/php/register7/Reg7Task-GetDesigns.json", handler);
    public void DownloadNovicePassesData(Action<Outcome>? handler) =>
        Download<NovicePassesData>("/php/register7/Reg7BaoDian-GetDesigns.json", handler);
    public void DownloadNoviceSpecialOfferPackData(Action<Outcome>? handler) =>
        Download<NoviceSpecialOfferPackData>("/php/register7/Reg7SpecialOfferPack-GetDesigns.json", handler);
    public void DownloadNoviceFreeGiftData(Action<Outcome>? handler) =>
        Download<NoviceFreeGiftData>("/php/register7/Reg7ZeroGift-GetDesigns.json", handler);
    public void DownloadNoviceChargeTotalData(Action<Outcome>? handler) =>
        Download<NoviceChargeTotalData>("/php/register7/Reg7PurchaseTotal-GetDesigns.json", handler);
    public void DownloadNoviceExchangeData(Action<Outcome>? handler) =>
        Download<NoviceExchangeData>("/php/register7/Reg7Shop-GetDesigns.json", handler);

    /// <summary>
    /// These lookups give null both for an unknown id and while the table has not been fetched, so
    /// callers need only one check.
    /// </summary>
    public NoviceTaskDesign? GetNoviceTaskItemById(string designId) => GetNoviceTaskData?.Data.GetValueOrDefault(designId);
    public SpecialOfferPackDesign? GetNoviceSpecialOfferPackById(string designId) =>
        GetNoviceSpecialOfferPackData?.Data.GetValueOrDefault(designId);
    public FreeGiftDesign? GetNoviceFreeGiftItemById(string designId) => GetNoviceFreeGiftData?.Data.GetValueOrDefault(designId);
    public ChargeTotalDesign? GetNoviceChargeTotalItemById(string designId) => GetNoviceChargeTotalData?.Data.GetValueOrDefault(designId);
    public NoviceExchangeDesign? GetNoviceExchangeItemById(string designId) => GetNoviceExchangeData?.Data.GetValueOrDefault(designId);

    /// <summary>Adds the files that the activities show.</summary>
    public void ExtractFileIdsByActivityManager(HashSet<int> fileIds)
    {
        // Covers just the tables downloaded so far; run before the downloads it adds nothing.
        foreach (ActivityProfile table in getNoviceProfileDic.Values) AssetDownloadHelper.ExtractFileIds(fileIds, table);
    }

    /// <summary>
    /// The type argument is the key, so it must be exactly the type under which Download or Keep
    /// stored the object; a base class would find nothing.
    /// </summary>
    private T? Known<T>() where T : OvJsonObject => known.GetValueOrDefault(typeof(T)) as T;

    /// <summary>
    /// Like Fetch, it passes on the name of the public method that called it, such as
    /// DownloadNoviceTaskData.
    /// </summary>
    private void Download<T>(string page, Action<Outcome>? handler,
        [CallerMemberName] string request = "") where T : ActivityProfile, new() =>
        ActivityManager.Instance.Download<T>(page, handler, table =>
        {
            // Without a table nothing is touched, so one fetched earlier stays in use.
            if (table == null) return;
            // The same object goes into both dictionaries, by type for the getters and by
            // activityId for the tabs. Filling only one of them would leave an activity with data
            // but no tab, or with a tab but no data. A new table brings its own rows, which hold
            // no merged state until the next Fetch or Take.
            known[typeof(T)] = table;
            getNoviceProfileDic[table.activityId] = table;
        }, isListed: false, request);
}
