namespace Orvane.Game.Tutorial;

/// <summary>A step that is about something on the display or in a menu.</summary>
/// <param name="Place">The name of what must be there before the step can begin.</param>
internal sealed record Lesson(TutorialStep Step, string Place, TutorialType Type, params string[] Words)
{
    /// <summary>The places from <see cref="Place"/> to where the step ends, when it takes several taps.</summary>
    public string[] Way { get; init; } = [];

    public bool IsFocus { get; init; }

    /// <summary>The surroundings are worth seeing, and can be touched.</summary>
    public bool IsLight { get; init; }

    /// <summary>The ship is to be touched, too: the words stand above it.</summary>
    public bool SparesShip { get; init; }

    /// <summary>The step can be done now.</summary>
    public Func<bool> IsPossible { get; init; } = static () => true;

    /// <summary>The player has something to do on the ship first. Whoever stands around instead is led on, but can still do it.</summary>
    public Func<bool> GivesTime { get; init; } = static () => false;
}
