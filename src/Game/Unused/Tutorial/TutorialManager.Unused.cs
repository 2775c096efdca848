namespace Orvane.Game.Tutorial;

public sealed partial class TutorialManager
{
    /// <summary>Keys would lead away from what the tutorial shows.</summary>
    public bool ShortcutsDisabled => CurrentStep is > TutorialStep.MidBreak and < TutorialStep.ExpGoodLuck
        || !tutorialSkipped && GameController.CurrentScene != GameSceneName.IntroScene && CurrentStep < TutorialStep.MidBreak;
}
