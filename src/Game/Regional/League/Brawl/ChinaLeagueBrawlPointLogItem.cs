/*
 * Fills one row of the battle log with the sentence that BrawlPoints has already worded, and words
 * the points as gained above zero and as deducted otherwise, zero included.
 */
namespace Orvane.Game.Regional.League.Brawl;

/// <summary>A battle for points, and what it has brought.</summary>
public sealed class ChinaLeagueBrawlPointLogItem : ListRow<BrawlPoints>
{
    private Text battleText = null!, pointText = null!;

    protected override void Fill(BrawlPoints battle)
    {
        battleText.Value = battle.Sentence;
        pointText.Value = (battle.IsWon
            ? "<color=#00CFD7>获得了：</color><color=yellow>{0}</color>积分" : "<color=#00CFD7>扣除了：</color><color=yellow>{0}</color>积分")
            .Translate(battle.Points);
    }
}
