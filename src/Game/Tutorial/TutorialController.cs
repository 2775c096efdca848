namespace Orvane.Game.Tutorial;

/// <summary>Holds the tutorial's overlay, which stays through all scenes.</summary>
public static class TutorialController
{
    private static readonly PerRun<TutorialBlocker?> blocker = new();

    /// <summary>None until the tutorial first shows something.</summary>
    public static TutorialBlocker? BlockerSceneObject { get => blocker.Value; internal set => blocker.Value = value; }
}
