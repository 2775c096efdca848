/*
 * Checks how a server's answer is merged into the records that the game already holds. The held
 * object stays in place and takes over values, so the tests look at both what changed and what
 * survived. A user is compared property by property through reflection; ships, rooms and items
 * start from small fixed records. For ships the main rule is that a list missing from the answer
 * leaves the held one alone, while a list that is present replaces it.
 */
using System.Reflection;
using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Wire;
using Orvane.Model.Tests.Shared.Wire;

namespace Orvane.Model.Tests.Records;

/// <summary>A newer copy out of a server's answer goes into the record that the game holds and shows.</summary>
public sealed partial class MergeTests
{
    /// <summary>Only a login tells these.</summary>
    private static readonly string[] ofTheLogin =
    [
        nameof(OvUser.GooglePlayPlayerId), nameof(OvUser.NowggUserId), nameof(OvUser.SteamId), nameof(OvUser.UnlockedSkinKeys),
        nameof(OvUser.TrophyGained), nameof(OvUser.IsUnderAge),
        nameof(OvUser.DrawsString), nameof(OvUser.Alliance),
    ];

    public MergeTests() => _ = new TestWorld();

    [Fact]
    public void A_newer_user_brings_everything_but_what_only_a_login_tells()
    {
        // The newer user has its marked properties filled by RecordFiller, so that a property
        // which the merge forgets differs from the held one.
        OvUser newer = (OvUser)RecordFiller.Filled(typeof(OvUser));
        OvUser held = new() { SteamId = "mine" };
        held.MapAllDataFromUser(newer);

        // A marked property added to OvUser has to be copied by MapAllDataFromUser or be listed in
        // ofTheLogin; otherwise this loop fails and names it.
        foreach (PropertyInfo member in RecordFiller.MarkedProperties(typeof(OvUser)).ExceptBy(ofTheLogin, member => member.Name))
        {
            object? wanted = member.GetValue(newer);
            object? found = member.GetValue(held);
            // Nested records are compared by their written text and id lists by their elements,
            // because a merge may copy them into other instances; List has no equality by content.
            Assert.True(wanted is OvObject record ? ((OvObject)found!).Serialize() == record.Serialize()
                : wanted is List<int> ids ? ids.SequenceEqual((List<int>)found!) : Equals(wanted, found),
                $"{member.Name} is {found}, not {wanted}.");
        }
        // The newer user has its own SteamId, so "mine" shows that the login's values aren't
        // overwritten.
        Assert.Equal("mine", held.SteamId);
        Assert.Null(held.Alliance);
    }

    [Fact]
    public void The_season_stays_one_record_and_is_new_when_the_answer_has_none()
    {
        OvUser held = new();
        held.MapAllDataFromUser(new() { UserSeason = new() { SeasonDesignId = 4, Points = 10 } });
        UserSeason season = held.UserSeason!;
        // The same season comes again with more points. The object held since the first answer
        // must show them, since other code may keep a reference to it.
        held.MapAllDataFromUser(new() { UserSeason = new() { SeasonDesignId = 4, Points = 25, UnlockedRewardDesignIds = "7" } });

        Assert.Same(season, held.UserSeason);
        Assert.Equal((25, 7), (season.Points, Assert.Single(season.UnlockedRewardDesignIdsList)));

        // An answer without a season leaves one with 0 points, not null and not the old 25.
        held.MapAllDataFromUser(new());
        Assert.Equal(0, held.UserSeason!.Points);
    }

    [Fact]
    public void A_ship_of_another_scene_brings_its_hull_alone()
    {
        OvMainShip held = Held();
        // The lists of a battle ship hold other types than those of a main ship. Only values of
        // the hull such as the name cross over, and the counts stay at the 2 rooms, 2 crew members
        // and 1 item from Held.
        OvBattleShip fought = new() { ShipId = 1, ShipName = "Second wind" };
        fought.OvBattleRooms.Add(new() { RoomId = 1 });
        fought.OvBattleCharacters.Add(new() { CharacterId = 2 });
        fought.OvBattleItems.Add(new() { ItemId = 3 });
        held.MapFrom(fought);

        Assert.Equal("Second wind", held.ShipName);
        Assert.Equal((2, 2, 1), (held.Rooms.Length, held.Characters.Length, held.Items.Length));
    }

