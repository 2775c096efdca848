/*
 * Each record pairs one piece of a screen with the values it has in one look. The values are
 * either given outright or, where a record has a shorter constructor, read from the piece at that
 * moment. UIStateElements gathers the records and calls UpdateUI on them in its own order of
 * types, so a later kind wins where two set the same thing. Before it writes, UpdateUI checks that
 * the piece still exists, because a record can outlive it.
 */
namespace Orvane.Game.Engine.Media.States;

public sealed record NicerOutlineElement(Text nicerOutline, Color nicerOutlineColor) : IElement
{
    public NicerOutlineElement(Text text) : this(text, text.OutlineColor) { }

    public void UpdateUI()
    {
        if (nicerOutline.Exists()) nicerOutline.OutlineColor = nicerOutlineColor;
    }
}

public sealed record GraphicElement(Drawable graphic, Color graphicColor) : IElement
{
    public GraphicElement(Drawable graphic) : this(graphic, graphic.Color) { }

    public void UpdateUI()
    {
        if (graphic.Exists()) graphic.Color = graphicColor;
    }
}

/// <summary>
/// A null sprite is part of the look too: it is written like another and takes the present picture
/// away.
/// </summary>
public sealed record ImageElement(Image image, Sprite? imageSpr) : IElement
{
    public ImageElement(Image image) : this(image, image.Sprite) { }

    public void UpdateUI()
    {
        if (image.Exists()) image.Sprite = imageSpr;
    }
}

public sealed record GradientElement(UIGradientBasic gradient, Color color1, Color color2) : IElement
{
    public GradientElement(UIGradientBasic gradient) : this(gradient, gradient.m_color1, gradient.m_color2) { }

    public void UpdateUI()
    {
        if (gradient.Exists()) gradient.SetColor(color1, color2);
    }
}

/// <summary>
/// The interactable flag belongs to the look, so a switch also overrides what other code has set
/// there since.
/// </summary>
public sealed record ButtonStateElement(Button buttonUI, bool interactable, Color normalColor, Color pressColor, Color disableColor,
    Color highlightColor, Color selectedColor) : IElement
{
    public ButtonStateElement(Button button) : this(button, button.Interactable, button.NormalTint, button.PressedTint, button.DisabledTint,
        button.HoverTint, button.SelectedTint) { }

    public void UpdateUI()
    {
        if (!buttonUI.Exists()) return;
        buttonUI.Interactable = interactable;
        buttonUI.NormalTint = normalColor;
        buttonUI.PressedTint = pressColor;
        buttonUI.DisabledTint = disableColor;
        buttonUI.HoverTint = highlightColor;
        buttonUI.SelectedTint = selectedColor;
    }
}

/// <summary>A length of 0 leaves the layout's as it is; -1 takes it away.</summary>
public sealed record LayoutElement(Runtime.LayoutElement layout, bool m_IgnoreLayout, Vector2 min,
    Vector2 preferred, Vector2 flexible) : IElement
{
    public LayoutElement(Runtime.LayoutElement layout) : this(layout, layout.IgnoresLayout, layout.Min,
        layout.Preferred, layout.Flexible) { }

    /// <summary>
    /// The ignore flag is written in every case; only the three sizes can leave the layout's own
    /// values standing.
    /// </summary>
    public void UpdateUI()
    {
        if (!layout.Exists()) return;
        layout.IgnoresLayout = m_IgnoreLayout;
        layout.Min = Given(min, layout.Min);
        layout.Preferred = Given(preferred, layout.Preferred);
        layout.Flexible = Given(flexible, layout.Flexible);
    }

    /// <summary>
    /// Width and height are decided separately: wanted (0, 40) over a present (120, 30) gives (120,
    /// 40). Only 0 is special, so -1 passes through to the layout. A length captured as 0 therefore
    /// doesn't undo one that was set later.
    /// </summary>
    private static Vector2 Given(Vector2 wanted, Vector2 now) => new(wanted.X == 0 ? now.X : wanted.X, wanted.Y == 0 ? now.Y : wanted.Y);
}

/// <summary>
/// LoadDefaultState doesn't collect this kind, so it has to be put into the list by hand, and it
/// stays there when the other kinds are captured anew.
/// </summary>
public sealed record DynamicLayoutElement(Line linearLayoutGroup, Insets padding, float spacing) : IElement
{
    public void UpdateUI()
    {
        if (linearLayoutGroup.Exists())
        {
            linearLayoutGroup.Gap = spacing;
            linearLayoutGroup.Padding = padding;
        }
    }
}

public sealed record ActiveElement(SceneObject target, bool active) : IElement
{
    /// <summary>
    /// Takes the object's own flag; LoadDefaultState makes one such record for the target and each
    /// object below it.
    /// </summary>
    public ActiveElement(SceneObject target) : this(target, target.Active) { }

    public void UpdateUI()
    {
        if (target.Exists()) target.Active = active;
    }
}

public sealed record FlippableElement(Image target, bool flipX, bool flipY) : IElement
{
    public FlippableElement(Image target) : this(target, target.FlipX, target.FlipY) { }

    public void UpdateUI()
    {
        if (target.Exists())
        {
            target.FlipX = flipX;
            target.FlipY = flipY;
        }
    }
}

/// <summary>
/// Lets a look choose a numbered look of another controller. Like DynamicLayoutElement, it isn't
/// captured by LoadDefaultState.
/// </summary>
public sealed record MultiUIStateElement(MultiUIStateController StateController, int stateIndex) : IElement
{
    public void UpdateUI()
    {
        if (StateController.Exists()) StateController.UpdateUIState(stateIndex, false);
    }
}

/// <summary>
/// Applied last in the order of UIStateElements, so its colour stands over one that an earlier
/// element gave the same text.
/// </summary>
public sealed record TextElement(Text textComp, string textDesc, Color color) : IElement
{
    public TextElement(Text text) : this(text, text.Value, text.Color) { }

    public void UpdateUI()
    {
        if (textComp.Exists())
        {
            textComp.Value = textDesc;
            textComp.Color = color;
        }
    }
}
