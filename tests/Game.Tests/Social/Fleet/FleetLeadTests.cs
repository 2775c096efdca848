using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Scene.Inventory;
using Orvane.Game.Net.Account;
using Orvane.Game.Social;
using Orvane.Game.Social.Fleet;
using Orvane.Game.Social.Fleet.Members;
using Orvane.Game.Social.News;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Game.Tests.Home.Scene.Carrying;
using Orvane.LocalServer;
using Player = Orvane.Headless.Player;

namespace Orvane.Game.Tests.Social.Fleet;

/// <summary>An admiral on a server of their own, so that the same neighbors come each time.</summary>
public sealed class FleetLeadTests : IDisposable
{
    private const int Gas = 2, Minerals = 3, Plenty = 200_000;

    private readonly RestartingServer server = new();

    public void Dispose() => server.Dispose();

    [Fact]
    public void A_captain_founds_a_fleet_in_the_embassy()
    {
        HomeVisit visit = new(shipLevel: 5, server: server, prepare: static player =>
            player.Change<OvUser>(static user => user.Credits = 1501));
        Bench game = visit.Game;
        visit.Do(static () => AllianceCouncilMenuPanel.Open());
        game.Run(1);
        game.Click("createButton");
        Write(game, "createNameField", "Wet Paint");
        game.Click("confirmCreateButton");
        Assert.Null(visit.Player.All<OvUser>()[0].Alliance);
        game.Click("createBadgeButton");
        game.Run(0.2f);
        game.Click("BadgeItem(Clone)");
        game.Click("confirmCreateButton");
        game.Run(1);
        Assert.Contains("founder of \"Wet Paint\"", game.TextOf("AlertPanel(Clone)/message"));
        foreach (OvUser user in new[] { visit.Player.Get<OvUser>(), visit.Ask(static () => My.User) })
            Assert.Equal(("Wet Paint", AllianceMembership.FleetAdmiral, 1), (user.AllianceName, user.AllianceMembership, user.Credits));
    }

    [Fact]
    public void What_is_half_written_is_there_when_its_writer_comes_back()
    {
        Bench game = new HomeVisit(Admiral()).Game;
        OpenAnnouncement();
        game.Click("announcementField");
        Write(game, "announcementField", "Tea at four");
        game.Run(0.1f);
        game.Press(Key.Escape);
        game.Run(1);
        Assert.True(game.IsShown("membersList"));
        game.Do(MenuPanelController.CloseAllMenuPanels);
        game.Run(1);
        OpenAnnouncement();
        Assert.Equal("Tea at four", game.Named("announcementField").Get<TextField>()!.Value);
        game.ClickThrough("announceButton");
        Assert.Contains("Tea at four", game.TextOf("announcementStrip"));
        // What has been sent is no draft any more: the field has what another leader has said since.
        game.Do(static () => MessageManager.Instance.AddNewMessage(new()
        {
            MessageId = int.MaxValue, MessageType = MessageType.Alliance, ActivityType = ActivityType.AllianceAnnouncement,
            AllianceId = My.User.AllianceId, MessageString = "Tea at five", MessageDate = My.Now,
        }, isPusher: false));
        game.Run(0.5f);
        game.ClickThrough("announcementButton");
        Assert.Equal("Tea at five", game.Named("announcementField").Get<TextField>()!.Value);

        void OpenAnnouncement()
        {
            game.Do(static () => AllianceMenuPanel.Open());
            game.Run(1);
            game.ClickThrough("announcementButton");
        }
    }

    [Fact]
    public void An_admiral_promotes_and_removes_members_and_tells_the_others_something()
    {
        Player admiral = Admiral();
        admiral.Change<OvUser>(static user => user.CrewDonated = user.AllianceSupplyDonation = 8888);
        HomeVisit visit = new(admiral);
        Bench game = visit.Game;
        visit.Do(static () => AllianceMenuPanel.Open());
        game.Run(1);
        Assert.DoesNotContain(game.Named("membersList").GetAllBelow<Text>(), static text => text.IsCut);
        AllianceMenuMembersSelection row = game.Named("membersList").GetAllBelow<AllianceMenuMembersSelection>().ElementAt(1);
        int member = row.Record.User.Id;
        float length = game.Named("membersList").Box.Size.Y;
        // A press on its middle would explain the days there.
        visit.Do(() => row.Object.Get<Button>()!.TryClick());
        game.Run(0.1f);
        // No rank is given away by a second press there.
        Assert.Equal(length, game.Named("membersList").Box.Size.Y);
        for (int i = 0; i < 3; i++) game.Click("promoteButton");
        Assert.Equal(AllianceMembership.Ensign, RankOf());
        game.Run(1.5f);
        Assert.Equal(AllianceMembership.Commander, RankOf());
        Assert.Equal(member, ((FleetMember?)game.Named("membersList").Get<ScrollList>()!.Chosen)?.User.Id);

        int told = NewsOfRanks();
        game.Click("promoteButton");
        game.Click("demoteButton");
        game.Run(1.5f);
        Assert.Equal(told, NewsOfRanks());

        // The second step is chosen while the first one is on its way.
        visit.Do(() =>
        {
            game.Named("demoteButton").Get<Button>()!.TryClick();
            game.Stage.Find<MemberOptions>()!.CheckIfNeedUpdateMembership();
            game.Named("demoteButton").Get<Button>()!.TryClick();
        });
        game.Run(1.5f);
        Assert.Equal(AllianceMembership.Lieutenant, RankOf());

        game.Click("demoteButton");
        game.Click("kickButton");
        game.Run(4);
        game.Click("okButton");
        game.Run(1);
        Assert.DoesNotContain(Members(), other => other.Id == member);

        game.Click("announcementStrip");
        Write(game, "announcementField", "The paint is dry.");
        game.Click("announceButton");
        game.Run(1);
        Assert.Contains("The paint is dry.", game.TextOf("announcementStrip"));
        Assert.DoesNotContain(game.Log, static line => line.Level > LogLevel.Info);

        int NewsOfRanks() => visit.Ask(static () => MessageManager.Instance.allianceMessageDict.Values
            .Count(static line => line.ActivityType == ActivityType.MembershipChanged));
        AllianceMembership RankOf() => Members().Single(other => other.Id == member).AllianceMembership;
        List<OvUser> Members() =>
            visit.Player.See(static own => People.All(own.World).Where(user => user.AllianceId == own.Get<OvUser>().AllianceId).ToList());
    }

