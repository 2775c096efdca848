using System.Text;
using Keys = Orvane.Runtime.Key;

namespace Orvane.Runtime;

/// <summary>What a text field takes.</summary>
public enum TextContent { Text, Whole, Password }

/// <summary>A field that the player writes in while it is selected.</summary>
public sealed class TextField : Control, IKeyListener
{
    private const double BlinkSeconds = 0.5;
    private static readonly Color marked = Color.Parse("#2059a0"), textColor = Color.Parse("#f2f8f3"), hintColor = Color.Parse("#8b9fb3");

    private readonly TextEdit edit = new();
    private TextPane? pane;
    private string hint = "", key = "", reported = "", covered = "";

    private bool isWriting;
    private double caretMoved;
    private long selectedIn;

    /// <summary>Called after each change, by the player or by code.</summary>
    public Action<string>? Changed { get; set; }

    /// <summary>When the player is done: with Enter or Escape, or by turning to something else.</summary>
    public Action<string>? Ended { get; set; }

    public TextContent Content { get; set; }
    public bool MultiLine { get; set; }

    /// <summary>How many letters there can be; 0 for no limit.</summary>
    public int MaxLength { get => edit.MaxLength; set => edit.MaxLength = value; }

    public float Font { get; set; } = 12;
    public Insets Padding { get; set; } = new(4, 2, 4, 2);

    public string Value
    {
        get => edit.Letters;
        set
        {
            edit.Set(value);
            Report();
        }
    }

    /// <summary>Stands in the field while it is empty.</summary>
    public string Hint
    {
        get => hint;
        set
        {
            hint = value;
            key = "";
        }
    }

    /// <summary>The hint in the player's language.</summary>
    public string Key
    {
        get => key;
        set
        {
            Hint = Stage.Translate(value);
            key = value;
        }
    }

    /// <summary>While the player writes here: where the next letters come, or the composed ones stand, in screen pixels.</summary>
    public Rect? WritingPlace =>
        isWriting && IsUsable ? Pane.Around(edit.Start, edit.Start + Composed.Length).Around(Box.ToScreen) : null;

    /// <summary>What an input method composes here, in place of what is selected.</summary>
    private string Composed => isWriting && IsUsable ? Stage.Keyboard.Composed : "";

    /// <summary>Among the letters that are seen.</summary>
    private int Caret => Composed.Length > 0 ? edit.Start + Composed.Length : edit.Caret;

    public override void OnSelect(bool isSelected)
    {
        bool wrote = isWriting;
        // It reads as if it were written, and in some languages each word is composed.
        if (!isSelected && Composed.Length > 0) Write(Composed);
        isWriting = isSelected && IsUsable;
        selectedIn = Stage.Clock.Frame;
        if (isSelected) edit.SelectAll();
        if (isSelected || !wrote) return;
        Stage.Keyboard.LeaveComposed();
        Report();
        Ended?.Invoke(Value);
    }

    /// <summary>Letters are for the field alone, and so is Escape; Enter and Tab mean something to the panel around it too.</summary>
    bool IKeyListener.OnKey(Key struck) => IsSelected && struck is not (Keys.Enter or Keys.PadEnter or Keys.Tab);

    protected internal override void OnEnable()
    {
        // The language may have changed since.
        if (key.Length > 0) Key = key;
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        Stage.Selection.Release(Object);
    }

    protected internal override void Update()
    {
        // The Tab that led here is not for this field.
        if (!isWriting || !IsUsable || selectedIn == Stage.Clock.Frame) return;
        Keyboard keys = Stage.Keyboard;
        int caret = edit.Caret;
        int start = edit.Start;
        if (keys.Typed is { Length: > 0 } typed) Write(typed);
        TextKeys.Apply(keys, edit, Pane);
        if (keys.IsControlDown) UseClipboard(keys);
        if ((caret, start) != (edit.Caret, edit.Start)) caretMoved = Stage.Clock.RealNow;
        ReadEndKeys(keys);
    }

