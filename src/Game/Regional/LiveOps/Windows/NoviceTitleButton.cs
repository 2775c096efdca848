/*
 * Draws one tab of an activity list from the profile in its row record. Fill writes the title and
 * picks the icon by activity id, while Start sets up a watch that shows or hides the badge
 * according to the red point system. The two work apart: Fill deals with what belongs to the
 * record, the watch with a state that can change while the tab stays on screen.
 */
using System.Collections.Frozen;
using Orvane.Game.Regional.LiveOps.Badges;
using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.LiveOps.Windows;

/// <summary>The tab of an activity, with a badge until the player has looked at it today.</summary>
public sealed class NoviceTitleButton : ListRow<ActivityProfile>
{
    /// <summary>
    /// Maps an activity id to the key of its tab picture. The entries use the indexer, so a
    /// repeated id would silently replace the earlier picture instead of throwing.
    /// </summary>
    private static readonly FrozenDictionary<ActivityID, string> icons = new Dictionary<ActivityID, string>
    {
        [ActivityID.ThemeActivity] = "themeactivity/themAllSaintsNight",
        [ActivityID.ThemeTask] = "themeactivity/themeDisruptiveEvents",
        [ActivityID.ThemeDailyGift] = "themeactivity/themedailypurches",
        [ActivityID.ThemeLimitedGift] = "themeactivity/themeLimitTimeGift",
        [ActivityID.ThemeShop] = "themeactivity/themeMysteryCastle",
        [ActivityID.DysonSphere] = "dysonsphere/dysonsphere1",
        [ActivityID.DailyTasks] = "dysonsphere/dailytask",
        [ActivityID.LevelGift] = "purchaseRes/levelgiftIcon1",
        [ActivityID.PurchaseRebate] = "purchaseRes/purchaserebateIcon1",
        [ActivityID.MonthlySupply] = "purchaseRes/monthcardIcon1",
        [ActivityID.ContinuePurchase] = "purchaseRes/continuePurchase1",
        [ActivityID.ConsumeTask] = "purchaseRes/purchaseConsumeTask",
        [ActivityID.BoostingGift] = "purchaseRes/boostingGiftImg",
        [ActivityID.StarrySkyTreasure] = "purchaseRes/starrySkyTreasureIcon",
        [ActivityID.CommentInvitation] = "purchaseRes/purchaseCommentInvitation1",
        [ActivityID.GameBenefits] = "purchaseRes/gamebenefitsIcon",
        [ActivityID.NoviceTripleRecharge] = "novice/title_1",
        [ActivityID.NoviceTask] = "novice/title_2",
        [ActivityID.NovicePasses] = "novice/title_3",
        [ActivityID.NoviceSpecialOfferPack] = "novice/title_4",
        [ActivityID.NoviceFreeGift] = "novice/title_5",
        [ActivityID.NoviceChargeTotal] = "novice/title_6",
        [ActivityID.NoviceExchange] = "novice/title_7",
    }.ToFrozenDictionary();

    private Image titleIcon = null!;
    private Text upperText = null!;
    private SceneObject redPointImage = null!;

    /// <summary>
    /// Record is read anew at each evaluation, so the badge is judged by the activity that the row
    /// holds at that moment.
    /// </summary>
    protected override void Start() =>
        Follow(() => RedPointSystem.IsShowRedPoint(ActivityManager.Instance.GetActivityRedPointNodeNameByID(Record.activityId)),
            isNew => redPointImage.Active = isNew);

    protected override void Fill(ActivityProfile activity)
    {
        upperText.Value = activity.Title ?? "";
        // An activity without an entry looks up the empty key rather than throwing.
        titleIcon.SetPicture(ActivityPictures.Find(icons.GetValueOrDefault((ActivityID)activity.activityId, "")));
    }
}
