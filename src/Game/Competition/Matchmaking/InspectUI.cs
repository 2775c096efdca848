using Orvane.Game.Entities.Ship;

namespace Orvane.Game.Competition.Matchmaking;

/// <summary>Who the opponent is, what the battle would bring, and the buttons to fight or leave.</summary>
public sealed class InspectUI : Component
{
    public Button matchmakingCancelButton = null!;
    public Text matchmakingMiddleScreenText = null!;

    /// <summary>While a search runs, or a replay loads.</summary>
    public void ShowMatchmakingUI(bool isReplay) => Pending.Note();

    /// <summary>The large text in the middle, with running dots.</summary>
    public void SetAnimateString(string text, bool ani) => Pending.Note();

    /// <summary>Shows a ship that the player only looks at.</summary>
    public void UpdateInspectUI(OvShip? targetOvShip, OvUser? targetOvUser) => Pending.Note();

    /// <summary>Shows an opponent; the player has some time to decide.</summary>
    public void MatchFound(OvBattle thisOvBattle, OvShip targetOvShip, OvUser targetOvUser) => Pending.Note();

    public void EnableMatchmakingButtons() => Pending.Note();
    public void ScanShip(ShipEntity targetShipEntity) => Pending.Note();
    public void FinishScanAnimation() => Pending.Note();
    public void ResetMatchmakingUI(bool showCancelButton) => Pending.Note();

    /// <summary>At a starbase: what members have given.</summary>
    public void UpdateDonationsPanel() => Pending.Note();
}
