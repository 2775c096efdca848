using Orvane.Game.Tutorial;

namespace Orvane.Game.Battle.Scene;

/// <summary>The first battles stand still while something is explained.</summary>
public sealed partial class BattleSceneController
{
    /// <summary>By then the rooms have taken their first commands.</summary>
    private const int FirstHeldFrame = 4;

    /// <summary>The first one waits until the display stands.</summary>
    private const float LongestSilence = 6;

    private float untilExplained;

    private bool IsExplained()
    {
        TutorialManager tutorial = TutorialManager.Instance;
        if (Frames!.currentFrame < FirstHeldFrame) return false;
        // What the player has just done is seen at once.
        bool isToCome = TutorialManager.tutorialing && tutorial.CurrentStep is TutorialStep.FirstBattleStart or TutorialStep.MidBreak
            && (untilExplained += Stage.Clock.Delta) < LongestSilence;
        return (isToCome || tutorial.HoldsBattle) && !(attackingShipEntity!.manualCommands.LastOrDefault()?.Frame >= Frames.currentFrame);
    }
}
