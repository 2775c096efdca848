using Orvane.Game.Engine.Layer.Alerts;
using Orvane.Game.Engine.Layer.Menus;

namespace Orvane.Game.Engine.Layer.Scenes;

/// <summary>Hears of the engine layer's menus and alerts, and has a place for them.</summary>
public interface UIControllerInterface
{
    bool HasMenuPanelOpen { get; }
    MenuPanelContainer? GetMenuPanelContainer();
    SceneObject? GetAlertContainer();
    void UpdateUI();

    /// <summary>Hands the opened panel to the action.</summary>
    void OpenMenuPanel<T>(Action<T>? action, bool allowDuplicates) where T : Menus.MenuPanel;

    void UIMenuVisible(bool isVisible, UIEvent menuEvent, Menus.MenuPanel? panel);
    void UIAlertVisible(bool isVisible, UIEvent menuEvent, Alert panel);
}
