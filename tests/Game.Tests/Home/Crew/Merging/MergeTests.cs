using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Tests.Home.Crew.Merging;

public sealed class MergeTests
{
    private const int PimOstler = 101;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Two_veterans_say_farewell_and_somebody_new_is_aboard_when_the_player_comes_home(bool isInLeague)
    {
        using RestartingServer? server = isInLeague ? new(isRegional: true) : null;
        HomeVisit visit = new(shipLevel: 10, minerals: 1_000_000, server: server, prepare: static player => player.See(static own =>
        {
            OvMainCharacter[] two = [.. own.All<OvMainCharacter>().Where(static member => !member.IsCaptain).Take(2)];
            int bedroom = own.All<OvMainRoom>().Find(static room => room.RoomType == RoomType.Bedroom)!.RoomId;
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
            return own.Save(new OvResearch { ResearchDesignId = CrewGrowth.MergingResearch, ResearchState = ResearchState.Completed });
        }));
        if (isInLeague)
        {
            visit.Player.JoinLeague(visit.Game);
            visit.Game.GoToLeague(ChinaLeagueGameType.LeagueGame);
        }
        string home = visit.Game.Stage.Scenes.Active.Name;
        int[] before = Aboard();
        int[] veterans = visit.Ask(() =>
        {
            RoomMainEntity room = visit.Home.playerShipEntity!.roomEntities.OfType<RoomMainEntity>()
                .First(static room => room.CanPrestigeCharacters);
            MainSceneUIManager.Instance!.selectedObject = room.Object;
            CrewMerging.Instance!.RequestPrestigeMerge();
            return room.friendlyCharactersInRoom.Select(static member => member.Id).ToArray();
        });
        visit.Game.Run(4);
        visit.Game.Click("okButton");
        visit.Game.Run(2);
        Assert.Equal("CrewMergeScene", visit.Game.Stage.Scenes.Active.Name);
        visit.Game.Run(12);
        Assert.Equal(home, visit.Game.Stage.Scenes.Active.Name);
        Assert.Equal(before.Length - 1, Aboard().Length);
        Assert.True(visit.Ask(static () => My.Ship.TotalMinerals) < 1_000_000);
        Assert.Empty(Aboard().Intersect(veterans));
        if (!isInLeague)
        {
            Assert.Equal(CrewGrowth.PupilLevel, visit.Player.Get<OvMainCharacter>(Aboard().Except(before).Single()).Level);
            Assert.Equal([.. visit.Player.All<OvMainCharacter>().Select(static member => member.CharacterId).Order()], Aboard().Order());
            Assert.Equal(visit.Player.Get<OvUser>().UnlockedCharacterDesignIds,
                visit.Ask(static () => My.User.UnlockedCharacterDesignIds));
        }
        Assert.DoesNotContain(visit.Game.Log, line => line.Level > LogLevel.Info);

        int[] Aboard() =>
            visit.Ask(static () => My.Ship.Characters.Select(static member => member.CharacterId).ToArray());
    }
}
