namespace Orvane.Game.Battle.Scene.Hud;

/// <summary>
/// The display of a battle. It shows what has become of both ships, and turns what the player does into commands; nothing here changes the
/// battle in any other way.
/// </summary>
public sealed partial class BattleSceneUIManager : TempSingleton<BattleSceneUIManager>, UIManagerInterface
{
    public ServerLoadIcon serverLoadIcon = null!;

    public ServerLoadIcon? GetServerLoadIcon() => serverLoadIcon;

    public void SetUIState(bool state) => Object.Interactable = state;

    bool UIManagerInterface.LetGo()
    {
        bool holds = mouseAttached || weaponsAmmoSelectionPanel.Object.Active;
        if (holds) ClearInputUI();
        return holds;
    }

    public void HandleEscapeButtonPress() => escapeButton.TryClick();

    public void HandleEnterButtonPress() => PauseResumeReplay();
    public void HandleBackspaceButtonPress() => RestartReplay();

    /// <summary>Spectators can look at the battle without the display.</summary>
    public void HandleTabButtonPress()
    {
        if (!IsReplay) return;
        SoundManager.Click();
        battleUILayer.Active = !battleUILayer.Active;
    }
}
