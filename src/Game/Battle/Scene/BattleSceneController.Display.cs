using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Scene.Hud;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Entities;

namespace Orvane.Game.Battle.Scene;

/// <summary>What the player touches, and what they are asked and told.</summary>
public sealed partial class BattleSceneController
{
    private BattleSceneUIManager? display;

    private bool IsReplay => Frames!.Rules.IsReplay;

    private void OpenDisplay()
    {
        display = Stage.Templates.Create("BattleHud", hudLayer).Get<BattleSceneUIManager>()!;
        display.CrewChosen = Select;
        display.InitializeUI(attackingShipEntity!, defendingShipEntity!);
    }

    /// <summary>A room is the target of a weapon, or where a crew member shall go.</summary>
    private void RoomMouseEvent(SceneObject button, PointerMoment moment, PointerEvent data)
    {
        if (moment != PointerMoment.Click)
        {
            if (moment == PointerMoment.Drag) Drag(data);
            if (moment == PointerMoment.Wheel) Turn(data);
            return;
        }
        if (!allowInput || IsReplay || EntityPicture.Of<RoomBattleEntity>(button) is not { } room || display!.Aim(room) || display.SelectedMember is not { } member) return;
        Frames!.AddCommand(member, room, BattleCommandType.SetTarget, 0, manual: true, updateServer: true);
        Select(member);
    }

    private void CrewMouseEvent(SceneObject crew, PointerMoment moment, PointerEvent data)
    {
        if (moment == PointerMoment.Click && EntityPicture.Of<CharacterBattleEntity>(crew) is { } member && member.shipEntity == display!.uiShipEntity) Select(member);
    }

    /// <summary>A second choice lets go of the member.</summary>
    private void Select(CharacterBattleEntity member)
    {
        if (!allowInput || IsReplay) return;
        CharacterBattleEntity? before = display!.SelectedMember;
        before?.Figure?.ResetCharacterDisplay();
        display.SelectedMember = member == before ? null : member;
        display.SelectedMember?.Figure?.SetBorderState(true);
    }

    private void AskToUseRevive(ShipBattleEntity ship, OvItem item)
    {
        string message = "You are about to be defeated! Do you want to use a {0} to repair your ship to full hp?".Translate();
        AlertController.ShowOptionPanel("CRITICAL DAMAGE".Translate(), message.Replace("{0}", item.ItemDesign?.ItemDesignName), () => Answer(true), () => Answer(false));

        void Answer(bool yes) => InBattle(() => Frames!.ReviveConfirm(yes, ship, item));
    }
}
