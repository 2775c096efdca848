using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Simulation;
using Orvane.LocalServer;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Tests.Battle.Ship;

public sealed class PowerTests
{
    private const int SmallReactor = 3;

    private static readonly Fights fights = new(DesignTables.Shipped);

    [Fact]
    public void The_shop_knows_which_rooms_get_no_power_in_battle()
    {
        List<bool> powered = [];
        foreach (ReadyShip plan in fights.Opponents(9))
        {
            OvBattle battle = fights.Between(plan, plan, 1);
            battle.AttackingShipXml = Fights.Change(battle.AttackingShipXml, static ship =>
            {
                foreach (OvBattleRoom room in ship.OvBattleRooms)
                {
                    if (room.RoomDesign!.RoomType == RoomType.Reactor) room.RoomDesignId = SmallReactor;
                    Fights.Instruct(room.RoomActions, room.RoomId, FirstOrders.Of(room.RoomDesign!));
                }
            });
            BattleFrameController fight = fights.Begin(battle);
            OvShip ship = fight.attackingShipEntity!.OvShip!;
            RoomBattleEntity[] rooms = [.. fight.attackingShipEntity.roomEntities.OfType<RoomBattleEntity>()
                .Where(static room => room.RoomDesign.PowerWanted > 0
                    && room.Room.RoomActions.TrueForAll(static order => order.ConditionTypeId == OrderList.Always))];
            bool[] expected = [.. rooms.Select(room => PowerOrder.LeavesAny(ship, room.Room))];
            fight.RunTo(BattleFrameController.FRAME_SIZE);
            Assert.Equal(expected, rooms.Select(static room => room.AssignedPower > 0));
            powered.AddRange(expected);
        }
        Assert.Contains(true, powered);
        Assert.Contains(false, powered);
    }

    [Fact]
    public void A_new_gate_leaves_its_power_to_others_until_somebody_comes_aboard()
    {
        ReadyShip guarded = fights.Opponents(8).First(static ship => fights.Has(ship, RoomType.Trap));
        ReadyShip boarder = fights.Opponents(9).First(static ship => fights.Has(ship, RoomType.Teleport));
        OvBattle battle = fights.Between(boarder, guarded, 1);
        battle.DefendingShipXml = Fights.Change(battle.DefendingShipXml, static ship =>
        {
            foreach (OvBattleRoom room in ship.OvBattleRooms)
                Fights.Instruct(room.RoomActions, room.RoomId, FirstOrders.Of(room.RoomDesign!));
        });
        BattleFrameController fight = fights.Begin(battle);
        RoomBattleEntity[] gates = [.. fight.defendingShipEntity!.roomEntities.OfType<RoomBattleEntity>()
            .Where(static room => room.RoomDesign.RoomType == RoomType.Trap)];
        while (fight.battleRunning && !IsBoarded())
        {
            Assert.All(gates, static gate => Assert.Equal(0, gate.AssignedPower));
            fight.RunTo(fight.currentFrame + 1);
        }
        Assert.True(fight.battleRunning);
        fight.RunTo(fight.currentFrame + BattleFrameController.FRAME_SIZE);
        Assert.Contains(gates, static gate => gate.AssignedPower > 0);

        bool IsBoarded() => fight.attackingShipEntity!.characterEntities.OfType<CharacterBattleEntity>()
            .Any(static member => member.IsOnAnotherShip);
    }
}
