using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Home.Scene;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Home.Rooms.Ships;

public sealed class ShipDownloadTests
{
    [Fact]
    public void A_ship_comes_with_all_that_is_aboard()
    {
        Player player = Player.AtHome(shipLevel: 3);
        player.PlayAboard().Game.Do(() =>
        {
            OvMainShip ship = My.Ship;
            Assert.Equal(player.All<OvMainRoom>().Count, ship.Rooms.Length);
            Assert.All(ship.Rooms, room => Assert.NotNull(room.RoomDesign));
            Assert.All(ship.Characters, member => Assert.Equal(3, member.CharacterParts.Count));
            Assert.True(ship.columns > 0 && ship.TotalMinerals > 0);
        });
    }

    [Fact]
    public void A_ship_that_is_looked_at_or_fetched_anew_has_its_gear_and_modules_in_their_places()
    {
        const int Stapler = 1401, Tripwire = 2311;
        HomeVisit visit = new(prepare: static player =>
        {
            OvMainCharacter member = player.All<OvMainCharacter>()[0];
            member.EquippedItemIds = [Keep(Stapler)];
            player.Save(member);
            OvMainRoom room = player.All<OvMainRoom>()[0];
            room.ModuleItemIds = [Keep(Tripwire)];
            player.Save(room);

            int Keep(int design) => player.Save(new OvMainItem { ItemDesignId = design, Quantity = 1, ShipId = member.ShipId }).ItemId;
        });
        OvShip? seen = null;
        visit.Do(() => ShipManager.Instance.InspectShip(visit.Player.Id, false, ended => seen = ended.Value?.ship));
        visit.Game.Settle();
        Assert.Equal((1, 1), Count(seen!));
        visit.Do(HomeScene.ComeAboardAgain);
        visit.Game.Settle();
        Assert.Equal((1, 1), visit.Ask(static () => Count(My.Ship)));

        static (int Gear, int Modules) Count(OvShip ship) =>
            (ship.Characters.Sum(static member => member.EquippedItems.Count), ship.Rooms.Sum(static room => room.ModuleItems.Count));
    }
}
