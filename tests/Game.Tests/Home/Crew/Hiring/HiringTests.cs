using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Hiring;
using Orvane.Game.Net.Transport.Changes;
using Orvane.Game.Store.Shop.Draws;
using Orvane.Game.Tests.Home.Rooms;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Model.Rules;
using Rest = Orvane.LocalServer.Rest;

namespace Orvane.Game.Tests.Home.Crew.Hiring;

public sealed class HiringTests
{
    private readonly HomeVisit visit = new(shipLevel: 3, minerals: 5000);

    [Fact]
    public void Somebody_is_hired_and_another_one_and_the_second_goes_again()
    {
        int before = Crew.Count;
        visit.Game.ClickThrough("shopButton", "crewMenuButton", "buyButton");
        visit.Game.Run(8);
        OvMainCharacter first = visit.Ask(() => CrewDisplaySceneController.Instance!.Subject.Character);
        Assert.Equal(first.CharacterName, visit.Game.TextOf("crewNameText"));
        CharacterDesign design = first.CharacterDesign!;
        Assert.EndsWith($"({design.SpecialAbilityArgument}/{design.SpecialAbilityFinalArgument})", visit.Game.TextOf("abilityText"));
        Assert.Equal("2/3 draws left", visit.Game.TextOf("drawsRemainingText"));

        visit.Game.ClickThrough("redrawCrewButton");
        // Somebody comes aboard while the player reads, and the next one costs more.
        string question = visit.Game.TextOf("OptionPanel(Clone)/content");
        Assert.Contains("the dearer the next", question);
        visit.Player.Do(static own => own.Receive(new(CurrencyType.Character, 1)
            { resourceId = own.All<OvMainCharacter>()[0].CharacterDesignId }, Rest.Comes));
        visit.Do(static () => ChangeManager.Instance.Doubt());
        visit.Game.Run(10);
        Assert.NotEqual(question, visit.Game.TextOf("OptionPanel(Clone)/content"));
        visit.Game.ClickThrough("okButton");
        visit.Game.Run(8);
        OvMainCharacter second = visit.Ask(() => CrewDisplaySceneController.Instance!.Subject.Character);
        Assert.NotEqual(first.CharacterId, second.CharacterId);
        int full = visit.Ask(() => My.Ship.MineralCapacity);
        HomeShip.Give(visit.Player, full - 50);
        visit.Do(() => My.Ship.TotalMinerals = full - 50);
        visit.Game.ClickThrough("fireCrewButton");
        Assert.Contains("get 100 Minerals back?", visit.Game.TextOf("OptionPanel(Clone)/content"));
        Assert.Contains("50 Minerals of the refund would be lost", visit.Game.TextOf("OptionPanel(Clone)/content"));
        visit.Game.ClickThrough("okButton");
        visit.Game.Run(4);
        Assert.Equal("RETURN", visit.Game.TextOf("crewPurchaseDoneButtonText"));
        Assert.Equal(before + 2, Crew.Count);
        Assert.Equal([.. Crew.Select(member => member.CharacterId).Order()],
            visit.Ask(() => My.Ship.Characters.Select(member => member.CharacterId).Order().ToArray()));
        Assert.Equal((full, full), (Minerals, visit.Ask(() => My.Ship.TotalMinerals)));

        visit.Game.ClickThrough("crewPurchaseDoneButton");
        visit.Game.Run(3);
        Assert.Equal("MainScene", visit.Game.Stage.Scenes.Active.Name);
        Assert.DoesNotContain(visit.Game.Log, line => line.Level > LogLevel.Info);
    }

    [Fact]
    public void Nobody_is_warned_of_a_dearer_next_one_where_the_price_stays()
    {
        visit.Do(static () => CrewDisplaySceneController.Enter(new Recruit((OvMainCharacter)My.Ship.Characters[0],
            CharacterManager.Instance.GetAllDrawDesigns().Find(static draw => draw.Cost?.resourceType == CurrencyType.Ridudiv)!)));
        visit.Game.Run(8);
        visit.Game.ClickThrough("redrawCrewButton");
        string question = visit.Game.TextOf("OptionPanel(Clone)/content");
        Assert.Contains("Headhunter", question);
        Assert.DoesNotContain("the dearer the next", question);
    }

