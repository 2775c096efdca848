/*
 * Supplies the panels and the scene controller that the menu tests work with. The attribute on a
 * panel names the template it is opened from, and Listener turns visibility calls into lines of
 * text that a test can compare.
 */
using Orvane.Game.Engine.Layer.Alerts;
using Orvane.Game.Engine.Layer.Menus;
using Orvane.Game.Engine.Layer.Scenes;

namespace Orvane.Game.Tests.Engine.Layer;

[MenuPanel("ChartPanel")]
public sealed class ChartPanel : MenuPanel;

[MenuPanel("StarPanel")]
public sealed class StarPanel : MenuPanel;

public sealed class HomelessPanel : MenuPanel;

/// <summary>Writes down what the engine layer tells a scene.</summary>
public sealed class Listener : UIControllerInterface
{
    public List<string> Heard { get; } = [];
    public bool HasMenuPanelOpen => MenuPanelController.IsMenuPanelOpen;
    public MenuPanelContainer? GetMenuPanelContainer() => null;
    public SceneObject? GetAlertContainer() => null;
    public void UpdateUI() { }
    public void OpenMenuPanel<T>(Action<T>? action, bool allowDuplicates) where T : MenuPanel { }
    /// <summary>
    /// A line reads like "Closed ChartPanel"; without a panel nothing follows the space.
    /// </summary>
    public void UIMenuVisible(bool isVisible, UIEvent menuEvent, MenuPanel? panel) => Heard.Add($"{menuEvent} {panel?.GetType().Name}");
    public void UIAlertVisible(bool isVisible, UIEvent menuEvent, Alert panel) => Heard.Add($"{menuEvent} alert");
}
