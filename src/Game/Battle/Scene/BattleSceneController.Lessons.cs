using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Battle.Scene;

/// <summary>The first battles stand still while something is explained.</summary>
public sealed partial class BattleSceneController
{
    /// <summary>By then the rooms have taken their first commands.</summary>
    private const int FirstHeldFrame = 4;

    private const int LastStepWithoutPower = 17;

    /// <summary>In a shorter while the next explanation may come.</summary>
    private const float Alone = 1.5f;

    private bool owesPower;
    private float sinceExplained;

    private bool IsExplained()
    {
        TutorialManager tutorial = TutorialManager.Instance;
        if (Frames!.currentFrame < FirstHeldFrame)
        {
            owesPower |= TutorialManager.tutorialing && tutorial.CurrentStep <= LastStepWithoutPower;
            return false;
        }
        // What the player has just done is seen at once.
        if (tutorial.HoldsBattle)
        {
            sinceExplained = 0;
            return !(attackingShipEntity!.manualCommands.LastOrDefault()?.Frame >= Frames.currentFrame);
        }
        if (owesPower && (sinceExplained += Stage.Clock.Delta) > Alone) GivePowerBack();
        return false;
    }

    /// <summary>The first battle begins without power. What the player hasn't been asked to give by then, the rooms take when the battle goes on.</summary>
    private void GivePowerBack()
    {
        owesPower = false;
        foreach (RoomBattleEntity room in attackingShipEntity!.battleRooms)
            if (room.AssignedPower == 0) Frames!.AddCommand(room, room, BattleCommandType.SetPower, room.AvailableSystemPower, manual: true, updateServer: true);
    }
}
