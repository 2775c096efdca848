using Orvane.Game.Store.Offers;

namespace Orvane.Game.Regional.League.Panels;

/// <summary>A row of rewards. Rows of lists show others with the same cells.</summary>
public sealed class LeagueRewards : Component
{
    private readonly List<PromoBonusCell> cells = [];
    private Template cellTemplate = null!;

    public int cellSize = 24;

    /// <summary>Another frame than that of packs; 0 for none.</summary>
    public int frameSpriteId;

    /// <param name="isTaken">By place: what the player has got is greyed out.</param>
    public void Show(IReadOnlyList<OvResourceGroup> rewards, Func<int, bool>? isTaken = null)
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
            if (i >= rewards.Count) continue;
            cells[i].UpdateResourceGroup(rewards[i]);
            cells[i].SetGary(isTaken?.Invoke(i) == true);
            if (frameSpriteId > 0) cells[i].Object.SetFrame(SpriteManager.Instance.GetSpriteById(frameSpriteId));
        }
    }
}
