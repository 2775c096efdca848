using System.Xml.Linq;
using Orvane.Game.Net.Account;
using Orvane.Headless;
using Orvane.Model.Records.Ship;

namespace Orvane.Game.Tests;

/// <summary>How a feature is tested: a new player of the real server, their game, and time that only the test moves.</summary>
public sealed class ExampleTests
{
    [Fact]
    public void A_room_that_was_begun_in_the_morning_is_as_old_as_the_test_says()
    {
        // Somebody with a ship of that level, its rooms, crew and stores. Change what the case needs.
        Player player = Player.AtHome(shipLevel: 3);
        OvRoom room = player.All<OvRoom>()[0];
        room.ConstructionStartDate = player.Now;
        player.Save(room);

        // The game itself: open panels, click by name, read what the player would read. Its managers are there within Do.
        Bench game = player.Play();
        game.Skip(TimeSpan.FromHours(8));
        game.Game.Do(() => Assert.Equal(player.Id, UserManager.Instance.user.Id));

        // What the server answers, and what it keeps.
        XElement reply = player.Ask("/SettingService/GetLatestVersion4", ("languageKey", "en"));
        Assert.Null(reply.Attribute("errorMessage"));
        Assert.Equal(8, (player.Now - player.Get<OvRoom>(room.RoomId).ConstructionStartDate).TotalHours, 0.01);
    }
}
