/*
 * Checks ready-made orders from both ends: what the server grants or refuses a player, and whether
 * crew with orders win more fights. The request tests start a player's game, queue calls with Do
 * and let Settle finish the exchange, so results may be read only after it. The last test needs no
 * player and plays trial fights straight from the shipped tables.
 */
using Orvane.Game.Ai;
using Orvane.Game.Ai.Owners;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Regional.LiveOps;
using Orvane.Model.Rules.Items;
using DesignTables = Orvane.LocalServer.DesignTables;

namespace Orvane.Game.Tests.Ai;

public sealed class PresetTests
{
    private const int Laser = 6, LaserBook = 3802, HouseholdRules = 3801, EnemyGunHasPower = 58;

    [Fact]
    public void A_laser_takes_the_orders_of_the_beginners_book_and_no_other_room_does()
    {
        using RestartingServer region = new(isRegional: true);
        Player player = Player.AtHome(server: region);
        OvMainRoom laser = player.Save(new OvMainRoom
        {
            RoomDesignId = Laser,
            ShipId = player.Get<OvShip>().ShipId,
            ServerRoomStatus = RoomStatus.Normal,
        });
        Bench game = player.PlayAboard();
        List<string> heard = [];
        Ask(laser);
        // The research is saved between two otherwise equal requests, so it alone can turn the
        // refusal into an answer.
        player.Save(new OvResearch { ResearchDesignId = ItemUsage.OrdersResearch, ResearchState = ResearchState.Completed });
        Ask(laser);
        Ask(player.All<OvMainRoom>()[0]);
        // Each entry joins the message and the number of orders returned. A refusal therefore ends
        // in 0, while the granted request has no message and shows just the count that the room
        // now holds.
        Assert.Equal(["This isn't for you yet.0", $"{player.Get<OvMainRoom>(laser.RoomId).RoomActions.Count}",
            "These orders are for another room.0"], heard);
        Assert.Equal(EnemyGunHasPower, player.Get<OvMainRoom>(laser.RoomId).RoomActions[1].ConditionTypeId);

        void Ask(OvMainRoom room)
        {
            game.Do(() => AIManager.Instance.UseOneClickAIRequest(room.RoomId, LaserBook, null,
                lines => heard.Add($"{lines.Message}{lines.Value!.Count}")));
            game.Settle();
        }
    }

    [Fact]
    public void A_room_keeps_its_orders_when_the_server_refuses_it_others()
    {
        Bench game = Player.AtHome().PlayAboard();
        game.Show("MainScene");
        RoomMainEntity gun = new Hands(game).Room(static room => room is { RoomType: RoomType.Missile, RoomActions.Count: > 0 });
        // Copied before the request, because the room's own list is what a wrongly accepted preset
        // would change.
        OvRoomAction[] orders = [.. gun.Room!.RoomActions];
        game.Do(() => AiOwner.Of(gun)!.UsePreset(LaserBook, static _ => { }));
        game.Settle();
        Assert.Equal(orders, gun.Room.RoomActions);
    }

    [Fact]
    public void Whatever_needs_power_in_a_battle_can_choose_among_ready_made_orders()
    {
        Bench game = Player.AtHome().PlayAboard();
        game.Do(static () => AIManager.Instance.GetOneClickAIRequest(null));
        game.Settle();
        // Only root designs that require power are checked. Levels 1 and 2 must both be offered
        // for each, and further levels do no harm.
        game.Do(static () => Assert.All(RoomManager.Instance.roomDesignList
            .Where(static room => room.RoomDesignId == room.RootRoomDesignId && room.HasFlag(RoomFlags.RequirePower)),
            static room => Assert.Superset(new HashSet<int> { 1, 2 }, ActivityManager.Instance.beginnerAIListData!.BeginnerAIList
                .Where(offer => offer.RootRoomDesignId == room.RoomDesignId).Select(static offer => offer.Lv).ToHashSet())));
    }

    [Fact]
    public void Crew_who_keep_the_household_rules_win_many_more_battles_than_crew_without_orders()
    {
        DesignTables tables = DesignTables.Shipped;
        OrderTrial trial = new(new(tables), tables, level: 7, rounds: 5);
        // The margin is added to the result without orders: if that were 0.4, the rules would have
        // to reach more than 0.7.
        Assert.True(trial.Wins(tables.Find<ItemDesign>(HouseholdRules)) > trial.Wins(null) + 0.3);
    }
}
