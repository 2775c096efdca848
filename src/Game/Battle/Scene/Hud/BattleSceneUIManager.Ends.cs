namespace Orvane.Game.Battle.Scene.Hud;

/// <summary>What the player sees when the battle is over.</summary>
public sealed partial class BattleSceneUIManager
{
    /// <summary>Asks whether an item shall save the ship; the battle waits.</summary>
    public void AskToUseRevive() => Pending.Note();

    public void ShowVictory() => Pending.Note();
    public void ShowDefeat(bool showDefeatLosses) => Pending.Note();
    public void ShowTimeout(bool showResults) => Pending.Note();
    public void ShowEscape(bool showResults) => Pending.Note();
    public void ShowChallengeResults() => Pending.Note();
    public void AnimateExpText(int exp) => Pending.Note();

    /// <summary>A lost battle may bring an offer.</summary>
    public void ShowDefeatGift(int battleID, bool isWin, OutcomeType outcomeType) => Pending.Note();

    public void StartFinalizeBattle() => Pending.Note();
    public void EnableGameOverButton() => Pending.Note();
}
