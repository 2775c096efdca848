/*
 * Shows the rewards of one level, with a button to claim them, for either growth or ripeness as
 * isRipe says. The arrows only change the level field; the second follower in Start watches it
 * together with the player's state and calls Show. A claim goes through
 * DysonSpherePanel.SendRequest, whose reply replaces that state and so leads to a redraw.
 * DysonSpherePanel also calls ShowReached to bring the view back to the sphere's level.
 */
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.LiveOps.Rewards;

namespace Orvane.Game.Regional.Events.DysonSphere;

/// <summary>What the sphere gives for having grown to a level, or for being ripe there. The player leafs through the levels.</summary>
public sealed class SphereRewards : Component
{
    /// <summary>The first level has not grown, but it is ripe.</summary>
    public bool isRipe;

    private Text captionText = null!, nextCaptionText = null!, claimText = null!;
    private RewardCells itemTrans = null!, nextItemTrans = null!;
    private SceneObject leftArrow = null!, rightArrow = null!, nextArrow = null!, next = null!;
    private Button claimButton = null!;
    /// <summary>
    /// The level looked at, which may differ from the one the sphere has reached.
    /// </summary>
    private int level;

    private static ActivityManager Activities => ActivityManager.Instance;

    private static DysonSphereInfoMsg State => Activities.dysonSphereInfo?.Msg ?? new();

    /// <summary>
    /// Growth begins at 1, as nothing is grown into at level 0; ripeness begins at 0.
    /// </summary>
    private int First => isRipe ? 0 : 1;

    private DysonSphereDesign? Design => Activities.dysonSphereData?.GetConfigByLev(level);

    public void LeftArrowButtonClick() => level--;
    public void RightArrowButtonClick() => level++;
    public void ClaimButtonClick() =>
        DysonSpherePanel.SendRequest(
            isRipe ? "/php/activity/DysonSphere-RewardMature.php" : "/php/activity/DysonSphere-RewardUpgrade.php",
            (Design?.DysonSphereDesignID).ToNumber());

    /// <summary>Goes to the level that the sphere has reached.</summary>
    public void ShowReached() => level = Math.Max(First, State.Info?.curLevel ?? 0);

    protected override void Start()
    {
        // Registered for the level alone, so other changes of state, such as a claim, leave the
        // player on the level they leafed to.
        Follow(static () => State.Info?.curLevel, _ => ShowReached());
        Follow(() => (level, Activities.dysonSphereInfo, State.Info), _ => Show());
    }

    private void Show()
    {
        int element = State.Info?.LuckyElements ?? 0;
        // False while the level is unknown, since comparing null with a number gives false.
        bool isReached = State.Info?.curLevel >= level;
        bool isTaken = (isRipe ? State.rewardedMature : State.rewardedUpgrade).Contains(Design?.DysonSphereDesignID);
        leftArrow.Active = level > First;
        // Levels count from 0, so a table of 11 rows ends at level 10, where the arrow disappears.
        // Without a table it is hidden too.
        rightArrow.Active = level < Activities.dysonSphereData?.Data.Count - 1;
        captionText.Value = !isRipe ? "升到{0}级领取".Translate(level) : level < 1 ? "初始奖励".Translate() : "{0}级奖励".Translate(level);
        itemTrans.Show((isRipe ? Design?.RipeRewards(element) : Design?.GrowthRewards(element)) ?? []);
        // Only ripeness previews the next level; for growth, null hides that part.
        ShowNext(isRipe ? Activities.dysonSphereData?.GetConfigByLev(level + 1) : null, element);
        claimButton.Interactable = isReached && !isTaken;
        claimText.Value = (!isReached ? "未达成" : isTaken ? "已领取" : "领取").Translate();
    }

    /// <param name="design">Null when there is no such level.</param>
    private void ShowNext(DysonSphereDesign? design, int element)
    {
        next.Active = design != null;
        nextArrow.Active = design != null;
        nextCaptionText.Value = design == null ? "" : "{0}级奖励".Translate(design.Number);
        nextItemTrans.Show(design?.RipeRewards(element) ?? []);
    }
}
