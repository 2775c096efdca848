using Orvane.Game.Adventure;
using Orvane.Game.Home.Items.Market;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Tests.Net.Transport;

public sealed class ParsingTests
{
    private readonly Player player = Player.AtHome();
    private readonly Bench game;

    public ParsingTests() => game = player.PlayAboard();

    [Fact]
    public void Records_that_come_as_a_text_reach_those_who_keep_them() => game.Do(() =>
    {
        SituationManager.Instance.ParseSituations(
            """<Situations><Situation SituationId="91"/><Situation SituationId="92"/></Situations>""");
        SituationManager.Instance.ParseSituation("""<Situation SituationId="93"/>""");
        Assert.Equal([91, 92, 93], SituationManager.Instance.Situations.Select(static told => told.SituationId).Order().TakeLast(3));
        MarketManager.Instance.ParseSales("""<Sales><Sale SaleId="7" ItemDesignId="5"/></Sales>""");
        Assert.Equal(7, MarketManager.Instance.GetSalesForItemDesign(5).Single().SaleId);
        RewardHelper.ProcessRewards([new OvRoom { RoomId = 94, RoomDesignId = 1, ShipId = My.Ship.ShipId }]);
        Assert.NotNull(My.Ship.GetRoomByRoomId(94));
    });

    [Fact]
    public void What_the_player_has_to_spend_can_be_asked_for()
    {
        player.Change<OvUser>(static user => user.Credits = 77);
        bool hasEnded = false;
        game.Do(() => ShipManager.Instance.GetCurrentResources(() => hasEnded = true));
        game.Settle();
        Assert.Equal((true, 77), (hasEnded, game.Ask(static () => My.User.Credits)));
        game.Do(static () => ShipManager.Instance.UpdateCurrentResources(5, 6, 7));
        Assert.Equal((5, 6, 7), game.Ask(static () => (My.User.Credits, My.Ship.TotalMinerals, My.Ship.TotalGas)));
    }
}
