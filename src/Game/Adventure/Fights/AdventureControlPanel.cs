namespace Orvane.Game.Adventure.Fights;

/// <summary>What the player can tell whoever has the turn.</summary>
public sealed class AdventureControlPanel : Component
{
    public SceneObject commandsPanel = null!, selectTargetPanel = null!;
    public Button escapeButton = null!, chargeCommandButton = null!;
    public Text chargeCommandText = null!, waveText = null!, selectTargetInstructionText = null!;
    public AdventureStatsPanel friendlyStatsPanel = null!, enemyStatsPanel = null!;

    public void ShowCommandsPanel(bool chargeActive, bool abilityCharged)
    {
        SoundManager.Instance.PlaySound("menuOpen.ogg");
        selectTargetPanel.Active = false;
        commandsPanel.Active = true;
        ToggleCommandsPanelInteractable(true);
        chargeCommandButton.Interactable = chargeActive;
        chargeCommandText.Value = abilityCharged ? "Ability".Translate().ToUpperInvariant() : "CHARGE".Translate();
    }

    public void ToggleCommandsPanelInteractable(bool active) => commandsPanel.Interactable = active;

    /// <summary>Takes the place of the commands.</summary>
    public void ShowSelectTargetPanel(string instructionText)
    {
        selectTargetInstructionText.Value = instructionText.Translate().ToUpperInvariant();
        commandsPanel.Active = false;
        selectTargetPanel.Active = true;
    }
}
