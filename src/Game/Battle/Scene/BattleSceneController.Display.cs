using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Scene.Hud;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Entities;

namespace Orvane.Game.Battle.Scene;

/// <summary>What the player touches, and what they are asked and told.</summary>
public sealed partial class BattleSceneController
{
    private const float ReviveUnheardSeconds = 1;

    private BattleSceneUIManager? uiManager;

    private bool IsReplay => Frames!.Rules.IsReplay;

    private void OpenDisplay()
    {
        uiManager = Stage.Templates.Create("BattleHud", hudLayer).Get<BattleSceneUIManager>()!;
        uiManager.aimRange.source = mouseTrackerNew;
        uiManager.InitializeUI(attackingShipEntity!, defendingShipEntity!);
    }

    /// <summary>A closed hull is a part of the view that is moved; a press on it leads to its rooms.</summary>
    private void HullMouseEvent(ShipBattleEntity ship, PointerMoment moment, PointerEvent data)
    {
        if (moment != PointerMoment.Click) PointAtNothing(moment, data);
        else if (MayMoveView && data.Button == PointerButton.Left) LookAt(ship, FocusSeconds);
    }

    private void RoomMouseEvent(SceneObject button, PointerMoment moment, PointerEvent data)
    {
        if (moment != PointerMoment.Click) PointAtNothing(moment, data);
        else if (allowInput && My.Place.Battles.Commands && data.Button == PointerButton.Left
            && EntityPicture.Of<RoomBattleEntity>(button) is { } room)
            uiManager!.RoomMouseEvent(room);
    }

    private void CrewMouseEvent(SceneObject crew, PointerMoment moment, PointerEvent data)
    {
        if (EntityPicture.Of<CharacterBattleEntity>(crew) is not { } member) return;
        // Whoever takes no commands is a part of the view that is dragged.
        bool isView = moment == PointerMoment.Wheel
            || (moment is PointerMoment.DragStart or PointerMoment.Drag or PointerMoment.DragEnd
                && uiManager?.TakesCommands(member) != true);
        if (isView) PointAtNothing(moment, data);
        else if (allowInput && data.Button == PointerButton.Left) uiManager!.CrewMouseEvent(member, data);
    }

    private void AskToUseRevive(ShipBattleEntity ship, OvItem item)
    {
        string message = "You are about to be defeated! Do you want to use a {0} to repair your ship to full hp?".Translate();
        AlertController.ShowOptionPanel("CRITICAL DAMAGE".Translate(), message.Replace("{0}", item.ItemDesign?.ItemDesignName),
            () => Answer(true), () => Answer(false), sprite: item.ItemDesign?.ImageSprite);
        // It comes in the middle of a fight, and may lie where another question has just been.
        Stage.IgnoreInput(ReviveUnheardSeconds);

        void Answer(bool yes) => InBattle(() => Frames!.ReviveConfirm(yes, ship, item));
    }
}
