namespace Orvane.Game.Tutorial;

/// <summary>
/// What is said about something on the screen. The words are keys of
/// texts; each follows a tap, and the thing is shown with the last.
/// </summary>
public sealed record Explanation(SceneObject? Object, TutorialType Type, params string[] Words)
{
    /// <summary>Menus use a button again for something else, under its name.</summary>
    private readonly string? name = Object?.Name;

    /// <summary>Where the thing shall be dragged.</summary>
    public SceneObject? Goal { get; init; }

    /// <summary>Names of what leads to the thing, or on from it. The last that can be tapped is shown.</summary>
    public string[] Way { get; init; } = [];

    /// <summary>The thing is still about what is said, and not about another room.</summary>
    public Func<bool> IsPossible { get; init; } = static () => true;

    /// <summary>The thing is shown, but not to be tapped.</summary>
    public bool IsFocus { get; init; }

    /// <summary>The screen around it stays light and open.</summary>
    public bool IsLight { get; init; }

    /// <summary>The ship is to be touched, too: the words stand above it.</summary>
    public bool SparesShip { get; init; }

    /// <summary>A tap beside it ends the step.</summary>
    public bool EndsWithTap { get; init; }

    /// <summary>The drag goes from the goal to the thing; without a goal, down instead of up.</summary>
    public bool IsReversed { get; init; }

    /// <summary>The scene's camera moves to it.</summary>
    public bool Pans { get; init; }

    /// <summary>What the player can touch of it now. Null when there is nothing.</summary>
    internal SceneObject? Find() => !IsPossible() ? null
        : Way.Reverse().Select(Reach.Find).FirstOrDefault(static item => item != null)
            ?? (Object?.Name == name && Object != null && Reach.CanTouch(Object) ? Object : null);
}
