/*
 * Lists the gifts anew when the followed reply changes, and gives each row an action that requests
 * the gift by its id.
 */
using Orvane.Game.Regional.LiveOps.Tables;
using Orvane.Game.Regional.Novice.Week.Tables;

namespace Orvane.Game.Regional.Novice.Week;

/// <summary>Gifts whose price in ridudiv comes back after some days.</summary>
public sealed class NovicePanelFreeGift : NoviceActivityBasePanel
{
    private ScrollList gridContainer = null!;

    /// <summary>
    /// The followed value is ignored, because the rows come from the data table.
    /// </summary>
    protected override void Start() => Follow(static () => Week.GetNoviceFreeGiftInfo, _ =>
        gridContainer.Show(Week.GetNoviceFreeGiftData.Rows(), static gift => Week.NoviceFreeGiftReceive(gift.Reg7ZeroGiftDesignID)));
}
