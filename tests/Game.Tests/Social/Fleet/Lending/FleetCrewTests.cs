/*
 * Drives a simulated game client against a test server to check how crew are borrowed from and
 * lent to a fleet through the embassy, the room of type Council. Each test prepares a player in
 * HomeVisit, acts through the client's panels, then compares what the client shows with what the
 * server or the client's ship holds. Game state is read and changed inside Ask and Do, while Run,
 * Settle, Await and Skip let time pass between steps. An assertion placed before the matching wait
 * would see the state from before the answer.
 */
using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Net.Transport.Realtime;
using Orvane.Game.Social.Fleet.Lending;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Tests.Social.Fleet.Lending;

public sealed class FleetCrewTests
{
    /// <summary>
    /// Design id of the headgear the lent member wears, used both to create the item and to
    /// recognise it on the borrower's ship.
    /// </summary>
    private const int WoolCap = 1101;

    [Fact]
    public void Crew_of_another_member_comes_aboard_for_a_day()
    {
        // On a server of its own there are still neighbors without a fleet.
        using RestartingServer server = new();
        HomeVisit visit = new(shipLevel: 5, server: server, prepare: static player =>
        {
            player.Found($"Fleet {player.Id}");
            // The clock moves before LastLoginDate is written, so the login counts as happening
            // now; in the other order it would lie eight days back.
            player.Clock.Move(TimeSpan.FromDays(8));
            // Nothing greets them.
            player.Change<OvUser>(user => user.LastLoginDate = player.Now);
            // All seats of the embassy are taken, which keeps no guest away.
            int embassy = player.See(static own => own.All<OvMainRoom>().Find(static room => room.RoomType == RoomType.Council)!.RoomId);
            foreach (OvMainCharacter member in player.All<OvMainCharacter>().Take(3))
                player.Change<OvMainCharacter>(one => one.RoomId = embassy, member.CharacterId);
        });
        visit.Ask(static () =>
            AllianceRequestMenuPanel.Open(MainSceneController.Instance!.playerShipEntity!.roomEntities.Find(static room =>
                room.RoomDesign!.RoomType == RoomType.Council)!));
        // The list has to load before the two-day skip, otherwise the menu would never hold
        // entries that have gone stale.
        visit.Game.Run(1);
        // The machine sleeps, and whoever was on the list is home by now.
        visit.Game.Skip(TimeSpan.FromDays(2));
        visit.Game.Settle(1);
        // The menu is gone before the answer comes.
        visit.Do(() =>
        {
            // Click and destroy share one Do, so no game step runs between them and the answer
            // finds its menu gone.
            visit.Game.Named("borrowButton").Get<Button>()!.TryClick();
            MenuPanelController.GetVisibleMenuPanel()!.DestroyMenu(null);
        });
        visit.Game.Settle(1);
        Assert.Equal("Request Successful", visit.Game.TextOf("AlertPanel(Clone)/title"));
        visit.Game.Click("AlertPanel(Clone)/button");
        OvMainCharacter guest =
            Assert.Single(visit.Player.See(static own => own.All<OvMainCharacter>().FindAll(static member => member.IsBorrowedCrew)));
        // The guest's id comes from the server's records and is looked up in the client's ship, so
        // this fails if the two disagree.
        Assert.True(visit.Ask(() => My.Ship.GetCharacterbyCharacterId(guest.CharacterId)!.IsBorrowedCrew));
        Assert.Equal(1, visit.Ask(static () => My.User.CrewReceived));
        // The figure is kept in a local because the list it comes from is empty once the guest has
        // left.
        CrewFigure figure =
            Assert.Single(visit.Ask(static () => MainSceneController.Instance!.playerShipEntity!.AlliedCharacterEntities)).Figure!;
        // A press on them opens no card that would lie over the rooms.
        visit.Do(() => figure.OnPointer(PointerMoment.Down));
        visit.Game.Run(1);
        Assert.Null(figure.statsPanel);

        // Sent back, the guest leaves their seat to the next one.
        visit.Do(() => CharacterManager.Instance.MoveCharacterToRoom(guest.CharacterId, 0, SimpleManager.ReloadAfter));
        visit.Game.Settle();
        // The player sees them beamed home.
        Assert.Equal((true, false), (figure.Object.Exists(), figure.Object.Active));
        Assert.DoesNotContain(visit.Player.All<OvMainCharacter>(), member => member.CharacterId == guest.CharacterId);
        Assert.Null(visit.Ask(() => My.Ship.GetCharacterbyCharacterId(guest.CharacterId)));
        Assert.Empty(visit.Ask(static () => MainSceneController.Instance!.playerShipEntity!.AlliedCharacterEntities));
        // Any warning or error logged along the way fails the test, including one raised by the
        // answer that outlived its menu.
        Assert.DoesNotContain(visit.Game.Log, static line => line.Level > LogLevel.Info);
    }

