using Orvane.Game.Competition.Leagues;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Social;
using Orvane.Game.Social.Fleet;
using Orvane.Model.Rules.Fleets;

namespace Orvane.Game.Home.Scene.Status;

/// <summary>Who the player is: their portrait, name, league and fleet.</summary>
public sealed class CaptainCard : HomePart<CaptainCard>
{
    public SceneObject raceIcon = null!;
    public Text playerNameText = null!;
    public Text? trophyText;
    public SceneObject? allianceButton, allianceIcon, starbaseButton, printMark;
    public LeaguePlayerInfo leaguePlayerInfo = null!;

    /// <summary>The player has changed to another league.</summary>
    public void UpdateTopRightLeaguePlayerInfoRankChanged(OvLeague league, bool isUp) => leaguePlayerInfo.UpdateUI(league, isUp);

    protected override void Start()
    {
        Follow(static () => My.User.IconSprite, icon => raceIcon.SetImageSprite(icon));
        Follow(static () => (My.ShipLevel, My.User.Name, My.User.Trophy, My.Fleet, My.Fleet?.AllianceSpriteId,
            My.Fleet?.AllianceShipUserId, My.User.AllianceMembership), _ => UpdateInfoPanel());
        Follow(static () => AllianceManager.Instance.HasPrint, hasPrint => Show(printMark, hasPrint), 1);
        FleetChannel.FollowFleet(this);
    }

    /// <summary>The player's name, level and fleet.</summary>
    private void UpdateInfoPanel()
    {
        playerNameText.Value = "Lv.{0} {1}".Translate(My.ShipLevel, My.User.Name);
        leaguePlayerInfo.Show(My.User.OvLeague);
        Write(trophyText, My.User.Trophy.ToWholeString());
        OvAlliance? fleet = My.Fleet;
        Show(allianceButton, fleet != null);
        Show(starbaseButton, My.Place.Offers.Neighbours && fleet is { AllianceShipUserId: not 0 } && My.User.IsMember());
        if (fleet != null) allianceIcon.SetPicture(SpriteManager.Instance.GetSpriteById(fleet.AllianceSpriteId));
    }
}
