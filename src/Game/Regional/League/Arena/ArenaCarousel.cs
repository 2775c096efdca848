namespace Orvane.Game.Regional.League.Arena;

/// <summary>
/// The arenas one above the other, one of them large: the player pulls another one there, turns the wheel or clicks on it. The first is
/// large at the upper end and the last at the lower one, so the column is always full.
/// </summary>
public sealed class ArenaCarousel : Component
{
    private const float SmallRows = 8, TimesAsTall = 4, WayLeftAfterSecond = 0.0001f, Near = 0.01f;

    private List<ChinaLeagueRankNewItem> rankItems = [];
    private Template rankItemTemplate = null!;
    private ScrollArea rankItemScrollRect = null!;
    private Column column = null!;
    private float place;
    private int? goal;

    /// <summary>The large one, or the one that is nearest to that.</summary>
    public ChinaLeagueRankDesign? curRankDesign => rankItems.ElementAtOrDefault(Nearest)?.RankDesign;

    private float Height => rankItemScrollRect.Box.Size.Y;
    private float Small => Math.Max(1, Height / SmallRows);

    /// <summary>How far the column moves from one arena to the next.</summary>
    private float Step => Math.Max(1, (Small * (rankItems.Count - 1 + TimesAsTall) - Height) / Math.Max(1, rankItems.Count - 1));

    private int Nearest => Math.Clamp((int)MathF.Round(place), 0, Math.Max(0, rankItems.Count - 1));

    /// <param name="first">The arena that is large to begin with.</param>
    public void Show(ChinaLeagueRankDesign[] arenas, int first)
    {
        if (rankItems.Count == 0) goal = Array.FindIndex(arenas, arena => arena.Ranking == first) is >= 0 and var own ? own : null;
        rankItems = rankItemTemplate.Fill(column.Object, arenas.Index(),
            (ChinaLeagueRankNewItem row, (int Place, ChinaLeagueRankDesign Arena) entry) =>
                row.SetData(entry.Arena, () => goal = entry.Place));
        SetHeights();
    }

    protected override void Update()
    {
        float step = Step;
        rankItemScrollRect.WheelStep = step;
        float now = rankItemScrollRect.Scroll.Y / step;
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
        rankItemScrollRect.Scroll = new(0, place * Step);
    }

    /// <summary>The height that one row loses goes to the next one, so that the column keeps its length.</summary>
    private void SetHeights()
    {
        float small = Small;
        for (int i = 0; i < rankItems.Count; i++)
            rankItems[i].SetHeight(small * (1 + (TimesAsTall - 1) * Math.Max(0, 1 - Math.Abs(i - place))));
    }
}
