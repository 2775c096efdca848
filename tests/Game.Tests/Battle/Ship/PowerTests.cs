using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Simulation;
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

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
                .Where(static room => room.RoomDesign.PowerWanted > 0)];
            bool[] expected = [.. rooms.Select(room => PowerOrder.LeavesAny(ship, room.Room))];
            fight.RunTo(BattleFrameController.FRAME_SIZE);
            Assert.Equal(expected, rooms.Select(static room => room.AssignedPower > 0));
            powered.AddRange(expected);
        }
        Assert.Contains(true, powered);
        Assert.Contains(false, powered);
    }
}
