using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Battle.Scene;

/// <summary>The first battles stand still while something is explained.</summary>
public sealed partial class BattleSceneController
{
    /// <summary>By then the rooms have taken their first commands.</summary>
    private const int FirstHeldFrame = 4;

    private const TutorialStep LastStepWithoutPower = TutorialStep.PowerUp;

    /// <summary>Seconds without an explanation after which none is expected.</summary>
    private const float Alone = 3;

    /// <summary>The first one waits until the display stands.</summary>
    private const float LongestSilence = 6;

    private bool owesPower;
    private float sinceExplained, untilExplained;

    private bool IsExplained()
    {
        TutorialManager tutorial = TutorialManager.Instance;
        if (Frames!.currentFrame < FirstHeldFrame)
        {
            owesPower |= TutorialManager.tutorialing && tutorial.CurrentStep is <= LastStepWithoutPower or TutorialStep.MidBreak;
            return false;
        }
        // What the player has just done is seen at once.
        bool isToCome = TutorialManager.tutorialing && tutorial.CurrentStep is TutorialStep.FirstBattleStart or TutorialStep.MidBreak
            && (untilExplained += Stage.Clock.Delta) < LongestSilence;
        if (isToCome || tutorial.HoldsBattle)
        {
            sinceExplained = 0;
            return !(attackingShipEntity!.manualCommands.LastOrDefault()?.Frame >= Frames.currentFrame);
        }
        if (owesPower && (sinceExplained += Stage.Clock.Delta) > Alone) GivePowerBack();
        return false;
    }

    /// <summary>The player has learned to move power. What they have left, the other rooms share.</summary>
    private void GivePowerBack()
    {
        owesPower = false;
        foreach (RoomBattleEntity room in attackingShipEntity!.battleRooms)
            if (room.AssignedPower < room.AvailableSystemPower)
                Frames!.AddCommand(room, room, BattleCommandType.SetPower, RoomBattleEntity.SharedPower, manual: true, updateServer: true);
    }
}
