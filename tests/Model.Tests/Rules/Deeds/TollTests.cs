using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Designs.Research;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Deeds;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Tests.Rules.Deeds;

/// <summary>What is lost is told with its amount; what loses nothing doesn't ask.</summary>
public sealed class TollTests
{
    private const int Design = 1, Lesson = 2;

    private readonly TestWorld world = new();

    public TollTests() => world
        .With(Design, new CharacterDesign { CharacterDesignId = Design, Rarity = Rarity.Hero, TrainingCapacity = 80 })
        .With(Lesson, new TrainingDesign { TrainingDesignId = Lesson, HpChance = 5, StaminaChance = 3, XpChance = 300 });

    [Theory]
    [InlineData(ItemSubType.InstantXP, 500, 500, Rarity.Common, null)]
    [InlineData(ItemSubType.InstantXP, 210_000, 500, Rarity.Common, "209,500 of 210,000")]
    [InlineData(ItemSubType.InstantXP, 500, 500, Rarity.Legendary, "")]
    [InlineData(ItemSubType.InstantTraining, Lesson, 8, Rarity.Common, null)]
    [InlineData(ItemSubType.InstantTraining, Lesson, 1, Rarity.Common, "room for 1 more point of training. This can teach up to 8")]
    [InlineData(ItemSubType.InstantTraining, Lesson, 7, Rarity.Common, "room for 7 more points of training. This can teach up to 8")]
    [InlineData(ItemSubType.ReducePrestige, 43_200, 43_200, Rarity.Common, null)]
    [InlineData(ItemSubType.ReducePrestige, 43_200, 1200, Rarity.Common, "11 hours 40 minutes of it would be lost")]
    public void Whoever_wastes_a_thing_on_somebody_is_told_how_much(ItemSubType kind, int brings, int left, Rarity rarity, string? told)
    {
        OvMainCharacter member = new() { CharacterDesignId = Design };
        ItemDesign design = new() { ItemSubType = kind, Rarity = rarity };
        switch (kind)
        {
            case ItemSubType.InstantXP:
                design.ModuleArgument = brings;
                member.Xp = CrewLevels.ExperienceLeft(member) - left;
                break;
            case ItemSubType.InstantTraining:
                design.TrainingDesignId = brings;
                member.HpImprovement = member.TotalTrainingCapacity - left;
                break;
            default:
                design.EnhancementValue = brings;
                member.AvailableDate = world.Now.AddSeconds(left);
                break;
        }
        Toll toll = ItemTolls.UseOn(member, design);
        Assert.Equal(told != null, toll.Asks);
        Assert.Contains(told ?? "", toll.Below("Use it?"));
        Assert.Equal(told?.Length > 0, toll.Wasted != null);
    }

    [Theory]
    [InlineData(16, null)]
    [InlineData(15, "Ida has room for 15 more points of training. This can teach up to 8. The lesson in the gym can teach up to 8.")]
    public void A_book_that_leaves_too_little_room_for_the_lesson_underway_names_it(int left, string? told)
    {
        OvMainCharacter pupil = new()
            { CharacterName = "Ida", CharacterDesignId = Design, TrainingDesignId = Lesson, HpImprovement = 80 - left };
        ItemDesign book = new() { ItemSubType = ItemSubType.InstantTraining, TrainingDesignId = Lesson };
        Assert.Equal(told, ItemTolls.UseOn(pupil, book).Wasted);
    }

    [Fact]
    public void Nobody_needs_the_experience_from_a_book_that_their_lesson_brings()
    {
        OvMainCharacter pupil = new() { CharacterName = "Ida", CharacterDesignId = Design, TrainingDesignId = Lesson };
        pupil.Xp = CrewLevels.ExperienceLeft(pupil) - 700;
        ItemDesign book = new() { ItemSubType = ItemSubType.InstantXP, ModuleArgument = 500 };
        Assert.Equal("Ida can use only 400 more XP. 100 of 500 would be lost.", ItemTolls.UseOn(pupil, book).Wasted);
    }

    /// <summary>The time goes on from the moment at which the room would have been ready.</summary>
    [Theory]
    [InlineData(0, "would be lost")]
    [InlineData(0.1f, "This takes 1 hour off")]
    public void What_is_too_long_for_a_building_site_is_lost_unless_the_room_digs_meanwhile(float rate, string told)
    {
        world.With(Design, new RoomDesign { RoomDesignId = Design, ConstructionTime = 600, ManufactureRate = rate });
        OvMainRoom site = new() { RoomDesignId = Design, UpgradeRoomDesignId = Design, ConstructionStartDate = world.Now };
        Toll toll = ItemTolls.Hurry(new() { EnhancementValue = 3600 }, site);
        Assert.Contains(told, toll.Words);
        Assert.Equal(rate == 0, toll.Asks);
    }

