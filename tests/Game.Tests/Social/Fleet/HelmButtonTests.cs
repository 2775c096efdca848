using Orvane.Game.Engine.Menus;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Crew.Profile;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Items.Options;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Net.Account;
using Orvane.Headless;
using Orvane.Model.Records.Items;
using Orvane.Model.Shared.Enums;

namespace Orvane.Game.Tests.Social.Fleet;

/// <summary>Members of each rank press whatever they find at the helm of their fleet's starbase.</summary>
[TakesLong]
public sealed class HelmButtonTests
{
    /// <summary>A request that the helm or the rank doesn't cover is an error in the game's log.</summary>
    [Theory]
    [InlineData(AllianceMembership.Lieutenant)]
    [InlineData(AllianceMembership.Major)]
    [InlineData(AllianceMembership.Commander)]
    [InlineData(AllianceMembership.ViceAdmiral)]
    [InlineData(AllianceMembership.FleetAdmiral)]
    public void Nothing_is_offered_at_the_helm_that_would_be_refused(AllianceMembership rank)
    {
        using RestartingServer server = new();
        Player player = Player.AtHome(5, server);
        player.JoinStarbase();
        Bench game = player.TakeHelm(player.Start(), rank);
        ButtonWalk walk = new(game);
        walk.PressAll(walk.ComeHome);
        // Rooms alike offer the same.
        foreach (int room in game.Ask(static () => My.Ship.Rooms.DistinctBy(static room => (room.RoomDesignId, room.RoomStatus))
            .Select(static room => room.RoomId).ToArray()))
            PressAllOf(() =>
            {
                // It can be stored meanwhile.
                if (Ship.roomEntities.OfType<RoomMainEntity>().FirstOrDefault(entity => entity.Id == room) is { } placed)
                    MainSceneUIManager.Instance!.RoomSelected(placed);
            });
        foreach (CharacterMainEntity member in game.Ask(static () => Ship.characterEntities.OfType<CharacterMainEntity>()
            .DistinctBy(static member => member.Character!.IsBorrowedCrew).ToArray()))
            PressAllOf(() => CharacterMenuPanel.Open(member));
        foreach (OvItem item in game.Ask(static () => My.Ship.Items.DistinctBy(static item => item.ItemDesign!.ItemType).ToArray()))
            PressAllOf(() => ItemOptionsMenuPanel.Open(item));
        Assert.Empty(game.Log.Where(static line => line.Level == LogLevel.Error).Select(static line => line.Text).Distinct());
        Assert.True(game.Ask(static () => UserManager.stationLogin), "Somebody was thrown out.");
        // One of a room and one of a menu in a menu.
        Assert.Contains(rank >= AllianceMembership.Major ? "ammoBuildButton" : "ammoInfoButton", walk.Pressed);
        Assert.Contains("showBankOffersButtonTextButton", walk.Pressed);

        void PressAllOf(Action open) => walk.PressAll(() =>
        {
            game.Do(open);
            game.Run(0.5f);
        });
    }

    private static ShipEntity Ship => MainSceneController.Instance!.playerShipEntity!;
}
