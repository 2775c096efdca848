using Orvane.Game.Tutorial;

namespace Orvane.Game.Battle.Scene;

/// <summary>The first battles stand still while something is explained.</summary>
public sealed partial class BattleSceneController
{
    /// <summary>The first frame that can be held: by then the rooms have taken their first commands.</summary>
    private const int FirstHeldFrame = 4;

    /// <summary>
    /// How many seconds the battle waits at most for a lesson that is to come. The first one comes when the display stands.
    /// </summary>
    private const float LongestSilence = 6;

    private float untilExplained;

    private bool IsExplained()
    {
        TutorialManager tutorial = TutorialManager.Instance;
        if (Frames!.currentFrame < FirstHeldFrame) return false;
        bool isToCome = TutorialManager.tutorialing && tutorial.CurrentStep is TutorialStep.FirstBattleStart or TutorialStep.MidBreak
            && (untilExplained += Stage.Clock.Delta) < LongestSilence;
        // The frame of a command that the player has just given is fought, so that they see what it does.
        return (isToCome || tutorial.HoldsBattle) && !(attackingShipEntity!.manualCommands.LastOrDefault()?.Frame >= Frames.currentFrame);
    }

    /// <summary>What a battle was to teach that the player hasn't won is taught anew in the next one.</summary>
    private void EndLessons(OutcomeType decided)
    {
        TutorialManager tutorial = TutorialManager.Instance;
        if (decided == OutcomeType.AttackerWon) tutorial.FightWon();
        if (Battle!.ChallengeDesign != null || decided is not (OutcomeType.DefenderWon or OutcomeType.Draw)) return;
        if (decided == OutcomeType.Draw)
        {
            tutorial.DropTutorialStep(TutorialStep.FirstBattleStart);
            tutorial.DropTutorialStep(TutorialStep.MidBreak);
        }
        tutorial.DropTutorialStep(TutorialStep.AdvancedBattleIntro);
        tutorial.FadeOutTutorial();
    }
}
