/*
 * Supplies the shared pass panel with what belongs to this pass: its levels, the player, the ids
 * already taken, the offer that sells it and the request for a reward. The drawing is left to the
 * base class.
 */
using Orvane.Game.Regional.LiveOps.Pass;
using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Novice.Week;

/// <summary>The pass of the seven days.</summary>
public sealed class NovicePanelPasses : ActivityPassPanel
{
    private const string PackId = "sale2";

    protected override IEnumerable<ActivityPassLevel> Levels => Week.GetNovicePassesData.Rows();
    protected override ThemeUserInfo? Player => Week.GetNoviceUserInfo;
    /// <summary>
    /// Until there is a reply, no reward counts as taken.
    /// </summary>
    protected override IReadOnlyCollection<string> TakenIds => Week.GetNovicePassesInfo?.Msg?.rewarded ?? [];

    private static NoviceActivityManager Week => NoviceActivityManager.Instance;

    /// <summary>
    /// Both the promotion type and the pack id must match.
    /// </summary>
    protected override bool Sells(OvPromotionDesign offer) => offer is { PromotionType: PromotionType.NewcomerTheme, PackId: PackId };
    protected override void TakeReward(string? id) => Week.NovicePassesReceive(id);
}
