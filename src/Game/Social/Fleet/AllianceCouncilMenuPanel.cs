using Orvane.Game.Competition.Ladder;

namespace Orvane.Game.Social.Fleet;

/// <summary>The way from the ship's embassy to a fleet: the player's own, or one to join.</summary>
public sealed class AllianceCouncilMenuPanel : MenuPanel
{
    private Button infoButton = null!;
    private Text descriptionText = null!;

    protected override void Start() => Follow(static () => AllianceManager.Instance.PlayerOvAlliance, fleet =>
    {
        infoButton.Object.Active = fleet != null;
        descriptionText.Value = fleet == null ? "Fleets share a starbase, gifts and gossip. Some of them have a free chair.".Translate() : fleet.AllianceName.WithoutMarks();
    });

    private void AllianceInfoButtonClicked()
    {
        SoundManager.Instance.PlaySound("Click.ogg");
        AllianceMenuPanel.Open();
    }

    private void OpenJoinAlliancePanel()
    {
        SoundManager.Instance.PlaySound("Click.ogg");
        LadderMenuPanel.Open(LadderMenuTab.TopAlliances);
    }
}
