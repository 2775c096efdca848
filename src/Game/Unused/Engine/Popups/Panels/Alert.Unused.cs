namespace Orvane.Game.Engine.Popups.Panels;

public partial class Alert
{
    /// <summary>Adds a button, or whatever else the player can do.</summary>
    public T AddActionElement<T>(Template template) where T : Component => AddElement(template, actionsContainer).Get<T>()!;

    /// <summary>Adds a part of the alert's message.</summary>
    public T AddElement<T>(Template template) where T : Component => AddElement(template, contentContainer).Get<T>()!;

    private SceneObject AddElement(Template template, SceneObject container)
    {
        SceneObject element = template.Create(container);
        Elements.Add(element);
        return element;
    }
}
