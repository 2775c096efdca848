using Orvane.Game.Home.Scene.Building;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Tests.Home.Scene.Building;

public sealed class BuildersTests
{
    private const int Minute = 60;

    [Fact]
    public void Who_takes_their_time_to_answer_pays_nothing_for_the_last_minutes_of_a_wait()
    {
        HomeVisit visit = new(prepare: static player => player.See(static own =>
        {
            foreach (OvMainRoom room in own.All<OvMainRoom>().Where(static room => room.RoomDesign!.ConstructionTime > 10 * Minute).Take(6))
            {
                RoomWorks.Begin(room, room.RoomDesign!, own.Now);
                own.Save(room);
            }
            return true;
        }));
        int before = visit.Ridudiv;
        bool hasBegun = false;
        visit.Do(() => Builders.WhenFree(() => hasBegun = true));
        visit.Game.Run(1);
        double wait = visit.Ask(() => visit.Home.playerShipEntity!.GetRoomWithShortestConstructionTime()!.Room!.ConstructionTimeRemaining);
        visit.Game.Skip(TimeSpan.FromSeconds(wait - 4 * Minute));
        visit.Game.Run(1);
        visit.Game.ClickThrough("okPurchaseButton");
        visit.Game.Settle(1);
        Assert.Equal((true, before, before), (hasBegun, visit.Ridudiv, visit.Player.Get<OvUser>().Credits));
    }
}
