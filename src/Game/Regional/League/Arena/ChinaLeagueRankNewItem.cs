namespace Orvane.Game.Regional.League.Arena;

/// <summary>An arena in the carousel. A click brings it to the middle.</summary>
public sealed class ChinaLeagueRankNewItem : Component
{
    /// <summary>The pictures of the places where the arenas lie.</summary>
    private static readonly (string Sky, string Planet)[] places =
        [("violet", "terra"), ("azure", "moon"), ("ember", "desert"), ("jade", "toxic"), ("rose", "violet-giant"), ("storm", "frost"),
            ("rime", "giant"), ("glass", "lava")];

    /// <summary>The sky of arenas in which the player has won honor.</summary>
    private const string OwnSky = "gold";

    private Text arenaText = null!, rankText = null!;
    private Image bgImage = null!, planetImage = null!;
    private Action picked = static () => { };

    public ChinaLeagueRankDesign RankDesign { get; private set; } = new();

    public void SetData(ChinaLeagueRankDesign itemData, Action pickedAction)
    {
        RankDesign = itemData;
        picked = pickedAction;
        arenaText.Value = ArenaNames.Of(itemData.Ranking);
        ChinaAreaHonorInfoDesign? own = ArenaHonors.Of(itemData.Ranking)
            .Find(static line => line.UserId == ChinaLeagueManager.Instance.ChinaLeagueMainInfo?.UserInfo?.UserId);
        rankText.Value = own == null ? "未上榜".Translate() : "排名{0}".Translate(own.AreaRanking);
        (string sky, string planet) = places[itemData.Ranking % places.Length];
        bgImage.Sprite = Stage.Sprites.Find($"space/nebula/{(own == null ? sky : OwnSky)}");
        planetImage.Sprite = Stage.Sprites.Find($"space/planet/{planet}");
    }

    public void SetHeight(float height) => Object.GetOrAdd<LayoutElement>().Preferred = new(-1, height);

    private void Pick() => picked();
}
