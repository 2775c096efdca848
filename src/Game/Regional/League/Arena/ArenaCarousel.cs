namespace Orvane.Game.Regional.League.Arena;

/// <summary>The arenas one above the other. The one in the middle is large: the player pulls another one there, or clicks on it.</summary>
public sealed class ArenaCarousel : Component
{
    private const float SmallRows = 9, TimesAsTall = 5, Rim = 40, WayLeftAfterSecond = 0.0001f, Near = 0.01f;

    private List<ChinaLeagueRankNewItem> rankItems = [];
    private Template rankItemTemplate = null!;
    private ScrollArea rankItemScrollRect = null!;
    private Column column = null!;
    private float place;
    private int? goal;

    /// <summary>The arena that is in the middle, or nearest to it.</summary>
    public ChinaLeagueRankDesign? curRankDesign => rankItems.ElementAtOrDefault(Nearest)?.RankDesign;

    private float Small => Math.Max(1, (rankItemScrollRect.Box.Size.Y - Rim) / SmallRows);
    private int Nearest => Math.Clamp((int)MathF.Round(place), 0, Math.Max(0, rankItems.Count - 1));

    public void Show(ChinaLeagueRankDesign[] arenas)
    {
        rankItems = rankItemTemplate.Fill(column.Object, arenas.Index(),
            (ChinaLeagueRankNewItem row, (int Place, ChinaLeagueRankDesign Arena) entry) =>
                row.SetData(entry.Arena, () => goal = entry.Place));
        SetHeights();
    }

    protected override void Update()
    {
        float now = rankItemScrollRect.Scroll.Y / Small;
        bool isMoved = Math.Abs(now - place) > Near;
        if (isMoved) place = now;
        if (isMoved || Stage.Pointer.IsDown()) goal = null;
        else Approach(goal ?? Nearest);
        SetHeights();
    }

    private void Approach(int row)
    {
        if (place == row) return;
        place = row + (place - row) * MathF.Pow(WayLeftAfterSecond, Stage.Clock.RealDelta);
        if (Math.Abs(place - row) < Near) place = row;
        rankItemScrollRect.Scroll = new(0, place * Small);
    }

    /// <summary>The height that one row loses goes to the next one, so that the column keeps its length.</summary>
    private void SetHeights()
    {
        float small = Small;
        float rim = (rankItemScrollRect.Box.Size.Y - small * TimesAsTall) / 2;
        column.Padding = new(0, rim, 0, rim);
        for (int i = 0; i < rankItems.Count; i++)
            rankItems[i].SetHeight(small * (1 + (TimesAsTall - 1) * Math.Max(0, 1 - Math.Abs(i - place))));
    }
}
