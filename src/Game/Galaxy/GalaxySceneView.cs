using Orvane.Game.Galaxy.Map;
using Orvane.Game.Home.Scene;

namespace Orvane.Game.Galaxy;

/// <summary>The menus around the galaxy map.</summary>
public sealed partial class GalaxySceneView : TempSingleton<GalaxySceneView>, UIManagerInterface
{
    bool IScenePart.IsInCharge => MainSceneController.Instance is { currentMainSceneState: MainSceneController.MainSceneState.GalaxyMap };

    public void UpdateUI() => Pending.Note();
    public SceneObject? OpenMenuPanel(string templateName, Action<SceneObject?>? action = null) => Pending.Noted<SceneObject?>(null);
    public void UIMenuVisible(bool isVisible, UIMenuEvent menuEvent, MenuPanel? panel) => Pending.Note();

    public ServerLoadIcon? GetServerLoadIcon() => Pending.Noted<ServerLoadIcon?>(null);
    public void UpdateAllResourcePanels() => Pending.Note();
    public void HandleEscapeButtonPress() => Pending.Note();
    public void HandleEnterButtonPress() => Pending.Note();
    public void HandleBackspaceButtonPress() => Pending.Note();
    public void HandleTabButtonPress() => Pending.Note();
    public void BattlePassProgressUpdate() => Pending.Note();
    public void SetUIState(bool state) { }

    /// <summary>The player's name, rank and fleet.</summary>
    public void UpdateInfoPanel() => Pending.Note();

    /// <summary>The highest league has a button of its own.</summary>
    public void UpdatePvPButtonDisplay() => Pending.Note();

    /// <summary>Chooses a star system and shows what is there.</summary>
    public void SystemNodeClicked(SystemNodeEntity node, bool showSystemView) => Pending.Note();

    public void SystemTextLinkClicked(int starSystemId) => Pending.Note();
    public void SystemMarkerClicked(GalaxyMarkerEntity markerEntity) => Pending.Note();

    /// <summary>Chooses the player's ship and brings it into view.</summary>
    public void PlayerShipSelected() => Pending.Note();

    /// <summary>Opens the season pass.</summary>
    public void HeadquartersButtonClicked() => Pending.Note();
}
