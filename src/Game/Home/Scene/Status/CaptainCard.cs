using System.Globalization;
using Orvane.Game.Competition.Leagues;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Net.Account;
using Orvane.Game.Social;
using Orvane.Game.Social.Fleet;

namespace Orvane.Game.Home.Scene.Status;

/// <summary>Who the player is: their portrait, name, league and fleet.</summary>
public sealed class CaptainCard : HomePart<CaptainCard>
{
    public SceneObject raceIcon = null!;
    public Text playerNameText = null!;
    public Text? trophyText;
    public SceneObject? allianceButton, allianceIcon, starbaseButton;
    public LeaguePlayerInfo leaguePlayerInfo = null!;

    /// <summary>The player has changed to another league.</summary>
    public void UpdateTopRightLeaguePlayerInfoRankChanged(OvLeague league, bool isUp) => leaguePlayerInfo.UpdateUI(league, isUp);

    protected override void Start()
    {
        Follow(static () => User.IconSprite, icon => raceIcon.SetImageSprite(icon));
        // Whoever becomes a member hears the fleet from then on.
        Follow(static () =>
            (ShipLevel, User.Name, User.Trophy, AllianceManager.Instance.PlayerOvAlliance,
                AllianceManager.Instance.PlayerOvAlliance?.AllianceSpriteId,
            AllianceManager.Instance.PlayerOvAlliance?.AllianceShipUserId, User.AllianceMembership), _ => UpdateInfoPanel());
    }

    /// <summary>The player's name, level and fleet.</summary>
    private void UpdateInfoPanel()
    {
        playerNameText.Value = "Lv.{0} {1}".Translate(ShipLevel, User.Name);
        leaguePlayerInfo.Show(User.OvLeague);
        Write(trophyText, User.Trophy.ToString(CultureInfo.InvariantCulture));
        OvAlliance? fleet = AllianceManager.Instance.PlayerOvAlliance;
        Show(allianceButton, fleet != null);
        Show(starbaseButton, !UserManager.stationLogin && fleet is { AllianceShipUserId: not 0 });
        if (fleet != null) allianceIcon.SetPicture(SpriteManager.Instance.GetSpriteById(fleet.AllianceSpriteId));
        FleetChannel.Hear(fleet);
    }
}