    /// <summary>In one with four bunks only two people can stand.</summary>
    [Theory]
    [InlineData(3, 1, null)]
    [InlineData(3, 2, "The bunk room is full")]
    [InlineData(4, 0, "No bunk is free")]
    public void Whoever_hires_reads_why_somebody_new_has_to_wait(int crew, int resting, string? told)
    {
        OvMainShip ship = world.With(Design, new RoomDesign
        {
            RoomDesignId = Design, RoomType = RoomType.Bedroom, Capacity = 4, Columns = 2,
        }).With(1, new OvRoomDesignPurchase { RoomDesignId = Design, Level = 1 })
            .With(2, new OvRoomDesignPurchase { RoomDesignId = Design, Level = 2 }).Board(shipLevel: 1);
        ship.OvMainRooms.Add(new() { RoomId = 1, RoomDesignId = Design, ServerRoomStatus = RoomStatus.Normal });
        for (int i = 0; i < crew; i++) ship.OvMainCharacters.Add(new() { CharacterId = i + 1, RoomId = i < resting ? 1 : 2 });
        string? binds = CrewTolls.Hire(ship).Binds;
        if (told == null) Assert.Null(binds);
        else Assert.Contains(told, binds);
    }

    /// <summary>Bunks are upgraded at level 3, and cabins are built from level 4 on.</summary>
    [Theory]
    [InlineData(1, 1, "ship level 3")]
    [InlineData(3, 1, "once there is one")]
    [InlineData(3, 2, "ship level 4")]
    [InlineData(4, 2, "once there is one")]
    public void Whoever_hires_with_all_bunks_taken_reads_when_there_are_more(int shipLevel, int bunks, string told)
    {
        const int Cabins = 3;
        OvMainShip ship = world.With(1, new RoomDesign { RoomDesignId = 1, RoomType = RoomType.Bedroom, MinShipLevel = 1 })
            .With(2, new RoomDesign { RoomDesignId = 2, UpgradeFromRoomDesignId = 1, RoomType = RoomType.Bedroom, MinShipLevel = 3 })
            .With(Cabins, new RoomDesign { RoomDesignId = Cabins, RoomType = RoomType.Bedroom, MinShipLevel = 4 })
            .With(1, new OvRoomDesignPurchase { RoomDesignId = 1, Level = 1 })
            .With(2, new OvRoomDesignPurchase { RoomDesignId = Cabins, Level = 4 }).Board(shipLevel);
        ship.OvMainRooms.Add(new() { RoomId = 1, RoomDesignId = bunks, ServerRoomStatus = RoomStatus.Normal });
        Assert.Contains(told, CrewTolls.Hire(ship).Binds);
    }

    [Theory]
    [InlineData(0, null)]
    [InlineData(1, null)]
    [InlineData(23, "You are safe for 23 hours already; this adds 1 hour.")]
    public void A_second_rest_adds_only_what_it_is_longer(int hoursLeft, string? told)
    {
        OvMainShip ship = world.Board(shipLevel: 1);
        ship.ImmunityDate = world.Now.AddHours(hoursLeft);
        ItemDesign sign = new() { ItemSubType = ItemSubType.Immunity, EnhancementValue = (hoursLeft == 1 ? 1 : 24) * 3600 };
        Assert.Equal(told, ItemTolls.Hide(ship, sign).Wasted);
    }

    [Theory]
    [InlineData(true, "Ida wears Best Hat, and gives it up.")]
    [InlineData(false, "")]
    public void Gear_that_somebody_wears_is_not_used_up_unasked(bool isWorn, string told)
    {
        const int Hat = 9;
        OvMainItem hat = new() { ItemId = Hat, ItemDesignId = Hat, Quantity = 1 };
        OvMainShip ship = world.With(Hat, new ItemDesign
        {
            ItemDesignId = Hat, ItemDesignName = "Best Hat", Rarity = Rarity.Hero, ItemType = ItemType.Equipment,
            ItemSubType = ItemSubType.EquipmentHead,
        }).Board(shipLevel: 1);
        ship.OvMainItems.Add(hat);
        ship.OvMainCharacters.Add(new() { CharacterId = 1, CharacterName = "Ida", EquippedItems = isWorn ? [hat] : [] });
        ItemDesign better = new() { Ingredients = { new(CurrencyType.Item, 1, Hat) } };
        foreach (OvItem[] chosen in new OvItem[][] { [hat], [] })
        {
            Toll toll = ItemTolls.Combine(ship, better, chosen);
            Assert.Equal((told, isWorn), (toll.Words, toll.Asks));
        }
    }

    [Theory]
    [InlineData(0, 1, null)]
    [InlineData(0, 2, "One is enough.")]
    [InlineData(1, 1, "You have one already, and one is enough.")]
    public void Nobody_makes_a_second_wrap_for_the_hull_unasked(int held, int made, string? told)
    {
        const int Wrap = 9;
        OvMainShip ship = world.Board(shipLevel: 1);
        ship.OvMainItems.Add(new() { ItemId = Wrap, ItemDesignId = Wrap, Quantity = held });
        Assert.Equal(told, ItemTolls.Combine(ship, new() { ItemDesignId = Wrap, ItemSubType = ItemSubType.ShipSkin }, [], made).Wasted);
    }

