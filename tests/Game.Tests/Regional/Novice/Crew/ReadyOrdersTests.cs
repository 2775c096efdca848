/*
 * Opens the AI menu of a room or a crew member, goes to its easy page and checks which ready-made
 * orders can be taken there. Open does the way in; the tests then press an offer or a level button
 * and read the room's actions or the text on screen. The last test needs no scene and asks the
 * research rules of a server of its own.
 */
using Orvane.Game.Ai;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Regional.Novice.Crew;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Model.Rules;

namespace Orvane.Game.Tests.Regional.Novice.Crew;

/// <summary>A new captain who would rather choose orders than write them.</summary>
public sealed class ReadyOrdersTests(SharedRegion region) : IClassFixture<SharedRegion>
{
    private const string Offer = "NoviceEasyAIEditButtonItem(Clone)";

    private readonly RestartingServer server = region.Server;
    /// <summary>
    /// Created at first use and then kept, so a test that touches neither Visit nor Game starts no
    /// home scene.
    /// </summary>
    private HomeVisit Visit => field ??= new(server: server);
    private Bench Game => Visit.Game;

    [Fact]
    public void A_rack_takes_the_orders_that_the_player_has_read()
    {
        RoomEntity rack = Visit.Home.playerShipEntity!.roomEntities.Find(static room => room.Room?.RoomType == RoomType.Missile)!;
        Open(rack);
        Game.Click(Offer);
        Game.Run(0.2f);
        // Copied into an array before anything is confirmed, so that later changes to the room's
        // actions can't reach it.
        int[] before = [.. rack.Room!.RoomActions.Select(static line => line.ActionTypeId)];
        Game.Click("confirmButton");
        Game.Run(1);
        // The first confirmation changes nothing yet. The room gets its new actions only after
        // okButton has been pressed as well.
        Assert.Equal(before, rack.Room.RoomActions.Select(static line => line.ActionTypeId));
        Game.ClickThrough("okButton");
        Game.Settle(1);
        Assert.Null(Game.Stage.Find<NoviceEasyAIEditMenuPanel>());
        Assert.Equal([1, 68, 12], rack.Room!.RoomActions.Select(static line => line.ActionTypeId));
        Game.Click("easyButton");
        Game.Settle(1);
        // Back on the easy page, the offer is marked as the one in use.
        Assert.True(Game.Named($"{Offer}/useImage").IsShown);
    }

    [Fact]
    public void The_second_level_waits_for_the_laboratory()
    {
        Open(Visit.Home.playerShipEntity!.characterEntities[0]);
        Assert.Equal("Household Rules", Game.TextOf($"{Offer}/titleText"));
        Game.Click("python2Button");
        Game.Run(0.2f);
        Assert.Contains("Wise Lines", Game.TextOf("message"));
    }

    [Fact]
    public void Whoever_begins_anew_after_the_second_level_is_told_what_it_wants()
    {
        // This has to be set before the menu opens, because the remembered tab decides which level
        // the easy page begins with.
        Game.Do(() => Game.Stage.Platform.Prefs.Set("NoviceEasyAITab", 2));
        Open(Visit.Home.playerShipEntity!.characterEntities[0]);
        Assert.Contains("Wise Lines", Game.TextOf("message"));
        Assert.False(Game.IsShown(Offer));
        Game.Click("AlertPanel(Clone)/button");
        Game.Run(1);
        Game.Click("python1Button");
        Game.Run(0.2f);
        Assert.True(Game.IsShown(Offer));
    }

    /// <summary>The laboratory of such a ship could find out about them.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_the_regional_edition_teaches_the_second_level(bool isRegional)
    {
        const int WiseLines = 95;
        using RestartingServer edition = new(isRegional);
        Player captain = Player.AtHome(7, edition);
        Assert.Equal(isRegional, captain.See(static player =>
        {
            using LocalServer.Player.Scope rules = player.Rules();
            // The lab level is the same 6 in both cases, so only the edition can make the
            // difference.
            return player.All<OvResearch>().CanBegin(player.World.Get<ResearchDesign>(WiseLines), labLevel: 6);
        }));
    }

    private void Open(GameEntity who)
    {
        Game.Do(() => AIMenuPanel.Open(who));
        Game.Run(1);
        Game.Click("easyButton");
        Game.Settle(1);
    }
}