    [Fact]
    public void An_answer_about_the_hull_alone_leaves_everybody_aboard()
    {
        OvMainShip held = Held();
        // The answer has no lists at all, so rooms, crew, items and star systems stay. Hp arrives
        // in hundreds: 2.5 becomes 250.
        held.MapFrom(Read("""<Ship ShipId="1" ShipName="Second wind" Hp="2.5" />"""));

        Assert.Equal(("Second wind", 250.0, 250.0), (held.ShipName, held.InitialHP, held.ConvertedHp));
        Assert.Equal((2, 2, 1), (held.Rooms.Length, held.Characters.Length, held.Items.Length));
        Assert.Equal(3, Assert.Single(held.UserStarSystems).StarSystemId);
    }

    [Fact]
    public void Whole_lists_are_replaced_for_good()
    {
        OvMainShip held = Held();
        // Rooms are in the answer and replace 10 and 11; characters aren't, so both stay. The
        // additions afterwards show that later changes build on the new state: 30 and 31 for the
        // rooms, 2 + 1 = 3 for the crew.
        held.MapFrom(Read("""<Ship ShipId="1"><Rooms><Room RoomId="30" /></Rooms></Ship>"""));
        held.AddRoom(new() { RoomId = 31 });
        held.AddCharacterToShip(new() { CharacterId = 9 });

        Assert.Equal([30, 31], held.Rooms.Select(room => room.RoomId)); // the old rooms don't come back
        Assert.Equal(3, held.Characters.Length);
    }

    [Fact]
    public void A_room_keeps_its_design_and_looks()
    {
        OvRoom held = new() { RoomId = 1, RoomDesignId = 2, CurrentSkinId = 3, RushedProgress = 4 };
        // Room id, design and skin keep their held values although the answer has 9 for each. Row
        // and manufacture text are taken over, and RushedProgress drops from 4 to the 0 of the
        // newer copy.
        held.MapFrom(new() { RoomId = 9, RoomDesignId = 9, CurrentSkinId = 9, Row = 5, ManufactureString = "100x3" });
        Assert.Equal((1, 2, 3, 5, "100x3", 0m),
            (held.RoomId, held.RoomDesignId, held.CurrentSkinId, held.Row, held.ManufactureString, held.RushedProgress));
    }

    [Fact]
    public void Ammunition_that_is_better_lies_beside_what_it_was_made_of()
    {
        // Design 2 names design 1 as its parent. Even so, an item of design 2 must not merge with
        // or replace the one of design 1 when it comes aboard.
        new TestWorld().With(2, new ItemDesign { ItemDesignId = 2, ParentItemDesignId = 1, ItemType = ItemType.Missile });
        OvMainShip held = new() { ShipId = 1 };
        held.AddItemToShip(new OvMainItem { ItemId = 5, ShipId = 1, ItemDesignId = 1 });
        held.AddItemToShip(new OvMainItem { ItemId = 6, ShipId = 1, ItemDesignId = 2 });
        Assert.Equal([5, 6], held.Items.Select(item => item.ItemId));
    }

    [Fact]
    public void Two_things_won_in_a_battle_stay_two_things()
    {
        // Neither item has an ItemId, so both read 0. An id alone would make them the same thing;
        // the differing designs have to keep them apart.
        OvBattleShip ship = new() { ShipId = 1 };
        ship.AddItemToShip(new OvBattleItem { ShipId = 1, ItemDesignId = 1, Quantity = 1 });
        ship.AddItemToShip(new OvBattleItem { ShipId = 1, ItemDesignId = 2, Quantity = 1 });
        Assert.Equal([1, 2], ship.Items.Select(item => item.ItemDesignId));
    }

    /// <summary>
    /// The common starting point: two rooms, two crew members, one item and star system 3. Several
    /// tests count on these numbers, and the 60 is a quantity within a single item, so Items.Length
    /// is 1.
    /// </summary>
    private static OvMainShip Held()
    {
        OvMainShip ship = Read("""<Ship ShipId="1"><UserStarSystems><UserStarSystem StarSystemId="3" /></UserStarSystems></Ship>""");
        ship.OvMainRooms.Replace([new() { RoomId = 10 }, new() { RoomId = 11 }]);
        ship.OvMainCharacters.Replace([new OvMainCharacter { CharacterId = 1, Level = 1 },
            new OvMainCharacter { CharacterId = 2, Level = 2 }]);
        ship.OvMainItems.Add(new() { ItemId = 5, ShipId = 1, Quantity = 60 });
        return ship;
    }

    private static OvMainShip Read(string xml) => OvObject.Deserialize<OvMainShip>(xml)!;
}
