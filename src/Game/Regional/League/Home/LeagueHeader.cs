using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Regional.League.Layouts;

namespace Orvane.Game.Regional.League.Home;

/// <summary>Which of the league's games the player is in, and what there is to do in it.</summary>
public sealed class LeagueHeader : HomePart<LeagueHeader>
{
    private const string Day = "{0} 第{1}天";

    /// <summary>The season with its day, and the layout that the player changes.</summary>
    public Text leagueDateText = null!, currentShipLayoutText = null!;

    /// <summary>Only the ladder shows these: its texts, and the way to its arenas.</summary>
    public SceneObject leagueHeader = null!, tianlongzuoButton = null!;

    /// <summary>Only the brawl shows these: the next attack, and how many are missing.</summary>
    public SceneObject brawlPanel = null!, battleCountPanel = null!;

    /// <summary>What lessons, hulls and repairs are paid with. The bar doesn't count it here.</summary>
    public Text mineralsText = null!, gasText = null!, ridudivText = null!;

    private static ChinaLeagueManager League => ChinaLeagueManager.Instance;

    protected override void Start()
    {
        bool isBrawl = League.currChinaLeagueGameType == ChinaLeagueGameType.BrawlGame;
        leagueHeader.Active = tianlongzuoButton.Active = !isBrawl;
        brawlPanel.Active = battleCountPanel.Active = isBrawl;
        // Whoever is still here when the season ends has no day, only its name.
        Follow(static () => (Name: League.ChinaLeagueMainData?.LeagueSetting?.SeasonName ?? "", Day: League.CurrentLeagueDay()),
            season => leagueDateText.Value = season.Day > 0 ? Day.Translate(season.Name, season.Day) : season.Name, 1);
        Follow(static () => ShipLayout.InUse(League), layout => currentShipLayoutText.Value = layout);
        Follow(static () => (My.Ship.TotalMinerals, My.Ship.TotalGas, My.Purse.Ridudiv), purse =>
        {
            mineralsText.Value = purse.TotalMinerals.ToAmountString();
            gasText.Value = purse.TotalGas.ToAmountString();
            ridudivText.Value = purse.Ridudiv.ToAmountString();
        });
        // Whoever comes back from a fight may have another rank.
        if (isBrawl) League.RequestChinaLeagueInfo(ChinaLeagueDataType.RequestChinaLeagueBrawlUserInfo, null, "0", isautoClose: false);
    }
}
