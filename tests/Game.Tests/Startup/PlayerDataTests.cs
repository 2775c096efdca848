/*
 * Checks how a player's belongings reach the game, through DataUnionManager.DownloadCombinedData
 * or list by list. The first test empties the ship in memory and expects the download to fill it
 * again. The second holds the reply back until a rocket is finished and expects that rocket to be
 * counted once. The last asks the server for the separate lists by their own paths, without
 * starting a game.
 */
using Orvane.Game.Galaxy;
using Orvane.Game.Startup;

namespace Orvane.Game.Tests.Startup;

public sealed class PlayerDataTests
{
    [Fact]
    public void All_that_a_player_owns_comes_in_one_reply()
    {
        Player player = Player.AtHome(shipLevel: 3);
        player.Save(new OvUserStarSystem { StarSystemId = 3, ExplorationPercentage = 40 });
        Bench game = player.PlayAboard();
        List<string> heard = [];
        int rooms = 0, crew = 0, orders = 0, goods = 0;
        game.Do(() =>
        {
            OvMainShip ship = My.Ship;
            rooms = ship.Rooms.Length;
            crew = ship.Characters.Length;
            orders = ship.Rooms.Sum(room => room.RoomActions.Count);
            goods = ship.Items.Sum(item => item.Quantity);
            // The numbers must be noted before this. With no rooms, no crew and quantities of 0,
            // equal numbers afterwards can come only from the reply; the orders go with their
            // rooms.
            ship.OvMainRooms.Replace([]);
            ship.OvMainCharacters.Replace([]);
            foreach (OvMainItem item in ship.OvMainItems) item.Quantity = 0;
            DataUnionManager.Instance.DownloadCombinedData(ended => heard.Add(ended.Message));
        });
        game.Settle();
        // A list rather than a flag, so that an end that is reported twice fails as well as one
        // that isn't reported.
        Assert.Equal([""], heard);
        game.Do(() =>
        {
            OvMainShip ship = My.Ship;
            Assert.Equal((rooms, crew, orders),
                (ship.Rooms.Length, ship.Characters.Length, ship.Rooms.Sum(room => room.RoomActions.Count)));
            Assert.Equal(goods, ship.Items.Sum(item => item.Quantity));
            Assert.Equal(40, GalaxyManager.Instance.GetStarSystemExploredPercentage(3));
        });
    }

    [Fact]
    public void A_rocket_that_is_finished_while_the_reply_is_on_its_way_counts()
    {
        const int Nutcracker = 2011, SecondsForOne = 30;
        using RestartingServer server = new();
        Player player = Player.AtHome(server: server);
        int rack = player.See(static own => own.All<OvMainRoom>().Find(static room => room.RoomType == RoomType.Missile)!.RoomId);
        // Two rockets in the queue from this moment on, stored before the game starts and reads
        // its rooms.
        player.Change<OvMainRoom>(room => (room.ManufactureString, room.ManufactureStartDate) = ($"{Nutcracker}x2", player.Now), rack);
        Bench game = player.PlayAboard();
        int before = Aboard();
        // The reply is held for 35 seconds and the game runs for 40. The first rocket is done
        // after 30, while the reply is still out, and the second would take 60, so exactly one
        // more is expected.
        DateTime arrival = player.Now.AddSeconds(SecondsForOne + 5);
        // Null lets a path through at once; the function holds its answer for as long as it gives
        // true.
        server.Holds = path => path.EndsWith("/ListAllUserDataFirst", StringComparison.Ordinal) ? () => player.Now < arrival : null;
        game.Do(static () => DataUnionManager.Instance.DownloadCombinedData(null));
        game.Run(SecondsForOne + 10);
        game.Settle();
        Assert.Equal(before + 1, Aboard());

        // Finished rockets get into the quantity through the queue, so that is brought up to date
        // first. The room is looked up by its number each time, as the download may have put
        // another object in its place. The item must exist even before the first rocket is done,
        // or this throws.
        int Aboard() => game.Ask(() =>
        {
            ((OvMainRoom)My.Ship.GetRoomByRoomId(rack)!).UpdateManufactureQueue();
            return My.Ship.GetItemByItemDesignId(Nutcracker)!.Quantity;
        });
    }

    /// <summary>
    /// Each row has a path and the name of an element that must stand directly below the root of
    /// the answer. Names are compared without their namespace.
    /// </summary>
    [Theory]
    [InlineData("/AchievementService/ListAchievementsOfAUser", "Achievements")]
    [InlineData("/ResearchService/ListAllResearches", "Researches")]
    [InlineData("/MessageService/ListImportantMessagesForUser", "Messages")]
    [InlineData("/GalaxyService/ListUserStarSystems", "UserStarSystems")]
    [InlineData("/GalaxyService/ListStarSystemMarkersAndUserMarkers", "StarSystemMarkers")]
    [InlineData("/TaskService/ListTasksOfAUser", "Tasks")]
    [InlineData("/SituationService/ListSituations", "Situations")]
    [InlineData("/UserService/ListUserSkins", "UserSkins")]
    [InlineData("/ItemService/ListItemsOfAShip", "Items")]
    [InlineData("/CharacterService/ListAllCharactersOfUser", "Characters")]
    [InlineData("/RoomService/ListRoomsViaAccessToken", "Rooms")]
    [InlineData("/RoomService/ListAllRoomActionsOfShip", "RoomActions")]
    [InlineData("/CharacterService/ListCharacterActionsByShipId", "CharacterActions")]
    public void Each_kind_can_be_had_alone(string path, string list) =>
        Assert.Contains(Player.AtHome().Ask(path).Elements(), kind => kind.Name.LocalName == list);
}
