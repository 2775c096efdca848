namespace Orvane.Game.Tests.Home.Scene.Status;

public sealed class StatusTests
{
    [Fact]
    public void The_bar_shows_what_the_player_has_without_being_told()
    {
        HomeVisit visit = new(shipLevel: 5, minerals: 700);
        Bench game = visit.Game;
        game.Run(5);
        Assert.Equal("700", game.TextOf("mineralText"));
        visit.Do(() => My.Ship.TotalMinerals -= 250);
        game.Run(0.02f);
        Assert.Equal("450", game.TextOf("mineralText"));
        visit.Do(() => My.Ship.TotalMinerals += 300);
        game.Run(0.3f);
        Assert.InRange(int.Parse(game.TextOf("mineralText"), System.Globalization.CultureInfo.InvariantCulture), 451, 749);
        game.Run(0.5f);
        Assert.Equal("750", game.TextOf("mineralText"));
    }

    [Fact]
    public void The_menu_of_an_entry_takes_the_place_of_a_rooms()
    {
        HomeVisit visit = new();
        visit.Game.Click(visit.Home.playerShipEntity!.roomEntities.First(room =>
            room.RoomDesign!.RoomType == RoomType.Research).Object!.Name);
        visit.Game.Run(0.5f);
        Assert.True(visit.Game.IsShown("selectionMenu"));
        visit.Game.Click("mineralPanel");
        visit.Game.Run(0.5f);
        Assert.True(visit.Game.IsShown("resourceSubMenuPanel"));
        Assert.False(visit.Game.IsShown("selectionMenu"));
    }

    [Fact]
    public void A_double_click_on_an_entry_opens_its_menu_and_another_one_closes_it()
    {
        Bench game = new HomeVisit().Game;
        foreach (bool isOpen in new[] { true, false })
        {
            game.Click("ridudivPanel");
            game.Click("ridudivPanel");
            game.Run(1);
            Assert.Equal(isOpen, game.IsShown("resourceSubMenuPanel"));
        }
    }

    [Fact]
    public void The_menu_of_an_entry_tells_the_last_unit_of_what_the_bar_rounds()
    {
        Bench game = new HomeVisit(shipLevel: 9, minerals: 123_456).Game;
        game.Click("mineralPanel");
        game.Run(1);
        Assert.Equal("123K", game.TextOf("mineralText"));
        Assert.StartsWith("123,456/", game.TextOf("resourceSubMenuCurrentAmountText"));
    }

    [Fact]
    public void The_captains_card_names_the_league()
    {
        HomeVisit visit = new();
        visit.Do(() => Assert.Equal(My.User.OvLeague!.LeagueName, visit.Game.TextOf("leagueName")));
    }

    [Fact]
    public void Applicants_are_not_shown_the_way_to_the_fleets_starbase()
    {
        HomeVisit visit = new(prepare: static player => player.FoundStarbase("Wet Paint"));
        Assert.True(visit.Game.IsShown("starbaseButton"));
        visit.Do(static () => My.User.AllianceMembership = AllianceMembership.Candidate);
        visit.Game.Run(0.5f);
        Assert.False(visit.Game.IsShown("starbaseButton"));
    }
}
