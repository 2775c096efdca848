using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.BattleReports;
using Orvane.Model.Shared.Enums;
using static Orvane.Model.Shared.BattleReports.BattleStatistics.ReportContext;

namespace Orvane.Model.Tests.Shared.BattleReports;

public sealed partial class BattleReportTests
{
    private readonly BattleReport report = new()
    {
        battleOutcome = OutcomeType.AttackerWon,
        lastFrame = 2399,
        attackingShipReport = new()
        {
            shipId = 1,
            manualCommandCount = 4,
            hullDamage = 101,
            currentShipHp = 50_001,
            maxShipHp = 100_000,
            roomReports =
            {
                [10] = new()
                {
                    roomType = 1,
                    roomCategory = 2,
                    isDestroyed = true,
                    activations = 3,
                    empDuration = 30,
                    missilesDeployed = 2,
                },
                [11] = new() { roomType = 1, roomCategory = 3, activations = 5, empDuration = 20 },
                [12] = new() { roomType = 7, roomCategory = 3 },
            },
            characterReports =
            {
                [20] = new() { collectionDesignId = 5, isInActiveCollection = true, damageHp = 150, isDead = true },
                [21] = new()
                {
                    collectionDesignId = 5,
                    isInActiveCollection = true,
                    specialAbilityType = SpecialAbilityType.HealRoomHp,
                    abilityTriggered = true,
                },
                [22] = new() { collectionDesignId = 7, isInActiveCollection = true },
                [23] = new() { collectionDesignId = 8, isAndroid = true, damageHp = 900, isDead = true },
            },
        },
        defendingShipReport = new() { shipId = 2, hullDamage = 70_000, manualCommandCount = 9 },
    };

    [Theory]
    [InlineData("BattleOutcome==1 && FriendlyCrewDeaths<=1 && EnemyCrewDeaths == 0 && count(FriendlySurvivingCrewCollection:6) == 0", 1)]
    [InlineData("battleoutcome==1 and battletime<=59", 1)]
    [InlineData("hulldamage", 700)] // the enemy's
    [InlineData("enemyhulldamage", 700)]
    [InlineData("friendlyhulldamage", 2)]
    [InlineData("friendlyshiphppercentage", 51)]
    [InlineData("enemyshiphppercentage", 0)] // no hull at all
    [InlineData("friendlyempduration", 2)]
    [InlineData("friendlycrewdamage", 2)]
    [InlineData("friendlyandroiddamage", 9)]
    [InlineData("enemymanualcommandcount", 4)] // only attackers give commands
    [InlineData("friendlymissilesdeployed", 2)]
    [InlineData("count(friendlyroomsoftype:1) + count(friendlydestroyedroomsoftype:1)", 3)]
    [InlineData("count(friendlyroomsofcategory:3)", 2)]
    [InlineData("count(friendlyroomactivationsoftype:1)", 8)]
    [InlineData("count(friendlyroomsoftype)", 0)]
    [InlineData("count(friendlyactivecrewcollection)", 2)]
    [InlineData("count(friendlyactivecrewcollection:5)", 1)]
    [InlineData("count(enemywinitems:12)", 5)]
    [InlineData("count(winitems:012)", 0)]
    [InlineData("misspelt==0", 1)]
    public void A_task_reads_what_happened_in_the_battle(string condition, int value)
    {
        report.LogWinItems(12, 2);
        report.LogWinItems(12, 3);

        Assert.Equal(value, report.EvalInt(condition));
    }

    [Fact]
    public void Each_thing_in_a_battle_finds_its_own_entry()
    {
        report.defendingShipReport.roomReports[10] = new() { roomType = 9 };

        Assert.Equal(1, report.GetRoomReport(1, 10)!.roomType);
        Assert.Equal(9, report.GetRoomReport(2, 10)!.roomType);
        Assert.Null(report.GetShipReport(3));
        Assert.Same(report.defendingShipReport, report.ReportForContext(None));
    }

    [Fact]
    public void A_battle_begins_with_an_entry_for_everything_aboard()
    {
        new TestWorld().With(1, new ItemDesign { ItemDesignId = 1 })
            .With(2, new ItemDesign { ItemDesignId = 2, Flags = (int)ItemDesignFlagType.UsedItem })
            .With(3, new CharacterDesign { CharacterDesignId = 3, CollectionDesignId = 5 })
            .With(4, new CharacterDesign { CharacterDesignId = 4, CollectionDesignId = 6 });
        OvBattleShip ship = new() { ShipId = 1, InitialHP = 900 };
        ship.OvBattleRooms.Add(new()
            { RoomId = 10, ModuleItems = [new() { ItemDesignId = 1 }, new() { ItemDesignId = 2 }, new() { ItemDesignId = 1 }] });
        ship.OvBattleCharacters.Replace([new() { CharacterId = 20, CharacterDesignId = 3 },
            new() { CharacterId = 21, CharacterDesignId = 4 }]);

        BattleReport fresh = new(new OvBattle { AttackingShipId = 1, AttackingOvShip = ship, DefendingShipId = 2 });

        BattleReport.ShipReport own = fresh.GetShipReport(1)!;
        Assert.Equal((900, 2), (own.currentShipHp, own.totalStartingCrews));
        Assert.Equal(["10-0", "10-1", "10-2"], own.moduleReports.Keys);
        Assert.Equal(2, fresh.GetRoomReport(1, 10)!.startingModules); // one was broken already
        Assert.Equal(0, fresh.StartingCrews(DefendingShip));
    }
}
