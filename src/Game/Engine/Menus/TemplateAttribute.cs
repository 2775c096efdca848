namespace Orvane.Game.Engine.Menus;

/// <summary>The panel's template has another name than its class.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class TemplateAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