    [Fact]
    public void What_a_draw_costs_beyond_the_purse_is_offered_for_ridudiv_and_nobody_comes_before()
    {
        int before = Crew.Count;
        int ridudiv = visit.Ask(() => My.Purse.Ridudiv);
        HomeShip.Give(visit.Player, 0);
        visit.Do(() => My.Ship.TotalMinerals = 0);
        visit.Game.ClickThrough("shopButton", "crewMenuButton", "buyButton");
        Assert.Equal(before, Crew.Count);
        visit.Game.ClickThrough("okPurchaseButton");
        visit.Game.Run(8);
        Assert.Equal(before + 1, Crew.Count);
        Assert.Equal(visit.Player.Get<OvUser>().Credits, visit.Ask(() => My.Purse.Ridudiv));
        Assert.True(visit.Ask(() => My.Purse.Ridudiv) < ridudiv);
        Assert.Equal((0, 0), (Minerals, visit.Ask(() => My.Ship.TotalMinerals)));
    }

    [Fact]
    public void Gunners_are_told_of_the_strongest_weapon_that_gets_power()
    {
        const int Gunner = 134, SmallReactor = 3, OwnCloak = 56, OwnLaser = 48;
        HomeVisit home = new(shipLevel: 10, prepare: static player =>
        {
            foreach ((int index, OvMainCharacter member) in player.All<OvMainCharacter>().Index())
            {
                if (index == 0) member.CharacterDesignId = Gunner;
                else member.RoomId = 0;
                player.Save(member);
            }
        });
        Assert.Contains(": Sunlance", Place());
        home.Do(static () =>
        {
            // Whichever room is newest gets power last.
            foreach (OvRoom room in My.Ship.Rooms)
                if (room.RoomType == RoomType.Reactor) room.RoomDesignId = SmallReactor;
                else if (room.RoomType == RoomType.SuperWeapon) room.RoomId = int.MaxValue;
        });
        Assert.Contains(": Rocket Rack", Place());
        // There is no cloak aboard, so they go to a laser.
        home.Do(static () => My.Ship.OvMainCharacters.First(static member => member.CharacterDesignId == Gunner).CharacterActions =
        [
            new() { ConditionTypeId = OrderList.Always, ActionTypeId = OwnCloak },
            new() { ConditionTypeId = OrderList.Always, ActionTypeId = OwnLaser },
        ]);
        Assert.Contains(": Mining Laser", Place());

        string Place()
        {
            home.Do(static () => CrewDisplaySceneController.Enter(new Recruit(
                My.Ship.OvMainCharacters.First(static member => member.CharacterDesignId == Gunner),
                CharacterManager.Instance.GetAllDrawDesigns()[0])));
            home.Game.Run(8);
            return home.Game.TextOf("storedText");
        }
    }

    [Fact]
    public void Whoever_has_used_the_days_draws_can_draw_again_from_midnight_on()
    {
        visit.Do(static () =>
        {
            (My.User.ServerDrawsUsedToday, My.User.UpdateDate) = (3, My.Now);
            CrewDisplaySceneController.Enter(new Recruit(My.Ship.OvMainCharacters[^1], CharacterManager.Instance.GetAllDrawDesigns()[0]));
        });
        visit.Game.Run(8);
        Assert.False(visit.Game.Named("redrawCrewButton").Get<Button>()!.Interactable);
        visit.Game.Skip(TimeSpan.FromDays(1));
        visit.Game.Run(1);
        Assert.Equal("3/3 draws left", visit.Game.TextOf("drawsRemainingText"));
        Assert.True(visit.Game.Named("redrawCrewButton").Get<Button>()!.Interactable);
    }

    private List<OvMainCharacter> Crew => visit.Player.All<OvMainCharacter>();
    private int Minerals => visit.Player.See(player => player.Ship.TotalMinerals);
}
