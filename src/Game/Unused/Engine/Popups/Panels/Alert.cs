namespace Orvane.Game.Engine.Popups.Panels;

public partial class Alert
{
    /// <summary>Adds a button, or whatever else the player can do.</summary>
    public T AddActionElement<T>(Template template) where T : Component => AddElement(template, actionsContainer).Get<T>()!;
}
