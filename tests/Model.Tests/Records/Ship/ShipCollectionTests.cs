using Orvane.Model.Records.Ship;

namespace Orvane.Model.Tests.Records.Ship;

public sealed class ShipCollectionTests
{
    [Fact]
    public void A_crew_is_read_by_name_and_id_whoever_came_first()
    {
        OvMainShip ship = new();
        ship.OvMainCharacters.Replace([new() { CharacterId = 3, CharacterName = "bo" }, new() { CharacterId = 2, CharacterName = "Cy" }]);
        Assert.Equal([3, 2], ship.Characters.Select(member => member.CharacterId));

        ship.OvMainCharacters.Add(new() { CharacterId = 1, CharacterName = "bo" });
        Assert.Equal([1, 3, 2], ship.Characters.Select(member => member.CharacterId));
        Assert.Same(ship.Characters, ship.Characters);

        ship.OvMainCharacters.RemoveAt(0);
        Assert.Equal([1, 2], ship.Characters.Select(member => member.CharacterId));
    }
}
