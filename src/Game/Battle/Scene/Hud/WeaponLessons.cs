using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Battle.Scene.Hud;

/// <summary>What new captains are shown on the controls of their laser and their engine.</summary>
internal static class WeaponLessons
{
    public static void Mark(WeaponUI control, RoomBattleEntity room)
    {
        if (!TutorialManager.tutorialing) return;
        SceneObject power = control.powerControlIconFrame.Object;
        // It may have shown another room before.
        AddLesson(control.aimButton.Object);
        AddLesson(power);
        if (room.RoomDesign.RoomType == RoomType.Laser)
        {
            TutorialObject aim = AddLesson(control.aimButton.Object, TutorialStep.Aim);
            aim.des1 = ["DRAG the aim icon to the satellite reactor to target it."];
            List<RoomEntity> targets = room.ShipBattleEntity!.enemyShipEntity!.roomEntities;
            if ((targets.Find(static target => target.RoomDesign?.RoomType == RoomType.Reactor) ?? targets[0]).Object is { } reactor)
                aim.references = [reactor];
            TutorialObject more = AddLesson(power, TutorialStep.PowerUp, TutorialStep.AdvanceBattleIncreaseLaserPower);
            more.des1 = ["DRAG UP on the lazer control to power up weapons."];
            more.des2 = ["DRAG UP on the lazer control to allocate additional power."];
        }
        else if (room.RoomDesign.RoomType == RoomType.Engine)
        {
            TutorialObject less = AddLesson(power, TutorialStep.AdvanceBattleReduceEngine);
            less.des1 = ["The engine isn't doing much. You can power it down and free energy by DRAGGING DOWN."];
            less.reverseDrag = true;
        }
    }

    /// <summary>The lesson shows how to take power from the room. As in the others, a click does what a drag would.</summary>
    public static bool IsToGiveLess(RoomBattleEntity room) => TutorialManager.tutorialing
        && TutorialManager.Instance.CurrentStep == TutorialStep.AdvanceBattleReduceEngine && room.RoomDesign.RoomType == RoomType.Engine;

    private static TutorialObject AddLesson(SceneObject item, params TutorialStep[] steps)
    {
        TutorialObject lesson = item.GetOrAdd<TutorialObject>();
        lesson.tutorialSteps = [.. steps];
        lesson.types = [.. steps.Select(static _ => TutorialType.Drag)];
        lesson.reverseDrag = false;
        return lesson;
    }
}
