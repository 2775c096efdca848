using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Crew.Profile;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Items.Options;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Net.Account;
using Orvane.Model.Rules.Fleets;
using Rest = Orvane.LocalServer.Rest;

namespace Orvane.Game.Tests.Social.Fleet;

/// <summary>Members of each rank press whatever they find at the helm of their fleet's starbase.</summary>
[TakesLong]
public sealed class HelmButtonTests
{
    /// <summary>Those who may do more than the one before.</summary>
    private static readonly AllianceMembership[] ranks =
        [.. Enum.GetValues<HelmDeed>().Where(static deed => deed != HelmDeed.None).Select(HelmRules.RankFor).Distinct().Order()];

    /// <summary>
    /// A request that the helm or the rank doesn't cover is an error in the game's log. Each button is pressed by the lowest rank that
    /// comes by it on an ordinary day: broken modules, empty racks, larger hulls and the regional edition have some more.
    /// </summary>
    [Fact]
    public void Nothing_is_offered_at_the_helm_that_would_be_refused()
    {
        using RestartingServer server = new();
        Player player = Player.AtHome(5, server);
        player.JoinStarbase();
        Bench game = player.TakeHelm(player.Start(), ranks[0]);
        // Something that everybody could give away at home, or make steel of. A laboratory where a shield was, and an empty boost gauge.
        player.Do(static own =>
        {
            const int IronOre = 5, Coolant = 24, Shield = 5, Laboratory = 1504;
            LocalServer.Player starbase = own.World.Player(own.World.Find<OvAlliance>(own.Get<OvUser>().AllianceId)!.AllianceShipUserId);
            starbase.Receive(new(CurrencyType.Item, 3, IronOre), Rest.Comes);
            starbase.Receive(new(CurrencyType.Item, 1, Coolant), Rest.Comes);
            OvMainRoom room = starbase.All<OvMainRoom>().Find(static room => room.RoomDesignId == Shield)!;
            room.RoomDesignId = Laboratory;
            starbase.Save(room);
            starbase.Change(user => user.LastBoostDate = own.Now);
        });
        ButtonWalk walk = new(game);
        foreach (AllianceMembership rank in ranks)
        {
            player.Change<OvUser>(user => user.AllianceMembership = rank);
            game.Do(() => UserManager.OriginalOvUser!.AllianceMembership = rank);
            walk.Reopen();
            walk.PressAll(walk.ComeHome);
            foreach (int room in game.Ask(static () => My.Ship.Rooms.DistinctBy(static room => (room.RoomType, room.RoomStatus))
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
            foreach (OvItem item in game.Ask(static () => My.Ship.Items
                .DistinctBy(static item => (item.ItemDesign!.ItemType, item.ItemDesign.ItemSubType)).ToArray()))
            {
                walk.Reopen();
                PressAllOf(() => ItemOptionsMenuPanel.Open(item));
            }
        }
        Assert.Empty(game.Log.Where(static line => line.Level == LogLevel.Error).Select(static line => line.Text).Distinct());
        Assert.True(game.Ask(static () => UserManager.stationLogin), "Somebody was thrown out.");
        // Those whose rank reaches for them have come by these, too.
        Assert.Empty(new[]
        {
            "ammoBuildButton", "paintButton", "researchMenuBuyButton", "roomsSubMenuBuyButton",
            "showBankOffersButtonTextButton", "upgradeCombineButton",
        }.Except(walk.Pressed));

        void PressAllOf(Action open) => walk.PressAll(() =>
        {
            game.Do(open);
            game.Run(0.5f);
        });
    }

    private static ShipEntity Ship => MainSceneController.Instance!.playerShipEntity!;
}
