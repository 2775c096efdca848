namespace Orvane.Game.Engine.Layer.Menus;

/// <summary>The object below which panels are made.</summary>
public sealed class MenuPanelContainer : Component
{
    /// <summary>Made around each panel that keeps within the safe area of the screen.</summary>
    public Template? safeAreaContainer;
}
