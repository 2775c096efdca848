using Orvane.Game.Entities.Rooms.Home;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Home.Scene.Orders;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Shared.Enums;

namespace Orvane.Game.Tests.Home.Crew;

public sealed class MergeTests
{
    private const int PimOstler = 101;

    [Fact]
    public void Two_veterans_say_farewell_and_somebody_new_is_aboard_when_the_player_comes_home()
    {
        int[] veterans = [];
        int bedroom = 0;
        HomeVisit visit = new(shipLevel: 10, minerals: 1_000_000, prepare: player => player.See(own =>
        {
            OvMainCharacter[] two = [.. own.All<OvMainCharacter>().Where(static member => !member.IsCaptain).Take(2)];
            bedroom = own.All<OvMainRoom>().Find(static room => room.RoomType == RoomType.Bedroom)!.RoomId;
            foreach (OvMainCharacter member in own.All<OvMainCharacter>().Where(member => member.RoomId == bedroom))
            {
                member.RoomId = 0;
                own.Save(member);
            }
            foreach (OvMainCharacter member in two)
            {
                member.CharacterDesignId = PimOstler;
                member.Level = CrewLevels.Highest;
                member.RoomId = bedroom;
                own.Save(member);
            }
            veterans = [.. two.Select(static member => member.CharacterId)];
            return own.Save(new OvResearch { ResearchDesignId = CrewGrowth.MergingResearch, ResearchState = ResearchState.Completed });
        }));
        int crew = visit.Player.All<OvMainCharacter>().Count;
        visit.Ask(() =>
        {
            RoomMainEntity room = visit.Home.playerShipEntity!.roomEntities.OfType<RoomMainEntity>().First(room => room.Id == bedroom);
            MainSceneUIManager.Instance!.selectedObject = room.Object;
            CrewMerging.Instance!.RequestPrestigeMerge();
            return true;
        });
        visit.Game.Run(4);
        visit.Game.Click("okButton");
        visit.Game.Run(2);
        Assert.Equal("CrewMergeScene", visit.Game.Stage.Scenes.Active.Name);
        visit.Game.Run(12);
        Assert.Equal("MainScene", visit.Game.Stage.Scenes.Active.Name);
        int[] aboard = visit.Ask(static () => ShipManager.Instance.PlayerShip.Characters.Select(static member => member.CharacterId).ToArray());
        Assert.Equal(crew - 1, aboard.Length);
        Assert.Empty(aboard.Intersect(veterans));
        Assert.Equal([.. visit.Player.All<OvMainCharacter>().Select(static member => member.CharacterId).Order()], aboard.Order());
        Assert.DoesNotContain(visit.Game.Log, line => line.Level > LogLevel.Info);
    }
}
