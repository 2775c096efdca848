using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Ship.Rooms.Weapons;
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

    /// <summary>
    /// The player has learned to move power, and so all of it is theirs to move. When the battle goes on, each room keeps what it
    /// has, and the rest is shared out.
    /// </summary>
    private void GivePowerBack()
    {
        owesPower = false;
        int left = attackingShipEntity!.TotalPowerAvailable;
        // There isn't enough for all, and who can't shoot can't win.
        foreach (RoomBattleEntity room in attackingShipEntity.battleRooms.OrderByDescending(static room => room is WeaponRoomEntity))
        {
            int share = Math.Max(0, Math.Min(left, room.AvailableSystemPower - room.AssignedPower));
            left -= share;
            if (room.AssignedPower + share > 0)
                Frames!.AddCommand(room, room, BattleCommandType.SetPower, room.AssignedPower + share, manual: true, updateServer: true);
        }
    }
}
