/*
 * Supplies the shared pass panel with the theme activity's levels, player, end and taken rewards,
 * which are read from the activity manager each time. It adds the dates on which the activity
 * starts and ends, picks the offer that sells the pass, and sends the request for a level's
 * reward.
 */
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.LiveOps.Pass;
using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Events.Theme;

public sealed class ThemeProgressPanel : ActivityPassPanel
{
    private const string PackId = "sale3";

    private Text startDateText = null!, endDateText = null!;

    protected override IEnumerable<ActivityPassLevel> Levels => Activities.themeActivityData.Rows();
    protected override ThemeUserInfo? Player => Activities.themeInfo;
    protected override DateTime? End => Activities.themeActivityData.Rows().FirstOrDefault()?._toDate;
    /// <summary>
    /// Before the first reply this is an empty list and not null.
    /// </summary>
    protected override IReadOnlyCollection<string> TakenIds => Activities.themeActivityInfo?.Msg?.rewarded ?? [];

    private static ActivityManager Activities => ActivityManager.Instance;

    protected override void Start()
    {
        base.Start();
        // The first row speaks for the whole pass, and without rows both dates are blank.
        Follow(static () => Activities.themeActivityData.Rows().FirstOrDefault(), first =>
        {
            startDateText.Value = first?._fromDate.WithTime() ?? "";
            endDateText.Value = first?._toDate.WithTime() ?? "";
        });
    }

    /// <summary>
    /// Type and pack must both match, and a null offer never does.
    /// </summary>
    protected override bool Sells(OvPromotionDesign offer) => offer is { PromotionType: PromotionType.ThemeActivity, PackId: PackId };

    protected override void TakeReward(string? id) =>
        ActivityManager.Take<ThemeActivityInfo>(ended => ActivityService.Instance.ThemeRewardForChina(id.ToNumber(), ended),
            Activities.UpdateThemeActivityInfoData);
}
