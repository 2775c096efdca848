namespace Orvane.Game.Tutorial;

/// <summary>Holds the tutorial's overlay, which stays through all scenes.</summary>
public static class TutorialController
{
    private static readonly PerRun<TutorialBlocker?> blocker = new();

    /// <summary>Null until the tutorial first shows something.</summary>
    public static TutorialBlocker? BlockerSceneObject => blocker.Value.Exists() ? blocker.Value : null;

    public static bool IsSetup => BlockerSceneObject != null;

    /// <summary>Once in each game.</summary>
    public static void SetupTutorialCanvas()
    {
        Stage stage = GameRun.Current.Stage;
        if (!IsSetup) blocker.Value = stage.Templates.Create("TutorialCanvas", stage.Scenes.Lasting).GetBelow<TutorialBlocker>();
    }
}
