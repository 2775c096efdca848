using System.Numerics;

namespace Orvane.Runtime;

/// <param name="Title">What the control says in place of the label once this is chosen.</param>
public readonly record struct DropdownOption(string Label, Sprite? Picture = null, string? Title = null);

/// <summary>
/// Shows one of several options; a click opens a list with all of them. The first text below the object shows the option,
/// as in the rows of the list. An "arrow" below it stands on its head while the list is open.
/// </summary>
public sealed class Dropdown : Control, IKeyListener
{
    private string[]? keys;
    private int value;
    private SceneObject? list;

    /// <summary>A template that holds a scroll list, whose rows hold a toggle.</summary>
    public Template? List { get; set; }

    public List<DropdownOption> Options { get; } = [];

    /// <summary>The options for templates: their texts' keys.</summary>
    public string[] Keys
    {
        get => keys ?? [];
        set
        {
            keys = value;
            Options.Clear();
            foreach (string key in value) Options.Add(new(Stage.Translate(key)));
        }
    }

    /// <summary>The key of what is chosen here. It stands in the place of the first option, which leaves everything open.</summary>
    public string? Caption { get; set; }

    /// <summary>The number of the chosen option, counted from 0.</summary>
    public int Value
    {
        get => Math.Clamp(value, 0, Math.Max(0, Options.Count - 1));
        set
        {
            int before = Value;
            this.value = value;
            if (Value != before && IsBuilt) Changed?.Invoke(Value);
        }
    }

    /// <summary>What is chosen stands in the list, but can't be pressed.</summary>
    public bool IsChosenFixed { get; set; }

    public Action<int>? Changed { get; set; }

    /// <summary>Hears of each choice from the list, also of the one that was made before.</summary>
    public Action<int>? Chosen { get; set; }

    public bool IsOpen => list.Exists();

    public void Show()
    {
        if (IsOpen || Options.Count == 0 || Stage.FindView(Object) is not Canvas canvas) return;
        if (List == null) throw new InvalidOperationException($"'{Object}' has no template for its list.");
        list = List.Create(canvas.Object);
        ScrollList rows = list.GetBelow<ScrollList>()
            ?? throw new InvalidOperationException($"The template '{List.Name}' has no scroll list.");
        PlaceList(canvas, list.Box, list.Box.Size.Y - rows.Box.Size.Y + Options.Count * (rows.RowHeight + rows.Gap.Y) - rows.Gap.Y);
        rows.Show(Options.Count, FillRow);
        rows.JumpTo(Value);
        TurnArrow();
    }

    public void Hide()
    {
        if (list.Exists()) list.Destroy();
        list = null;
        TurnArrow();
    }

    bool IKeyListener.OnKey(Key key)
    {
        if (!IsOpen || key != Key.Escape) return false;
        Hide();
        return true;
    }

    protected internal override void OnEnable()
    {
        // The language may have changed since.
        if (keys != null) Keys = keys;
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        Hide();
    }

    /// <summary>A press beside the list closes it, and counts there, too.</summary>
    protected internal override void Update()
    {
        if (list.Exists() && Stage.Pointer.WasPressed() && !Stage.Pointer.Holds(list) && !Stage.Pointer.Holds(Object)) Hide();
    }

    protected override void Use(PointerEvent e)
    {
        if (e.Moment != PointerMoment.Click) return;
        if (IsOpen) Hide();
        else Show();
        Stage.Used?.Invoke();
    }

    protected override void DrawControl(in Brush brush, Sprite? sprite)
    {
        DrawPart(brush, sprite, Box.Rect, PlainLook.Ground);
        if (Options.Count == 0) return;
        DropdownOption chosen = Options[Value];
        ShowOption(Object, Value == 0 && Caption != null ? new(Stage.Translate(Caption))
            : chosen with { Label = chosen.Title ?? chosen.Label });
    }

    private void FillRow(SceneObject row, int index)
    {
        ShowOption(row, Options[index]);
        Toggle toggle = row.GetBelow<Toggle>()!;
        toggle.Interactable = !IsChosenFixed || index != Value;
        toggle.Changed = null;
        toggle.IsOn = index == Value;
        toggle.Changed = _ => Choose(index);
    }

    private void Choose(int index)
    {
        Hide();
        Value = index;
        Chosen?.Invoke(index);
    }

    private void TurnArrow() => Object.Find("arrow")?.Box.Scale = new(1, IsOpen ? -1 : 1);

    private static void ShowOption(SceneObject item, DropdownOption option)
    {
        if (item.GetBelow<Text>() is { } text && text.Value != option.Label) text.Value = option.Label;
        if (item.Find("icon")?.Get<Image>() is not { } icon) return;
        icon.Sprite = option.Picture;
        icon.Enabled = option.Picture != null;
    }

    /// <summary>Puts the list below the control, or above it when there is more room; no higher than the template and its rows.</summary>
    private void PlaceList(Canvas canvas, Box box, float needed)
    {
        Rect own = Box.Rect.Around(Box.ToRoot);
        Rect screen = canvas.Box.Rect;
        float below = own.Y - screen.Y;
        float above = screen.Top - own.Top;
        bool hangs = below >= Math.Min(needed, box.Size.Y) || below >= above;
        Vector2 size = new(Math.Max(own.Width, box.Size.X), Math.Min(Math.Min(needed, box.Size.Y), hangs ? below : above));
        box.Pin(new(0.5f, hangs ? 1 : 0));
        box.AnchorMin = new(0.5f);
        box.AnchorMax = new(0.5f);
        box.Size = size;
        box.Position = new(own.X + own.Width / 2, hangs ? own.Y : own.Top);
    }
}
