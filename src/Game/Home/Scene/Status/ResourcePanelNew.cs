using System.Globalization;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Regional.League;
using Orvane.Game.Regional.League.Layouts;

namespace Orvane.Game.Home.Scene.Status;

/// <summary>The bar of the regional league's home. It can be pushed aside.</summary>
public sealed class ResourcePanelNew : HomePart
{
    private const float UnknownGamePosX = -80, SlideSeconds = 0.1f;

    public SceneObject? crewIcon, resetPanel, savePanel, starDrillPanel, electricArcPanel, rankPanel, recordPanel, addPanel, crewPanel;
    public Text? crewText, defendText, starDrillText, electricArcText, rankText;
    public SceneObject zoomButton = null!;

    /// <summary>Where it stands, open and closed, by the league's game.</summary>
    public int[] openPosX = [-168, -168], closePosX = [-36, -36];

    public bool isOpen = true;

    private static ChinaLeagueManager League => ChinaLeagueManager.Instance;

    /// <summary>0 for the league's own game, 1 for brawls, -1 for none.</summary>
    private static int Game => League.currChinaLeagueGameType switch
    {
        ChinaLeagueGameType.LeagueGame => 0,
        ChinaLeagueGameType.BrawlGame => 1,
        _ => -1,
    };

    public void InitPanel()
    {
        if (Game < 0) return;
        Show(Game == 1, rankPanel);
        Show(Game == 0, addPanel);
        Show(isShown: true, savePanel, resetPanel, recordPanel, crewPanel);
        Box.Position = Box.Position with { X = openPosX[Game] };
    }

    public void OnClickZoomButton()
    {
        Object.Interactable = false;
        zoomButton.Box.Rotation += 180;
        float goal = Game < 0 ? UnknownGamePosX : (isOpen ? closePosX : openPosX)[Game];
        Object.Move(Box.Position with { X = goal }, SlideSeconds).Then(EndZoomSlide);
    }

    public void EndZoomSlide()
    {
        Show(isShown: false, rankPanel, savePanel, resetPanel, recordPanel, addPanel, crewPanel);
        isOpen = !isOpen;
        if (isOpen) InitPanel();
        Object.Interactable = true;
    }

    protected override void Start()
    {
        InitPanel();
        Follow(static () => (My.Ship.TotalOwnedCrewOnShip, My.Ship.CrewCapacity,
            League.ChinaLeagueMainData?.StarDiamond, League.ChinaLeagueMainData?.ElectricArc,
            League.GetDefendShipLayoutIndex(), League.ChinaLeagueBrawlUserInfo?.Ranking), _ => UpdateUI());
    }

    private void UpdateUI()
    {
        Write(crewText, $"{My.Ship.TotalOwnedCrewOnShip}/{My.Ship.CrewCapacity}");
        Write(starDrillText, (League.ChinaLeagueMainData?.StarDiamond ?? 0).ToAmountString());
        Write(electricArcText, (League.ChinaLeagueMainData?.ElectricArc ?? 0).ToAmountString());
        Write(defendText, ShipLayout.Defence(League));
        if (League.ChinaLeagueBrawlUserInfo is { } brawl)
            Write(rankText,
                brawl.Ranking == 0 ? "未上榜".Translate() : "排名{0}".Translate(brawl.Ranking.ToString(CultureInfo.InvariantCulture)));
    }

    private static void Show(bool isShown, params ReadOnlySpan<SceneObject?> panels)
    {
        foreach (SceneObject? panel in panels) Show(panel, isShown);
    }
}
