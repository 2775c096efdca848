using System.Xml.Linq;
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Ship;
using Player = Orvane.Headless.Player;

namespace Orvane.ServerTests.Home;

public sealed class ShipsOfOthersTests
{
    private const int Neighbor = 3, LeagueGame = 1;

    private readonly Player player = Player.AtHome();

    [Fact]
    public void Captains_and_their_ships_can_be_looked_at_but_not_their_secrets()
    {
        Player other = Player.AtHome(shipLevel: 3);
        other.Change<OvUser>(static account => account.Email = "somebody@orvane.example");
        // Since the last battle its hull has mended itself.
        other.Change<OvShip>(static ship => (ship.Hp, ship.UpdateDate) = (1, ship.UpdateDate.AddDays(-1)));
        int ridudiv = player.Get<OvUser>().Credits;

        XElement seen = player.Ask("/ShipService/ScanShip4", ("inspectedUserId", other.Id));
        Assert.Equal((other.Get<OvShip>().ShipId, other.See(static own => own.Ship.MaxHp / 100)),
            ((int)seen.Element("Ship")!.Attribute("ShipId")!, (double)seen.Element("Ship")!.Attribute("Hp")!));
        Assert.Equal(("", "0"),
            ((string?)seen.Element("User")!.Attribute("Email") ?? "", (string?)seen.Element("User")!.Attribute("Credits") ?? "0"));
        Assert.Equal(ridudiv - 2, player.Get<OvUser>().Credits);

        XElement[] neighbor = [.. new[] { 1, 2 }
            .Select(_ => player.Ask("/ShipService/InspectShip2", ("userId", Neighbor)).Element("Ship")!)];
        Assert.NotEmpty(neighbor[0].Element("Rooms")!.Elements());
        Assert.Equal(neighbor[0].ToString(), neighbor[1].ToString());
        Assert.Empty(player.See(owner => owner.World.Player(Neighbor).All<OvShip>()));
        Assert.Equal("This captain has left.", player.Ask("/ShipService/InspectShip2", ("userId", 9999)).Refusal());
    }

    [Fact]
    public void Made_up_captains_and_their_starbases_are_seen_as_they_fight()
    {
        const int Fleet = 1;
        Player raider = Player.AtHome(shipLevel: 5);
        raider.FoundStarbase("Home");
        int starbase = raider.See(static own => own.World.Get<Fleet>(Fleet).StarbaseId);
        Assert.Equal(Fought("CreateFriendlyBattle5", "friendUserId", Neighbor), Seen("InspectShip2", Neighbor));
        Assert.Equal(Fought("CreateRaidBattle4", "allianceId", Fleet), Seen("InspectStarbase", starbase));

        string Fought(string request, string key, int id) =>
            StrengthOf(XElement.Parse(raider.Ask($"/BattleService/{request}", (key, id)).Battle().DefendingShipXml));
        string Seen(string request, int id) => StrengthOf(raider.Ask($"/ShipService/{request}", ("userId", id)).Element("Ship")!);
        static string StrengthOf(XElement ship) => string.Join(" ",
            ship.Descendants("Character").Select(static member => member.Attribute("Level")).Prepend(ship.Attribute("Hp")));
    }

    [Fact]
    public void The_ships_of_the_league_are_others_than_the_one_at_home()
    {
        using RestartingServer regional = new(isRegional: true);
        Player player = Player.AtHome(server: regional);
        List<OvMainRoom> home = player.All<OvMainRoom>();
        XElement league = Ask("/WebApi/ShipService/UseSaveIndex", ("saveIndex", 2)).Element("Ship")!;
        Assert.Equal(home.Count, league.Element("Rooms")!.Elements().Count());
        int shield = (int)league.Element("Rooms")!.Elements().First(room => (int?)room.Attribute("RoomDesignId") == 5).Attribute("RoomId")!;
        Assert.Equal("That isn't there any more.",
            Ask("/WebApi/RoomService/RemoveRoom", ("shipId", home[0].ShipId), ("roomId", home[0].RoomId)).Refusal());
        Assert.Null(Ask("/WebApi/RoomService/RemoveRoom", ("shipId", (int)league.Attribute("ShipId")!), ("roomId", shield)).Refusal());
        Assert.Equal("That isn't there any more.",
            player.Ask("/RoomService/MoveRoom", ("roomId", shield), ("row", 1), ("column", 1)).Refusal());

        XElement empty = Ask("/WebApi/ShipService/ClearShip", ("saveIndex", 2)).Element("Ship")!;
        Assert.All(empty.Element("Rooms")!.Elements(), room => Assert.Equal("Inventory", (string?)room.Attribute("RoomStatus")));
        Assert.Equal(home.Select(room => room.Serialize()), player.All<OvMainRoom>().Select(room => room.Serialize()));

        XElement Ask(string path, params (string, object)[] values) => player.Ask(path, [("gameTypeInt", LeagueGame), .. values]);
    }
}