    [Fact]
    public void An_admiral_buys_a_starbase_hastens_its_construction_and_takes_its_helm()
    {
        Player player = Admiral();
        int ship = player.Get<OvShip>().ShipId;
        foreach (int design in new[] { Gas, Minerals })
        {
            OvMainItem stack = player.All<OvMainItem>().Find(item => item.ItemDesignId == design)
                ?? new() { ItemDesignId = design, ShipId = ship };
            stack.Quantity = Plenty;
            player.Save(stack);
        }
        Bench game = OpenFleet(player);
        game.Click("AllianceMenuPanel(Clone)/starbaseButton");
        game.Run(1);
        Write(game, "nameTextField", "The Drying Room");
        game.Click("buyButton");
        game.Run(1);
        game.Click("AlertPanel(Clone)/button");

        game.RunUntilShown("starbaseConstructionRushButton");
        Assert.False(game.IsShown("editButton"));
        game.Click("starbaseConstructionRushButton");
        game.Run(0.5f);
        Assert.Equal("You require 264 more Ridudiv in your Fleet. You may donate Ridudiv to increase the Fleet's reserve.",
            game.TextOf("AlertPanel(Clone)/message"));
        game.Click("AlertPanel(Clone)/button");
        game.Run(0.5f);
        game.Click("boostGaugeButton");
        game.RunUntilHome();
        game.Do(static () => AllianceMenuPanel.Open());
        game.Run(1);
        game.Click("AllianceMenuPanel(Clone)/starbaseButton");
        TakeHelm(game, "The Drying Room");
    }

    [Fact]
    public void A_member_of_a_neighbors_fleet_takes_the_helm_of_its_starbase_and_gives_a_guest_a_post()
    {
        Player player = Player.AtHome(5, server);
        OvUser user = player.Get<OvUser>();
        user.AllianceId = 4;
        user.AllianceMembership = AllianceMembership.Lieutenant;
        user.LastLoginDate = player.Now;
        player.Save(user);
        Bench game = OpenFleet(player);
        game.Click("AllianceMenuPanel(Clone)/starbaseButton");
        TakeHelm(game, "The Shed");

        // There are more people aboard than beds.
        ShipHands hands = new(new(player, game));
        for (int i = 0; i < 3; i++)
        {
            hands.Choose(hands.Somebody, "characterRemoveButton");
            game.Run(2);
        }
        hands.Game.ClickThrough("characterInventoryButton");
        game.RunUntil(() => hands.StoredCrew != null);
        OvCharacter guest = hands.StoredCrew!.Get<StoredCrewCell>()!.Record;
        RoomMainEntity embassy = hands.Room(static room => room.RoomType == RoomType.Council);
        hands.TakeOut("characterInventoryButton", () => hands.StoredCrew);
        hands.PutDown(ShipHands.MiddleOf(embassy.Object!));
        Assert.Equal(embassy.Id, guest.RoomId);
        Assert.Contains(embassy.friendlyCharactersInRoom, member => member.Character == guest);
        Assert.DoesNotContain(game.Log, static line => line.Level > LogLevel.Info);
    }

    private static Bench OpenFleet(Player player)
    {
        Bench game = player.Start();
        game.RunUntilHome();
        // What greets the captain is for another test.
        game.Run(3);
        game.Do(static () => MenuPanelController.CloseAllMenuPanels());
        game.Run(1);
        game.Do(static () => AllianceMenuPanel.Open());
        game.Run(1);
        return game;
    }

    private static void TakeHelm(Bench game, string starbase)
    {
        game.RunUntilShown("editButton");
        game.Do(static () => AnnouncementsMenuPanel.alreadySeenThisSession = true);
        game.Click("editButton");
        game.Run(0.5f);
        game.Click("okButton");
        game.RunUntilHome();
        game.Do(() =>
            Assert.Equal((true, UserType.UserTypeAlliance, starbase),
                (UserManager.stationLogin, My.User.UserType, My.User.Name)));
        // The account is another one, but not the player.
        Assert.True(game.Ask(static () => AnnouncementsMenuPanel.alreadySeenThisSession));
        Assert.DoesNotContain(game.Log, static line => line.Level > LogLevel.Info);
    }

    /// <summary>A week after the founding, when all have come.</summary>
    private Player Admiral()
    {
        Player player = Player.AtHome(5, server);
        player.Found("Wet Paint");
        player.Clock.Move(TimeSpan.FromDays(8));
        OvUser user = player.Get<OvUser>();
        // Nothing greets them.
        user.LastLoginDate = player.Now;
        player.Save(user);
        return player;
    }

    private static void Write(Bench game, string field, string text) => game.Named(field).Get<TextField>()!.Value = text;
}
