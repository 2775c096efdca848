using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Offers;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Tests.Rules.Crew;

public sealed class DrawPriceTests
{
    private const int Common = 1, Elite = 2, Special = 3, Lounge = 4;

    [Theory]
    [InlineData("mineral", 1000, 200, 3, 0, 1300)]
    [InlineData("mineral", 1000, 120, 3, 0, 1200)]
    [InlineData("mineral", 1000, 5000, 30, 0, 17_000)]
    [InlineData("mineral", 1000, 5000, 45, 0, 17_000)]
    [InlineData("mineral", 1000, 5000, 1, 250, 1200)]
    [InlineData("gas", 1000, 5000, 1, 5000, 17_000)]
    [InlineData("ridudiv", 1000, 5000, 1, 5000, 1100)]
    [InlineData("mineral", 80, 200, 2, 0, 96)]
    [InlineData("mineral", 1000, 0, 3, 0, 0)]
    [InlineData("mineral", 2_000_000_000, 100, 45, 0, 2_000_000_000)]
    public void Whoever_has_good_crew_pays_more_up_to_a_limit(string currency, int quantity, int most, int crew, int retired, int price)
    {
        new TestWorld().With(Common, new CharacterDesign { Rarity = Rarity.Common })
            .With(Elite, new CharacterDesign { Rarity = Rarity.Elite })
            .With(Special, new CharacterDesign { Rarity = Rarity.Special }).With(Lounge, new RoomDesign { RoomType = RoomType.Recycling });
        OvMainShip ship = new() { ShipId = 7 };
        ship.OvMainCharacters.Replace([.. Enumerable.Repeat(Elite, crew).Append(Common).Append(Special)
            .Select((design, i) => new OvMainCharacter { CharacterId = i, CharacterDesignId = design, OwnerShipId = 7 }),
            new() { CharacterId = 99, CharacterDesignId = Elite, OwnerShipId = 8 }]);
        ship.OvMainRooms.Replace([new() { RoomDesignId = Lounge, CapacityUsed = retired }]);
        DrawDesign draw = new()
        {
            CostString = $"{currency}:{quantity}",
            MinCrewRarity = (int)Rarity.Elite,
            CostPercentageIncrease = 10,
            MaxCostPercentageIncrease = most,
        };
        Assert.Equal(price, DrawPrices.Of(draw, ship));
    }
}
