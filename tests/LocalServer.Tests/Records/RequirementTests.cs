using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Galaxy;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Requirements;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Wire;

namespace Orvane.ServerTests.Records;

/// <summary>
/// The server refuses what the game offers, or the game hides what the
/// server would sell, as soon as the two read a requirement differently.
/// </summary>
public sealed class RequirementTests
{
    [Theory]
    [InlineData("", true)]
    [InlineData("shiplevel>=3", true)]
    [InlineData("ShipLevel >= 4", false)]
    [InlineData("item:9x10", true)]
    [InlineData("item:9x11", false)]
    [InlineData("item:9", true)]
    [InlineData("item:131", false)]
    [InlineData("item:9==10 and allitems:9x10", true)]
    [InlineData("gas>=100 && gascapacity>=gas && mineralcapacity<1", false)]
    [InlineData("(gas+mineral)>=1000", true)]
    [InlineData("mission:7", true)]
    [InlineData("mission:17", false)]
    [InlineData("event:20302 and promotion:5", true)]
    [InlineData("isvip==1 OR ridudiv>500", true)]
    [InlineData("!isvip", false)]
    [InlineData("(shiplevel>=9)or(trophy==200)", true)]
    [InlineData("secondssincelastpurchase<-60", true)]
    [InlineData("secondssincelastpurchase<-120", false)]
    [InlineData("research:9", true)]
    [InlineData("research:154", false)]
    [InlineData("marker:2x1", true)]
    [InlineData("marker:2x2", false)]
    [InlineData("skin:4", true)]
    [InlineData("skin:5", false)]
    [InlineData("system:12x40", true)]
    [InlineData("room:2>=1 and allrooms:2>room:2", true)] // one lift is in store
    [InlineData("room:999999==0", false)] // nobody can tell
    [InlineData("charactersoflevel:1x2 and allcharactersofrarity:6==0", true)]
    [InlineData("vipseasonpass:1", false)]
    [InlineData("vipseasonpass:1==0", true)]
    [InlineData("mispelt:5 or shiplevel>=3", true)]
    [InlineData("item:many or shiplevel>=3", false)]
    [InlineData("(shiplevel>=3", false)]
    public async Task The_game_and_the_server_agree_on_what_a_player_has(string requirement, bool isMet)
    {
        int id = seasoned.Value;
        (bool server, Copy game) = await TestServer.Instance.Do(world =>
        {
            LocalServer.Player player = world.Player(id);
            return (player.Meets(requirement), new Copy(player));
        });

        Lookups.Current = game;
        Assert.Equal((isMet, isMet), (server, ExpressionHelper.EvaluateExpression(game.PlayerShip, game.CurrentUser, requirement)));
    }

    private static readonly Lazy<int> seasoned = new(() =>
    {
        Headless.Player player = Headless.Player.AtHome(shipLevel: 3);
        return TestServer.Instance.Do(world =>
        {
            LocalServer.Player owner = world.Player(player.Id);
            OvUser user = owner.Get<OvUser>();
            user.CompletedMissionDesignIds = [3, 7, 12];
            user.CompletedMissionEventIds = [20302];
            user.ActivatedPromotionsString = "5,6";
            user.VipExpiryDate = world.CurrentTime.AddDays(1);
            user.LastPurchaseDate = world.CurrentTime.AddSeconds(-90);
            owner.Save(user);
            OvShip ship = owner.Get<OvShip>();
            // Others who play in the same world don't attack them.
            ship.ImmunityDate = world.CurrentTime.AddYears(1);
            owner.Save(ship);
            owner.Save(new OvUserStarSystem { StarSystemId = 12, ExplorationPercentage = 40 });
            owner.Save(new OvMainItem { ItemDesignId = 9, Quantity = 10, ShipId = ship.ShipId });
            owner.Save(new OvMainRoom { RoomDesignId = 2, ServerRoomStatus = RoomStatus.Inventory });
            owner.Save(new OvResearch { ResearchDesignId = 9, ResearchState = ResearchState.Completed });
            owner.Save(new OvResearch
            {
                ResearchDesignId = 10,
                ResearchState = ResearchState.Researching,
                ResearchStartDate = world.CurrentTime,
            });
            owner.Save(new OvSystemMarker { ExpiryDate = world.CurrentTime.AddDays(1), MarkerType = MarkerType.CombatObjective });
            owner.Save(new OvSystemMarker
            {
                ExpiryDate = world.CurrentTime.AddDays(1),
                MarkerType = MarkerType.CombatObjective,
                IsCollectedLocal = true,
            });
            owner.Save(new UserSkin { UserId = owner.Id, SkinSetId = 4 });
            return owner.Id;
        }).Result;
    });

    /// <summary>What the player's game holds after the server has sent it.</summary>
    private sealed class Copy(LocalServer.Player player) : Lookups
    {
        private readonly DesignTables tables = player.World.Tables;
        private readonly Dictionary<Type, object> lists = new()
        {
            [typeof(OvResearch)] = Sent<OvResearch>(player),
            [typeof(OvSystemMarker)] = Sent<OvSystemMarker>(player),
            [typeof(OvUserStarSystem)] = Sent<OvUserStarSystem>(player),
            [typeof(UserSkin)] = Sent<UserSkin>(player),
        };

        public override DateTime CurrentTime { get; } = player.Now;
        public override OvUser CurrentUser { get; } = Sent(player.Get<OvUser>());
        public override OvMainShip PlayerShip { get; } = Sent(player.Ship);
        public override T? Find<T>(int id) where T : class => tables.Find<T>(id);
        public override IReadOnlyList<T> ListOf<T>() => (List<T>)lists[typeof(T)];

        private static List<T> Sent<T>(LocalServer.Player player) where T : OvObject, new() => player.All<T>().ConvertAll(Sent);
        private static T Sent<T>(T record) where T : OvObject, new() => OvObject.Deserialize<T>(record.Serialize())!;
    }
}