    protected override void Use(PointerEvent e)
    {
        switch (e.Moment)
        {
            case PointerMoment.Down or PointerMoment.Drag or PointerMoment.Click when Composed.Length > 0: break;
            case PointerMoment.Down: edit.MoveTo(Pane.IndexAt(Box.FromScreen(e.Pixel)), Stage.Keyboard.IsShiftDown); break;
            case PointerMoment.Drag: edit.MoveTo(Pane.IndexAt(Box.FromScreen(e.Pixel)), selects: true); break;
            case PointerMoment.Click when e.Clicks == 2: edit.SelectWord(edit.Caret); break;
            case PointerMoment.DragStart or PointerMoment.DragEnd: break;
            default: return;
        }
        caretMoved = Stage.Clock.RealNow;
        e.IsHandled = true;
    }

    protected override void DrawControl(in Brush brush, Sprite? sprite)
    {
        DrawPart(brush, sprite, Box.Rect, PlainLook.Ground);
        TextPane text = Pane;
        if (Composed.Length > 0) text.DrawMark(brush, this, edit.Start, Caret, hintColor, isLine: true);
        else if (IsSelected && edit.Start < edit.End) text.DrawMark(brush, this, edit.Start, edit.End, marked);
        text.DrawLetters(brush, this, Value.Length + Composed.Length == 0 ? hintColor : textColor);
        bool blinks = (Stage.Clock.RealNow - caretMoved) % (2 * BlinkSeconds) < BlinkSeconds;
        if (IsSelected && IsUsable && blinks) text.DrawMark(brush, this, Caret, Caret, textColor);
    }

    /// <summary>The letters as they are seen now.</summary>
    private TextPane Pane
    {
        get
        {
            pane ??= new(Stage.Platform.TextMeter);
            string letters = Value;
            if (Composed.Length > 0) letters = string.Concat(Value.AsSpan(0, edit.Start), Composed, Value.AsSpan(edit.End));
            if (Content == TextContent.Password && covered.Length != letters.Length) covered = new('*', letters.Length);
            letters = letters.Length == 0 ? hint : Content == TextContent.Password ? covered : letters;
            pane.Set(letters, Font, MultiLine, Box.Rect, Padding, Caret);
            return pane;
        }
    }

    private void ReadEndKeys(Keyboard keys)
    {
        bool enters = keys.WasPressed(Keys.Enter) || keys.WasPressed(Keys.PadEnter);
        bool givesUp = keys.WasPressed(Keys.Escape);
        if (enters && MultiLine) Write("\n");
        Report();
        // Whoever is around the field has heard it already.
        if (givesUp) keys.UsePresses();
        if (givesUp || enters && !MultiLine) Stage.Selection.Select(null);
        else if (keys.WasPressed(Keys.Tab)) TabOrder.Next(this, keys.IsShiftDown ? -1 : 1).Select();
    }

    private void UseClipboard(Keyboard keys)
    {
        IDevice device = Stage.Platform.Device;
        bool cuts = keys.WasPressed(Keys.X);
        if ((cuts || keys.WasPressed(Keys.C)) && edit.Start < edit.End && Content != TextContent.Password)
        {
            device.Clipboard = edit.Selected;
            if (cuts) edit.Write("");
        }
        if (!keys.WasStruck(Keys.V)) return;
        string pasted = device.Clipboard.ReplaceLineEndings("\n");
        // A copied cell or line brings its end along, which would be a blank that nobody sees in a password.
        if (!MultiLine) pasted = pasted.Trim('\n', '\t').Replace('\n', ' ');
        Write(string.Concat(pasted.Replace('\t', ' ').Where(letter => letter == '\n' || !char.IsControl(letter))));
    }

    /// <summary>Takes over what the field's content allows.</summary>
    private void Write(string text)
    {
        if (Content == TextContent.Whole)
        {
            foreach (char letter in text)
                if (IsPartOfNumber(letter)) edit.Write(letter.ToString());
            return;
        }
        if (Content == TextContent.Text) text = string.Concat(text.EnumerateRunes().Where(CanBeRead));
        // Of a copied picture or an emoji nothing is left, and that doesn't take the place of what is selected.
        if (text.Length > 0) edit.Write(text);
    }

    private bool CanBeRead(Rune letter) => letter.Value == '\n' || Stage.Platform.TextMeter.Has(letter);

    private bool IsPartOfNumber(char letter) => letter switch
    {
        '-' => edit.Start == 0 && !Value.AsSpan(edit.End).StartsWith("-"),
        _ => char.IsAsciiDigit(letter),
    };

    private void Report()
    {
        if (reported == Value) return;
        reported = Value;
        if (IsBuilt) Changed?.Invoke(Value);
    }
}
