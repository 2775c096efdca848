/*
 * Fills an icon and a text that must be assigned before either setter is called.
 */
namespace Orvane.Game.Engine.Media.Widgets;

/// <summary>An icon with a text.</summary>
public sealed class GenericUIItem : Component
{
    public Image icon = null!;
    public Text text = null!;

    /// <summary>
    /// A null design clears the icon.
    /// </summary>
    public void SetImage(SpriteDesign? sprite) => icon.Sprite = sprite?.EngineSprite;
    public void SetText(string value) => text.Value = value;
}
