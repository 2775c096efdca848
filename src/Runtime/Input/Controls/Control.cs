namespace Orvane.Runtime;

public enum ControlState { Normal, Hover, Pressed, Selected, Disabled }

/// <summary>
/// An image that the player can use. Each state can have a sprite and a tint of its own; without a sprite for it the
/// normal one is tinted.
/// </summary>
public abstract class Control : Image, IPointerListener, ISelectable
{
    private readonly Sprite?[] sprites = new Sprite?[5];
    private readonly Color[] tints = [Color.White, Color.White, new(0.75f, 0.75f, 0.75f), Color.White, new(0.5f, 0.5f, 0.5f)];
    private ControlState? shown;
    private bool isDown, hasLeft, isDimmed;

    public bool Interactable { get; set; } = true;

    /// <summary>The place beside something, not a thing to press: whoever moves the pointer across it hasn't clicked.</summary>
    public bool IsArea { get; set; }

    public Sprite? HoverSprite { get => sprites[1]; set => sprites[1] = value; }
    public Sprite? PressedSprite { get => sprites[2]; set => sprites[2] = value; }
    public Sprite? SelectedSprite { get => sprites[3]; set => sprites[3] = value; }
    public Sprite? DisabledSprite { get => sprites[4]; set => sprites[4] = value; }

    public Color DisabledTint { get => tints[4]; set => tints[4] = value; }

    /// <summary>The pointer came onto the control, or left it.</summary>
    public Action<bool>? Hovered { get; set; }

    public ControlState State
    {
        get
        {
            if (!IsUsable) return ControlState.Disabled;
            if (isDown && !hasLeft) return ControlState.Pressed;
            // A field that is written in stays marked under the pointer.
            if (IsHovered && !(IsSelected && SelectedSprite != null)) return ControlState.Hover;
            return IsSelected ? ControlState.Selected : ControlState.Normal;
        }
    }

    /// <summary>Interactable itself and below interactable objects only.</summary>
    public bool IsUsable
    {
        get
        {
            for (SceneObject? item = Object; item != null; item = item.Parent)
                if (!item.Interactable) return false;
            return Interactable;
        }
    }

    public bool IsSelected => Stage.Selection.Item == Object;
    protected bool IsHovered { get; private set; }

    /// <summary>While a template is being built, its values are set without telling anyone.</summary>
    protected bool IsBuilt => Object.Parent != null;

    public void Select() => Stage.Selection.Select(Object);

    public virtual void OnSelect(bool isSelected) { }

    public void OnPointer(PointerEvent e)
    {
        if (e.Moment is PointerMoment.Enter or PointerMoment.Exit)
        {
            IsHovered = e.Moment == PointerMoment.Enter;
            hasLeft = !IsHovered;
            Hovered?.Invoke(IsHovered);
        }
        if (e.Button != PointerButton.Left) return;
        if (e.Moment is PointerMoment.Down or PointerMoment.Up)
        {
            isDown = e.Moment == PointerMoment.Down;
            hasLeft = false;
        }
        // Presses on a disabled control do not reach what lies behind it.
        if (e.Moment is PointerMoment.Down or PointerMoment.Up or PointerMoment.Click) e.IsHandled = true;
        if (IsUsable) Use(e);
    }

    /// <summary>What the player does with the control. The state is taken care of.</summary>
    protected abstract void Use(PointerEvent e);

    /// <summary>Words and signs on a control fade with it. Those that have a tint of their own keep it.</summary>
    protected virtual void TintContent(bool isDisabled)
    {
        (Color before, Color after) = isDisabled ? (Color.White, DisabledTint) : (DisabledTint, Color.White);
        foreach (SceneObject content in Object.Children)
            if (content.Tint == before) content.Tint = after;
    }

    /// <summary>Another state is about to be seen; at once when the control has just appeared.</summary>
    protected virtual void ShowState(ControlState state, bool atOnce) { }

    protected internal override void OnDisable()
    {
        bool wasHovered = IsHovered;
        IsHovered = isDown = false;
        shown = null;
        if (wasHovered) Hovered?.Invoke(false);
    }

    protected internal override void Draw(in Brush brush)
    {
        ControlState state = State;
        if (state != shown) EnterState(state);
        Sprite? own = sprites[(int)state];
        DrawControl(own != null ? brush : brush with { Tint = brush.Tint * tints[(int)state] }, own ?? Sprite);
    }

    private void EnterState(ControlState state)
    {
        ShowState(state, shown == null);
        // It may have been hidden while it was disabled.
        bool isDisabled = state == ControlState.Disabled;
        if (isDisabled != isDimmed) TintContent(isDisabled);
        isDimmed = isDisabled;
        shown = state;
    }

    protected virtual void DrawControl(in Brush brush, Sprite? sprite) => Draw(brush, sprite, Box.Rect);

    /// <summary>A part of the control; a plain area until it gets a picture.</summary>
    private protected void DrawPart(in Brush brush, Sprite? sprite, Rect area, Color plain) =>
        Draw(sprite != null ? brush : brush with { Tint = brush.Tint * plain }, sprite, area);
}
