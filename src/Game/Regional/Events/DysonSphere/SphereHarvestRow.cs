/*
 * Fills a row of DysonSphereItemOptionsPanel with a level's number, its growth rewards and its
 * ripe rewards, for the element picked there.
 */
using Orvane.Game.Regional.LiveOps.Rewards;

namespace Orvane.Game.Regional.Events.DysonSphere;

/// <summary>The row of such a level.</summary>
public sealed class SphereHarvestRow : ListRow<SphereHarvest>
{
    private Text levelText = null!;
    private RewardCells growth = null!, harvest = null!;

    protected override void Fill(SphereHarvest level)
    {
        levelText.Value = "Level {0}".Translate(level.Level);
        growth.Show(level.Growth);
        harvest.Show(level.Harvest);
    }
}
