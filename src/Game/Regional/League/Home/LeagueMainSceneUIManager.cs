using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Home.Scene.Visit;

namespace Orvane.Game.Regional.League.Home;

/// <summary>The display over the league's ship.</summary>
public sealed class LeagueMainSceneUIManager : MainSceneUIManager
{
    private static readonly Vector2 belowDrawer = new(-4, -190);

    /// <summary>Null outside the league's home.</summary>
    public static new LeagueMainSceneUIManager? Instance => MainSceneUIManager.Instance as LeagueMainSceneUIManager;

    /// <summary>The bar doesn't count them here.</summary>
    internal override SceneObject RidudivSign => LeagueHeader.Instance!.ridudivText.Object;

    /// <summary>Where it is at home, the drawer stands.</summary>
    public override ServerLoadIcon? GetServerLoadIcon() => null;

    /// <summary>Nothing is built here.</summary>
    protected override void OnEnable() => resourcePanel.ShowBuildPanel(false);

    /// <summary>Where the yard's clock is at home, the season stands.</summary>
    internal override void PlaceYardClock(Box? clock)
    {
        clock?.Pin(Vector2.One);
        clock?.Offset = belowDrawer;
    }

    /// <summary>At home a laboratory sees the end of its research. Here there may be none.</summary>
    protected override void Start() => Follow(static () => ResearchManager.Instance.GetCurrentResearch(false)
        is { rushedResearch: false, ResearchTimeRemaining: <= 0 } ended ? ended : null, static ended =>
    {
        if (ended != null) ResearchManager.Instance.CompleteResearch(ended, restartIfNew: true);
    }, 0.5f);

    protected override void PointOutNews() { }

    /// <summary>Supplies only come in the ladder's game.</summary>
    protected override void Greet()
    {
        if (ChinaLeagueManager.Instance.currChinaLeagueGameType == ChinaLeagueGameType.LeagueGame)
            VisitQueue.Instance?.Add(static () => LeagueSupplies.Instance?.OpenDailyDeliveryPanel(false));
    }
}
