using Orvane.Game.Store.Offers;

namespace Orvane.Game.Regional.League.Panels;

/// <summary>A row of rewards. Rows of lists show others with the same cells.</summary>
public sealed class LeagueRewards : Component
{
    private readonly List<PromoBonusCell> cells = [];
    private Template cellTemplate = null!;

    public int cellSize = 24;

    public void Show(IReadOnlyList<OvResourceGroup> rewards)
    {
        while (cells.Count < rewards.Count)
        {
            PromoBonusCell cell = cellTemplate.Create<PromoBonusCell>(Object);
            cell.SetSize(cellSize);
            cells.Add(cell);
        }
        for (int i = 0; i < cells.Count; i++)
        {
            cells[i].Object.Active = i < rewards.Count;
            if (i < rewards.Count) cells[i].UpdateResourceGroup(rewards[i]);
        }
    }
}
