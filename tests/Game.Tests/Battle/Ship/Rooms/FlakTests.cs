using Orvane.Game.Battle.Crafts;
using Orvane.Game.Battle.Missiles;
using Orvane.Game.Battle.Ship.Rooms.Weapons;
using Orvane.Game.Battle.Simulation;
using Orvane.LocalServer;

namespace Orvane.Game.Tests.Battle.Ship.Rooms;

/// <summary>A craft hangs in the sky beside a ship that can shoot at it.</summary>
public sealed class FlakTests
{
    private const int LongEnough = 150, FullPower = 1;

    private static readonly ReadyShip ship = Exhibition.Of(Exhibition.Best(RoomType.AntiCraft), Exhibition.Best(RoomType.Carrier),
        Exhibition.Best(RoomType.Reactor), Exhibition.Best(RoomType.Bridge));

    [Theory]
    [InlineData(0.9, false, false, true)]
    [InlineData(1.1, false, false, false)]
    [InlineData(0.9, true, false, false)]
    [InlineData(0.9, false, true, true)]
    public void Flak_hits_what_is_in_its_reach_unless_a_cloak_hides_its_own_ship(double distance, bool isHidden, bool isEnemyHidden,
        bool hits)
    {
        BattleFrameController fight = Exhibition.Battles.Begin(Exhibition.Battles.Between(ship, ship, 1));
        AntiCraftRoomEntity flak = fight.attackingShipEntity!.battleRooms.OfType<AntiCraftRoomEntity>().Single();
        Exhibition.Order(flak, FullPower);
        CarrierRoomEntity carrier = fight.defendingShipEntity!.battleRooms.OfType<CarrierRoomEntity>().Single();
        foreach (CarrierRoomEntity silent in fight.roomObjects.OfType<CarrierRoomEntity>()) Exhibition.Order(silent);
        Exhibition.Order(flak, FullPower);
        CraftEntity craft = fight.AttackFromRoomWithCraft(carrier, flak, carrier.Room.CraftDesign!, 1, 1, null, 1);
        carrier.crafts.Add(craft);
        for (int frame = 1; frame < LongEnough; frame++)
        {
            fight.attackingShipEntity.CloakingFrame = isHidden ? 2 : 0;
            fight.defendingShipEntity.CloakingFrame = isEnemyHidden ? 2 : 0;
            craft.Position = flak.PositionInWorld + new Vector2Double(0, distance * flak.RoomDesign.Range);
            fight.RunTo(frame);
        }
        Assert.Equal((true, hits), (flak.AssignedPower > 0, craft.craftParts.Sum(static part => part.Hp) < craft.MaxHp));
    }

    [Fact]
    public void What_is_meant_for_a_craft_that_another_shot_has_destroyed_misses()
    {
        BattleFrameController fight = Exhibition.Battles.Begin(Exhibition.Battles.Between(ship, ship, 1));
        AntiCraftRoomEntity flak = fight.attackingShipEntity!.battleRooms.OfType<AntiCraftRoomEntity>().Single();
        CarrierRoomEntity carrier = fight.defendingShipEntity!.battleRooms.OfType<CarrierRoomEntity>().Single();
        CraftPartEntity target = fight.AttackFromRoomWithCraft(carrier, flak, carrier.Room.CraftDesign!, 1, 1, null, 1).craftParts[0];
        target.Hp = 0.01;
        MissileEntity[] shots = [.. Enumerable.Range(1, 2)
            .Select(shot => fight.AttackFromRoomWithMissile(flak, target, flak.MissileDesign!, shot, 2, null, 1)!)];
        BattleReport.ShipReport.MissileReport[] reports = [.. shots.Select(static shot => shot.MissileReport!)];
        foreach (MissileEntity shot in shots) fight.MissileHit(shot, hitShield: false);
        Assert.Equal([(true, false), (false, true)], reports.Select(static report => (report.hitTarget, report.missed)));
    }
}
