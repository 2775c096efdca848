namespace Orvane.Game.Engine.Layer.Menus;

/// <summary>Names the template of a panel's class.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class MenuPanelAttribute(string relativeTemplatePath) : Attribute
{
    public string RelativeTemplatePath => relativeTemplatePath;
}
