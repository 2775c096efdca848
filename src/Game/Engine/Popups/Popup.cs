namespace Orvane.Game.Engine.Popups;

/// <summary>One kind of popup: made from its template at its first show, then hidden and shown again.</summary>
internal sealed class Popup(string template)
{
    private readonly PerRun<SceneObject?> item = new();
    private readonly PerRun<bool> dimsScreen = new();

    private readonly PerRun<Queue<(string Message, Action Show)>> waiting = new(static () => []);

    public SceneObject? Item => item.Value;

    /// <summary>What it shows next, when the player has read this.</summary>
    public Queue<(string Message, Action Show)> Waiting => waiting.Value;

    /// <summary>Covers the screen, or answers to the player's keys.</summary>
    public bool IsInFront => IsOpen && (DimsScreen || IsEnforced || Leave != null);

    /// <summary>What lies beneath it turns gray and takes no touches.</summary>
    public bool DimsScreen { get => dimsScreen.Value; private set => dimsScreen.Value = value; }

    /// <summary>Only its caller can end it, so the player's keys do nothing.</summary>
    public bool IsEnforced { get; init; }

    /// <summary>How the player leaves it with a key; the keys pass by a popup that says nothing here.</summary>
    public Action? Leave { get; init; }

    /// <summary>What a key does to a popup that screens don't ask about.</summary>
    public Action? LeaveUnasked { get; init; }

    /// <summary>It is about the player's ship, which is gone when the game loads again.</summary>
    public bool IsAboutShip { get; init; }

    /// <summary>Others switch themselves on when they hear what to show.</summary>
    public bool AppearsAtOnce { get; init; }

    /// <summary>The part that is seen, where that is not the whole object.</summary>
    public Func<SceneObject, SceneObject> Seen { get; init; } = static item => item;

    public bool IsOpen => Item.Exists() && Seen(Item).IsShown;

    /// <summary>The popup, ready to hear what to show. A new one lies above all others.</summary>
    public SceneObject On(SceneObject canvas, bool dimsScreen)
    {
        if (!Item.Exists())
        {
            item.Value = canvas.Stage.Templates.Create(template, canvas);
            Item!.Active = false;
        }
        if (AppearsAtOnce) Item.Active = true;
        DimsScreen = dimsScreen;
        return Item;
    }

    public void Hide()
    {
        if (Item.Exists()) Seen(Item).Active = false;
    }
}