    [Fact]
    public void An_embassy_without_guests_says_so_and_shows_who_is_lent_later()
    {
        HomeVisit visit = new(shipLevel: 5, prepare: static player => player.Found($"Fleet {player.Id}"));
        Player other = Player.AtHome(5);
        other.Ask("/AllianceService/JoinAlliance", ("allianceId", visit.Player.Get<OvUser>().AllianceId));
        visit.Do(static () => PusherManager.Instance.SetupPusher());
        // The channel name is built from the player's fleet id, so the player must have a fleet by
        // now. Waiting here puts the subscription in place before anyone is lent.
        visit.Game.Await(() => visit.Ask(static () => PusherManager.Instance.IsSubscribed(ChannelNames.OfFleet(My.User.AllianceId))));
        visit.Game.ShowPanel(nameof(AllianceRequestMenuPanel));
        visit.Game.Settle(1);
        Assert.Equal("There are no donated crews currently available in this Fleet.", visit.Game.TextOf("AlertPanel(Clone)/message"));
        visit.Game.Click("AlertPanel(Clone)/button");
        visit.Game.Settle(1);
        // Dismissing the alert must take the empty menu with it, since nothing in it could be
        // chosen.
        Assert.False(visit.Game.IsShown(nameof(AllianceRequestMenuPanel) + "(Clone)"));
        // A null from RefuseToLend means no objection. The member must also be able to wear
        // headgear, or one of the two requests below would be refused.
        int lent = other.See(static own => own.Ship.Characters.First(member =>
            CrewLeave.RefuseToLend(own.Ship, member) == null && member.CharacterDesign!.CanWear(ItemSubType.EquipmentHead)).CharacterId);
        // Save returns the stored row, whose ItemId the wear request needs; the design id alone
        // would not name this one cap.
        int cap = other.Save(new OvMainItem { ItemDesignId = WoolCap, Quantity = 1, ShipId = other.Get<OvShip>().ShipId }).ItemId;
        Assert.Null(other.Ask("/CharacterService/WearItem", ("characterId", lent), ("itemId", cap)).Refusal());
        Assert.Null(other.Ask("/AllianceService/GiveCharacter", ("characterId", lent)).Refusal());
        visit.Game.ShowPanel(nameof(AllianceRequestMenuPanel));
        visit.Game.Await(() => visit.Game.IsShown("borrowButton"));
        visit.Game.Click("borrowButton");
        visit.Game.Settle(1);
        Assert.Equal("Request Successful", visit.Game.TextOf("AlertPanel(Clone)/title"));
        Assert.Contains("\nBest place for ", visit.Game.TextOf("AlertPanel(Clone)/message"));
        visit.Game.Click("AlertPanel(Clone)/button");
        visit.Game.Run(1);
        Assert.Equal((false, false),
            (visit.Game.IsShown("AlertPanel(Clone)"), visit.Game.IsShown(nameof(AllianceRequestMenuPanel) + "(Clone)")));
        // Both Single calls throw unless there is exactly one guest wearing exactly one item, so
        // the cap must have come along with its wearer.
        Assert.Equal(WoolCap, visit.Ask(static () =>
            My.Ship.Characters.Single(static member => member.IsBorrowedCrew).EquippedItems.Single().ItemDesignId));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_is_chosen_in_the_embassy_serves_the_fleet_and_its_sign_asks_for_no_more_than_it_can_spare(bool isInLeague)
    {
        using RestartingServer? server = isInLeague ? new(isRegional: true) : null;
        // Outside the league the server is null, which HomeVisit accepts and the using declaration
        // ignores.
        HomeVisit visit = new(shipLevel: 5, server: server, prepare: static player =>
        {
            player.Found($"Fleet {player.Id}");
            // The club's members may lend one more, but nobody reminds them of that.
            player.Change<OvUser>(user => user.VipExpiryDate = player.Now.AddDays(9));
        });
        if (isInLeague)
        {
            visit.Player.JoinLeague(visit.Game);
            visit.Game.GoToLeague(ChinaLeagueGameType.LeagueGame);
        }
        // The room is looked up after the possible move to the league, so it and its sign belong
        // to the ship as it stands then. The pattern also skips rooms without a design.
        RoomMainEntity embassy = visit.Ask(() => visit.Home.playerShipEntity!.roomEntities
            .OfType<RoomMainEntity>().First(static room => room.RoomDesign is { RoomType: RoomType.Council, ManufactureCapacity: 2 }));
        SceneObject sign = embassy.Figure!.notification!;
        Assert.Equal(("Donate", true), (sign.GetBelow<Text>()!.Value, sign.Active));
        visit.Do(() => MainSceneUIManager.Instance!.RoomSelected(embassy));
        visit.Game.Run(1);
        // Each pair of lendButton and okButton lends one member, so this path lends two.
        visit.Game.ClickThrough("roomDonateButton", "lendButton", "okButton", "lendButton", "okButton");
        visit.Game.Run(1);
        OvCharacter[] lent = visit.Ask(static () => My.Ship.DonatedOwnedCrew.ToArray());
        Assert.Equal((2, false), (lent.Length, sign.Active));
        Assert.All(lent, static member => Assert.Equal(0, member.RoomId));
        // The ids of those standing in rooms are gathered into an array inside Ask, then
        // intersected with the lent ids; a lent member still drawn in a room would be left over.
        Assert.Empty(visit.Ask(() => visit.Home.playerShipEntity!.roomEntities
            .SelectMany(static room => room.friendlyCharactersInRoom, static (_, member) => member.Id).ToArray())
            .Intersect(lent.Select(static member => member.CharacterId)));
        // One more is a benefit of the club at home.
        visit.Game.Click("lendButton");
        visit.Game.Run(1);
        // With two lent, the club member at home has a limit above 2 and the third press raises no
        // alert. In the league the limit is not above 2, so the same press brings one up, although
        // VipExpiryDate is set in both cases.
        Assert.Equal(!isInLeague, visit.Ask(static () => CrewLeave.MostLent(My.Ship)) > lent.Length);
        Assert.Equal(isInLeague, visit.Game.IsShown("AlertPanel(Clone)"));
    }
}
