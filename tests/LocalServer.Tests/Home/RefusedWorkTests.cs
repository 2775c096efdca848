using Orvane.Headless;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.ServerTests.Home;

/// <summary>The starter ship Jab: what it may not do costs nothing and changes nothing.</summary>
public sealed class RefusedWorkTests
{
    private const int Laser = 6, Reactor = 3, Shield = 5, Lift = 2, Bunks = 13, NextHull = 102, OtherHull = 203;

    private readonly Player player = Player.AtHome();

    [Theory]
    [InlineData(Laser, 3, 0, 1500, null)]
    [InlineData(Laser, 3, 0, 179, "Not enough minerals.")]
    [InlineData(Laser, 4, 0, 1500, "There is no room for it here.")]
    [InlineData(Laser, 11, 0, 1500, "There is no room for it here.")]
    [InlineData(Laser, 9, 1, 1500, "You cannot place this room here as the target grid does not support its room type.")]
    [InlineData(Reactor, 3, 3, 1500, "Your ship has enough of these rooms.")]
    [InlineData(Laser + 596, 3, 0, 1500, "Your ship isn't ready for this room yet.")]
    public void A_room_is_bought_for_its_price_and_for_a_free_place(int design, int column, int row, int minerals, string? refusal)
    {
        OvMainItem stack = player.All<OvMainItem>().Find(item => item.ItemDesignId == 3)!;
        stack.Quantity = minerals;
        player.Save(stack);
        Expect(refusal, "/RoomService/BuyRoom2", ("roomDesignId", design), ("column", column), ("row", row), ("constructionStartDate", ""));
    }

    [Fact]
    public void Rooms_that_the_ship_needs_or_that_are_somebody_elses_stay_where_they_are()
    {
        Expect("You need at least one functioning reactor to power the ship.", "/RoomService/RemoveRoom",
            ("shipId", Ship), ("roomId", Room(Reactor)));
        Expect("There won't be enough bedroom space for the crew if we remove this!", "/RoomService/RemoveRoom",
            ("shipId", Ship), ("roomId", Room(Bunks)));
        Expect("This room can't become that.", "/RoomService/UpgradeRoom2", ("roomId", Room(Shield)), ("upgradeRoomDesignId", Reactor));
        Expect("Your ship needs level 2 for this.", "/RoomService/UpgradeRoom2", ("roomId", Room(Reactor)), ("upgradeRoomDesignId", 302));
        Expect("There is no room for it here.", "/RoomService/MoveRoom", ("roomId", Room(Shield)), ("row", 1), ("column", 2));
        Expect("There is no room for it here.", "/RoomService/SwapRoom", ("roomId", Room(Shield)), ("newRoomId", Room(Lift)));
        Expect("That isn't there any more.", "/RoomService/MoveRoom",
            ("roomId", Player.AtHome().All<OvMainRoom>()[0].RoomId), ("row", 0), ("column", 0));
    }

    [Fact]
    public void Hulls_are_changed_one_after_the_other_and_for_their_price()
    {
        Expect("Not enough minerals.", "/ShipService/UpgradeShip", ("shipDesignId", NextHull));
        Expect("Your ship can't become this one.", "/ShipService/UpgradeShip", ("shipDesignId", OtherHull));
        Expect("Your ship can't become this one.", "/ShipService/TransformShip", ("shipDesignId", NextHull));
        Expect("Your laboratory doesn't know about paint yet.", "/ShipService/UpdateShipSkin", ("shipId", Ship), ("skinItemDesignId", 1));
    }

    /// <summary>A work may end while the player looks at what the rest of it costs.</summary>
    [Fact]
    public void Whoever_hurries_what_is_finished_pays_nothing()
    {
        int ridudiv = player.Get<OvUser>().Credits;
        OvResearch research = player.Save(new OvResearch { ResearchDesignId = 1, ResearchState = ResearchState.Completed });
        foreach ((string work, string name, int id) in new[]
        {
            ("RoomService/SpeedUpRoomConstructionUsingCredits", "roomId", Room(Shield)),
            ("RoomService/SpeedUpRoomConstructionUsingBoostGauge", "roomId", Room(Shield)),
            ("ShipService/SpeedUpShipUpgradeUsingCredits2", "shipId", Ship),
            ("ShipService/SpeedUpShipConstructionUsingBoostGauge", "shipId", Ship),
            ("ResearchService/SpeedUpResearchUsingCredits", "researchId", research.ResearchId),
            ("ResearchService/SpeedUpResearchUsingBoostGauge", "researchId", research.ResearchId),
            ("CharacterService/SpeedUpEgg", "characterId", player.All<OvMainCharacter>()[0].CharacterId),
            ("GalaxyService/SpeedUpTravelling", "", 0),
        })
            Assert.Null(player.Ask($"/{work}", (name, id)).Refusal());
        Assert.Equal(ridudiv, player.Get<OvUser>().Credits);
    }

    [Fact]
    public void A_whole_hull_needs_no_repair_on_a_new_day_either()
    {
        int ridudiv = player.Get<OvUser>().Credits;
        player.Clock.Move(TimeSpan.FromDays(1));
        Assert.Null(player.Ask("/ShipService/SpeedUpShipHp").Refusal());
        Assert.Equal((ridudiv, 0), (player.Get<OvUser>().Credits, player.Get<OvUser>().ServerDailyRewardStatus));
    }

    [Fact]
    public void Crew_move_where_there_is_a_place_and_somebody_stays_aboard()
    {
        int[] crew = [.. player.All<OvMainCharacter>().Select(member => member.CharacterId)];
        foreach (int member in crew[1..]) Expect(null, "/CharacterService/MoveCharacterToRoom", ("characterId", member), ("roomId", 0));
        Expect("You need to keep at least one crew on your ship to keep it safe and running!", "/CharacterService/MoveCharacterToRoom",
            ("characterId", crew[0]), ("roomId", 0));
        Expect(null, "/CharacterService/MoveCharacterToRoom", ("characterId", crew[0]), ("roomId", Room(Lift)));
        Expect("You can only put 1 characters in this room!", "/CharacterService/MoveCharacterToRoom",
            ("characterId", crew[1]), ("roomId", Room(Lift)));
    }

    private int Ship => player.Get<OvShip>().ShipId;

    private int Room(int design) => player.All<OvMainRoom>().Find(room => room.RoomDesignId == design)!.RoomId;

    private void Expect(string? refusal, string path, params (string, object)[] values) => player.Expect(refusal, path, values);
}
