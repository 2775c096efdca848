/*
 * Shows the player's name, level, icon, league, trophies, rank and fleet, and opens the fleet and
 * league menus. Start watches a tuple of the values shown, and a change in it redraws the whole
 * card through UpdateInfoPanel. The rank goes its own way: Awake puts up a waiting text, and
 * OnEnable replaces it at once or when the ladder's answer comes.
 */
using Orvane.Game.Competition.Ladder;
using Orvane.Game.Competition.Leagues;
using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Social.Fleet;

namespace Orvane.Game.Galaxy.Display;

/// <summary>Who the player is: their name, league, rank and fleet.</summary>
public sealed class MapCaptainCard : MapPart
{
    public Text playerNameText = null!, leagueText = null!, trophyText = null!, playerRankingText = null!;
    public Image frame = null!, raceIcon = null!, leagueIcon = null!, allianceIcon = null!;
    public SceneObject allianceButton = null!;

    protected override void Awake() => playerRankingText.Value = "Rank: Updating...".Translate();

    /// <summary>Asks with each visit, as long as there is no rank.</summary>
    protected override void OnEnable()
    {
        if (LadderManager.Instance.PlayerRankingsUpdated) UpdatePlayerRankings();
        else LadderManager.Instance.GetPlayerRankings(this.WhileHere(_ => UpdatePlayerRankings()));
    }

    protected override void Start()
    {
        // A value newly drawn in UpdateInfoPanel needs its source in this tuple too, or a change
        // in it alone brings no redraw.
        Follow(static () => (My.ShipLevel, My.User.Name, My.User.IconSpriteId, My.User.Trophy, My.Fleet, My.Fleet?.AllianceSpriteId),
            _ => UpdateInfoPanel());
        FleetChannel.FollowFleet(this);
    }

    private void UpdateInfoPanel()
    {
        raceIcon.SetPicture(My.User.IconSprite);
        playerNameText.Value = "Lv.{0} {1}".Translate(My.ShipLevel, My.User.Name);
        OvLeague? league = My.User.OvLeague;
        leagueIcon.SetPicture(league?.LogoSprite);
        leagueText.Value = league?.LeagueName ?? "";
        frame.Sprite = Stage.Sprites.Find(PvPButtonPanel.IsLegendary ? "ui/panel/popup" : "ui/panel/dark");
        if (PvPButtonPanel.IsLegendary) leagueText.Color = ColorHelper.GetColor(ColorHelper.ColorPresets.Legendary);
        trophyText.Value = My.User.Trophy.ToWholeString();
        OvAlliance? fleet = My.Fleet;
        allianceButton.Active = fleet != null;
        // Without a fleet there is no sprite id to look up, so the icon keeps its last picture
        // while the button is hidden.
        if (fleet != null) allianceIcon.SetPicture(SpriteManager.Instance.GetSpriteById(fleet.AllianceSpriteId));
    }

    private void UpdatePlayerRankings() => playerRankingText.Value = LadderManager.Instance.GetPlayerRankingText();

    private void ShowAllianceMenu() => AllianceMenuPanel.Open();

    private void LeagueInfoButtonClicked() => LeagueMenuPanel.Open();
}
