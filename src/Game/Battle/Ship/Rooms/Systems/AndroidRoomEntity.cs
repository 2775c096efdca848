using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Ship.Rooms.Weapons;
using Orvane.Game.Entities.Crew;

namespace Orvane.Game.Battle.Ship.Rooms.Systems;

/// <summary>Makes androids that fight for the ship.</summary>
public sealed class AndroidRoomEntity : ReloadRoomEntity
{
    /// <summary>The androids that are alive.</summary>
    [Sync] public List<CharacterBattleEntity> activeAndroids = [];

    public override int DeployCount => activeAndroids.Count;
    public override int MaxDeploy => RoomDesign.Range;

    protected override bool CanDo =>
        CanFunction && activeAndroids.Count < MaxDeploy && HasAvailableCrewSlots && AmmoItem is { Quantity: > 0 };

    public override void CharacterDeath(CharacterEntity deadCharacterEntity) =>
        activeAndroids.RemoveAll(android => android == deadCharacterEntity);

    public override void RunCommand(OvCommand psCommand)
    {
        if (psCommand.CommandType != BattleCommandType.SetItem)
        {
            base.RunCommand(psCommand);
            return;
        }
        WieldItem(ItemOf(psCommand));
        IsManualItem = true;
    }

    public override void AICheck()
    {
        if (!IsManualItem && TryChooseItem(ItemType.Android, out OvItem? item)) WieldItem(item as OvBattleItem);
        base.AICheck();
    }

    protected override void RoomAction()
    {
        base.RoomAction();
        if (AmmoItem is not { ItemDesign.CharacterDesign: { } design } item) return;
        CharacterBattleEntity android = Battle.CreateTemporaryCrew(activeAndroids.Count, this, design,
            ShipBattleEntity!, design.MaxCharacterLevel, item);
        item.Quantity--;
        RecordUserItemUsed();
        RecordAmmoDeployment(ItemType.Android);
        activeAndroids.Add(android);
    }

    /// <summary>What was gained by hurrying keeps its share of the new time. The first item multiplies it, where weapons divide.</summary>
    private void WieldItem(OvBattleItem? item)
    {
        OvBattleItem? loaded = Room.AmmoItem;
        OvBattleItem? next = item is { ItemDesign.ItemType: ItemType.Android } ? item : null;
        if (loaded != null)
            Room.RushedProgress = Room.RushedProgress * WeaponRoomEntity.AmmoFactor(loaded)
                / (next == null ? 100 : WeaponRoomEntity.AmmoFactor(next));
        else if (next != null) Room.RushedProgress = Room.RushedProgress * WeaponRoomEntity.AmmoFactor(next) / 100;
        Room.AmmoItem = next;
    }
}
