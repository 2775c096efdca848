/*
 * Shows damage, gains and replies as text over whoever they concern, if that entity is seen.
 * Damage to a ship gives no number but goes to Warn, which may raise the alarm.
 */
using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Service;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew.Figures;

namespace Orvane.Game.Battle.Scene.Effects;

/// <summary>Numbers and words that jump up and fade.</summary>
public sealed partial class SceneBattleView
{
    public override void Damaged(GameEntity entity, double damage)
    {
        // What a hull loses is what its rooms have shown.
        if (entity is ShipBattleEntity ship) Warn(ship);
        else if (IsSeen(entity))
        {
            effects.ShowDamageText(PlaceOf(entity), damage);
            // Zero or negative damage still shows its number but draws no blood.
            if (damage > 0 && entity is CharacterBattleEntity member) member.Figure?.Bleed();
        }
    }

    public override void Say(CharacterBattleEntity member, CrewReply reply)
    {
        // Silence is handled before the check for sight, so an open dialog closes even on a member
        // who is no longer seen.
        if (reply == CrewReply.Silence) member.Figure?.HideDialogPanel();
        else if (IsSeen(member))
            member.Figure?.ShowDialogWithMessage(reply switch
            {
                CrewReply.RoomIsFull => CrewFigure.ROOM_IS_FULL,
                CrewReply.NoPath => CrewFigure.NO_PATH,
                CrewReply.TornOpen => CrewFigure.TORN_OPEN,
                _ => CrewFigure.GetValidCommandResponse(),
            });
    }

    public override void Blocked(CharacterBattleEntity member) => Show(member, "Blocked".Translate() + "!");

    public override void Gained(GameEntity entity, EnhancementType what, double amount)
    {
        // The name follows the number without a space: 2.5 of armour reads as +2.5 and the
        // translated word for defense.
        string name = what == EnhancementType.ApplyArmorSkill ? "Defense".Translate() : what.ToShortString();
        Show(entity, $"<color=lime>+{amount.Written("0.#")}{name}</color>");
    }

    /// <summary>Each hit on a hull that hardly holds any more sets off the alarm of its captain.</summary>
    private static void Warn(ShipBattleEntity ship)
    {
        // Needs no check for sight: the alarm concerns the player's own ship, wherever the view
        // is.
        if (ship.IsFailing && ship.IsOwn && !Configuration.Instance.BattleAlarmDisabled)
            AlertController.ShowTemporaryAlarm();
    }

    private void Show(GameEntity entity, string text)
    {
        if (IsSeen(entity)) effects.ShowFloatingText(PlaceOf(entity), text);
    }
}
