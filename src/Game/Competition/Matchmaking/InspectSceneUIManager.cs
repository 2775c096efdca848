namespace Orvane.Game.Competition.Matchmaking;

/// <summary>What the player can do with the ship that the inspect scene shows.</summary>
public sealed class InspectSceneUIManager : TempSingleton<InspectSceneUIManager>, UIManagerInterface
{
    private static readonly PerRun<bool> hasRunAway = new();

    public InspectUI inspectUI = null!;

    /// <summary>The player has cancelled the search: a battle that still comes is dropped.</summary>
    public static bool runAwayClicked { get => hasRunAway.Value; set => hasRunAway.Value = value; }

    public void UpdateUI() => Pending.Note();
    public SceneObject? OpenMenuPanel(string templateName, Action<SceneObject?>? action = null) => Pending.Noted<SceneObject?>(null);
    public void UIMenuVisible(bool isVisible, UIMenuEvent menuEvent, MenuPanel? panel) { }

    public ServerLoadIcon? GetServerLoadIcon() => Pending.Noted<ServerLoadIcon?>(null);
    public void UpdateAllResourcePanels() { }
    public void HandleEscapeButtonPress() => Pending.Note();
    public void HandleEnterButtonPress() { }
    public void HandleBackspaceButtonPress() { }
    public void HandleTabButtonPress() { }
    public void BattlePassProgressUpdate() => Pending.Note();
    public void SetUIState(bool state) { }
}
