namespace Orvane.Game.Regional.League.Brawl;

/// <summary>
/// Beside the button that begins a brawl: how many points are at stake, and
/// what that costs. Whoever begins it reads the choice in the game's settings.
/// </summary>
public sealed class LeagueBrawlButtonPanel : Component
{
    private Text brawlCostText = null!, brawlLeftText = null!, brawlRightText = null!;
    private List<BrawlScoreItem> brawlScoreItems = [];

    public int currentScoreIndex { get; private set; } = -1;

    private static ChinaLeagueBrawlData? Brawl => ChinaLeagueManager.Instance.ChinaLeagueMainData?.BrawlSetting;

    public void OnClickSelectBrawScoreLeft() => SelectStake(currentScoreIndex - 1);
    public void OnClickSelectBrawScoreRight() => SelectStake(currentScoreIndex + 1);

    /// <summary>Begins with the stake of the last battle.</summary>
    protected override void Start() => Follow(static () => Brawl, brawl =>
    {
        brawlScoreItems = brawl?.GetBrawlScoreItemList() ?? [];
        if (brawl == null) return;
        int last = brawl.lastBattleScore < 1 ? -1 : brawlScoreItems.FindLastIndex(stake => stake.score == brawl.lastBattleScore);
        SelectStake(last < 0 ? brawl.DefaultUseBrawlScore : last);
    });

    /// <summary>After the last one comes the first.</summary>
    private void SelectStake(int index)
    {
        if (brawlScoreItems.Count == 0 || Brawl is not { } brawl) return;
        currentScoreIndex = Wrap(index);
        BrawlScoreItem stake = brawlScoreItems[currentScoreIndex];
        brawl.currentBrawlScoreItem = stake;
        brawl.lastBattleScore = stake.score;
        brawlCostText.Value = "{0}积分出战\n（消耗{1}电弧）".Translate(stake.score, stake.electricArc);
        brawlLeftText.Value = $"{brawlScoreItems[Wrap(index - 1)].score}";
        brawlRightText.Value = $"{brawlScoreItems[Wrap(index + 1)].score}";
    }

    private int Wrap(int index) => ((index % brawlScoreItems.Count) + brawlScoreItems.Count) % brawlScoreItems.Count;
}