    [Theory]
    [InlineData(false, "You get 300 Gas, 2 Ridudiv back.")]
    [InlineData(true, "You get 300 Supplies, 2 Ridudiv back.")]
    public void What_comes_back_for_a_research_is_what_was_paid(bool isAtStarbase, string told)
    {
        world.With(Lesson, new ResearchDesign { ResearchDesignId = Lesson, GasCost = 600, RidudivCost = 4 });
        Assert.Equal(told, ShipTolls.CallOff(new() { ResearchDesignId = Lesson, ResearchStartDate = world.Now }, isAtStarbase).Comes);
    }

    /// <summary>A copy has the stores of the ship at home pay, and its guns are what they are.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Only_for_a_ship_of_their_own_a_captain_reads_what_to_enlarge_before_a_new_hull(bool isCopy)
    {
        foreach (int level in new[] { 1, 2, 3 })
            world.With(level, new RoomDesign
            {
                RoomDesignId = level, UpgradeFromRoomDesignId = level - 1, RoomName = "Laser", CategoryType = CategoryType.Weapon,
                MinShipLevel = 1, SupportedGridTypes = 1, Rows = 1, Columns = 1,
            });
        OvMainShip ship = world.Board(shipLevel: 1);
        ship.ShipDesign!.MineralCapacity = 500;
        ship.OvMainRooms.Add(new() { RoomDesignId = 1, ServerRoomStatus = RoomStatus.Normal });
        ShipDesign hull = new() { ShipDesignId = 2, ShipLevel = 2, Rows = 1, Columns = 1, Mask = "1", UpgradeCostString = "mineral:900" };
        string told = ShipTolls.Rebuild(new(), ship, hull, isCopy).Goes!;
        Assert.Equal((!isCopy, !isCopy), (told.Contains("you need larger ones"), told.Contains("Your weapons are small for it: Laser")));
    }

    [Theory]
    [InlineData(BattleType.PVP, 0, "")]
    [InlineData(BattleType.PVP, 70, "Your stores can't take the whole prize: Minerals.")]
    [InlineData(BattleType.Raid, 0, "This is your raid for today, won or lost.")]
    public void Before_a_battle_the_captain_reads_what_can_be_lost_even_with_a_victory(BattleType type, int minerals, string told)
    {
        // This ship has no stores at all.
        OvMainShip ship = world.Board(shipLevel: 1);
        Assert.Equal(told, BattleTolls.Accept(new(), ship, new() { BattleType = type, AttackerWinMineralsResult = minerals }).Words);
    }

    [Theory]
    [InlineData(MissionDesignType.Single, 1, "", "This is your last try for today.")]
    [InlineData(MissionDesignType.Single, 3, "1", "")]
    [InlineData(MissionDesignType.Single, 3, "1,1", "This is your last try for today.")]
    [InlineData(MissionDesignType.Single, 0, "", "")]
    [InlineData(MissionDesignType.Surprise, 0, "", "This is your only try.")]
    public void Before_a_missions_fight_the_captain_reads_when_it_is_the_last_of_the_day(MissionDesignType type, int most, string tried,
        string told)
    {
        world.With(1, new MissionDesign { MissionDesignId = 1, MissionType = type, MaxAttemptsPerDay = most });
        OvUser captain = new() { UpdateDate = world.Now, DailyMissionsAttemptedString = tried };
        Assert.Equal(told, BattleTolls.Accept(captain, world.Board(shipLevel: 1), new() { MissionDesignId = 1 }).Words);
    }

    [Theory]
    [InlineData(BattleType.PVP, 1, "This attack ends your immunity.")]
    [InlineData(BattleType.PVP, -1, "")]
    [InlineData(BattleType.PVE, 1, "")]
    public void Before_an_attack_the_captain_reads_that_it_ends_their_immunity(BattleType type, int hoursLeft, string told)
    {
        OvMainShip ship = world.Board(shipLevel: 1);
        ship.ImmunityDate = world.Now.AddHours(hoursLeft);
        Assert.Equal(told, BattleTolls.Accept(new(), ship, new() { BattleType = type }).Words);
    }

    [Theory]
    [InlineData(RoomStatus.Upgrading, (int)RoomFlags.RequirePower, "At rest until the work is done: Shield")]
    [InlineData(RoomStatus.Normal, (int)RoomFlags.RequirePower, "")]
    [InlineData(RoomStatus.Upgrading, 0, "")]
    public void Before_a_battle_the_captain_reads_which_rooms_take_no_part_in_it(RoomStatus status, int flags, string told)
    {
        world.With(Design, new RoomDesign { RoomName = "Shield", ServerMaxSystemPower = 2, Flags = flags, ConstructionTime = 60 });
        OvMainShip ship = world.Board(shipLevel: 1);
        ship.OvMainRooms.Add(new()
            { RoomDesignId = Design, UpgradeRoomDesignId = Design, ServerRoomStatus = status, ConstructionStartDate = world.Now });
        Assert.Equal(told, BattleTolls.Accept(new(), ship, new()).Words);
    }
}
