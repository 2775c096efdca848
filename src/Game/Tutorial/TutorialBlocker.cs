namespace Orvane.Game.Tutorial;

/// <summary>Darkens all but the thing that the tutorial speaks of.</summary>
public sealed class TutorialBlocker : Component
{
    private static readonly PerRun<bool> areUp = new();

    /// <summary>The dark panels are in use.</summary>
    public static bool blockersAreUp { get => areUp.Value; set => areUp.Value = value; }

    /// <summary>The player is back in the game.</summary>
    public void AppResumed() => Pending.Note();
}
