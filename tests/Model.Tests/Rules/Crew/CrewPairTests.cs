using Orvane.Model.Designs.Crew;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Tests.Rules.Crew;

public sealed class CrewPairTests
{
    private const int Ship = 1, One = 11, Other = 12;

    [Theory]
    [InlineData(Rarity.Hero, Rarity.Hero, 40, 0, true)]
    [InlineData(Rarity.Hero, Rarity.Epic, 40, 0, false)]
    [InlineData(Rarity.Special, Rarity.Special, 40, 0, false)]
    [InlineData(Rarity.Legendary, Rarity.Legendary, 40, 0, false)]
    [InlineData(Rarity.Hero, Rarity.Hero, 39, 0, false)]
    [InlineData(Rarity.Hero, Rarity.Hero, 40, 1, false)]
    public void Only_free_veterans_of_one_rarity_become_somebody_better(Rarity one, Rarity other, int level, int hoursAway, bool canMerge)
    {
        TestWorld world = new();
        world.With(One, new CharacterDesign { CharacterDesignId = One, Rarity = one })
            .With(Other, new CharacterDesign { CharacterDesignId = Other, Rarity = other });
        world.Ship = new OvMainShip { ShipId = Ship };
        OvMainCharacter first = new() { CharacterId = 1, CharacterDesignId = One, Level = 40, ShipId = Ship, OwnerShipId = Ship };
        OvMainCharacter second = new()
        {
            CharacterId = 2, CharacterDesignId = Other, Level = level, ShipId = Ship, OwnerShipId = Ship,
            AvailableDate = world.Now.AddHours(hoursAway),
        };
        Assert.Equal((canMerge, canMerge, false),
            (new CrewPair(first, second).CanMerge, new CrewPair(second, first).CanMerge, new CrewPair(first, first).CanMerge));
        second.Flags = (int)CharacterFlags.Favourite;
        Assert.False(new CrewPair(first, second).CanMerge);
        Assert.False(new CrewPair(second, first).CanMerge);
    }
}
