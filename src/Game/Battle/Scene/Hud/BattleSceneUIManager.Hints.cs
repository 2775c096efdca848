using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Entities;

namespace Orvane.Game.Battle.Scene.Hud;

/// <summary>One line over the controls: what the player does next, or why what they did was in vain.</summary>
public sealed partial class BattleSceneUIManager
{
    private const float LeastReasonSeconds = 2.5f, LettersASecond = 15;
    private const string IsFull = "This room has all the power that it can use.",
        IsUnpowered = "It can't fire without power.";

    public Text aimHint = null!;
    public SceneObject aimHintPlate = null!;

    /// <summary>Gives whoever is chosen back to their own orders.</summary>
    public Button ownOrdersButton = null!;

    private string? reason;
    private double reasonEnd;

    /// <summary>Tells the reason anew. The fight goes on while it is read, and somebody may have repaired the room.</summary>
    private Func<string?> why = static () => null;

    private string? Hint => reason != null && Stage.Clock.RealNow < reasonEnd && why() == reason ? reason
        : Aiming is { } weapon && !(isChosenForPower && weapon.TargetRoom != null) ? "Choose a room of the enemy"
        : SelectedMember != null ? "Choose a room to go to"
        : !MayCommand && !IsReplay && Frames.battleRunning ? "Your ship fights by its orders alone"
        : Unpowered != null ? "{0}: repaired, but without power. CLICK on its +" : null;

    /// <summary>Once the player has moved power, orders about it rest, and not every room takes some back by itself.</summary>
    private RoomBattleEntity? Unpowered
    {
        get
        {
            if (!MayCommand || !Frames.battleRunning || !uiShipEntity.IsManualPower) return null;
            foreach (RoomBattleEntity room in uiShipEntity.battleRooms)
                if (room is { AssignedPower: 0, OrderedPower: > 0, IsManualPower: false, IsRecovering: false, Room.TotalDamage: > 0 }
                    && CanTakePower(room))
                    return room;
            return null;
        }
    }

    /// <summary>The chosen weapon or member, while they do what the player has told them.</summary>
    private GameEntity? Commanded =>
        ((GameEntity?)Aiming ?? SelectedMember) is { IsManualTargeting: true } chosen && Frames.battleRunning ? chosen : null;

    private void ShowHints()
    {
        Follow(() => (Text: Hint, Unpowered?.RoomDesign.RoomNameWithoutLevel), hint =>
        {
            aimHintPlate.Active = hint.Text != null;
            aimHint.Value = hint.Text?.Translate(hint.RoomNameWithoutLevel) ?? "";
        });
        Follow(() => Commanded != null, isCommanded => ownOrdersButton.Object.Active = isCommanded);
    }

    private void FollowOwnOrders()
    {
        if (Commanded is not { } chosen) return;
        LetGo();
        if (chosen is RoomBattleEntity weapon)
        {
            CancelWeaponTargeting(weapon);
            return;
        }
        SoundManager.Click();
        Command(chosen, null, BattleCommandType.SetTarget);
    }

    private void Explain(string newReason) => Explain(() => newReason);

    /// <summary>Says why something didn't work, as long as that is so and takes to read. Without a reason, the last one goes.</summary>
    private void Explain(Func<string?> newWhy)
    {
        why = newWhy;
        reason = why();
        reasonEnd = Stage.Clock.RealNow + Math.Max(LeastReasonSeconds, (reason?.Translate().Length ?? 0) / LettersASecond);
    }

    private string? WhyNoMorePower(RoomBattleEntity room)
    {
        if (room.VisualHp < 1) return WhyBroken(room);
        if (room.IsSpent) return WhyEmpty(room);
        if (room.PauseCount >= 1 || !room.CanSetPower) return "This room is busy. Try again in a moment.";
        if (room.AssignedPower >= (int)room.VisualHp) return IsFull;
        return uiShipEntity.TotalPowerAvailable > 0 ? null : "No power is left. Take some from another room first.";
    }

    private static string WhyBroken(RoomBattleEntity room) => room.IsDisabled
        ? "Your room is torn open. Nobody can repair it in this fight." : "Your room is broken. Somebody has to repair it first.";

    private static string WhyEmpty(RoomBattleEntity room) =>
        room.IsSpent ? "It is empty. You can fill it at home." : "Nothing is loaded, so it can't fire.";

    /// <summary>Null for a weapon that shoots as soon as it has charged.</summary>
    private static string? WhySilent(RoomBattleEntity weapon)
    {
        if (weapon.VisualHp < 1) return WhyBroken(weapon);
        if (weapon.BlockedByCloak) return "Nobody can fire while a ship is cloaked.";
        if (weapon.IsEmpty) return WhyEmpty(weapon);
        return weapon.AssignedPower < 1 ? IsUnpowered : null;
    }
}
