using Orvane.Game.Home.Items;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport.Realtime;
using Orvane.Headless;
using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Research;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Enums;

namespace Orvane.Game.Tests.Net.Transport;

/// <summary>A game has what the server has, whatever it has missed.</summary>
public sealed class ChangeTests
{
    /// <summary>What can happen to a player without their game's doing.</summary>
    private static readonly Action<LocalServer.Player, Random>[] fates =
    [
        static (own, dice) => own.Receive(new(CurrencyType.Ridudiv, dice.Next(1, 9))),
        static (own, dice) => own.Receive(new(CurrencyType.Mineral, dice.Next(1, 99)), isPaid: true),
        static (own, dice) => own.Pay(new(CurrencyType.Gas, dice.Next(1, 9))),
        static (own, dice) => own.Receive(new(CurrencyType.Item, dice.Next(1, 3)) { resourceId = Pick(own.All<OvMainItem>(), dice).ItemDesignId }),
        static (own, dice) => own.Receive(new(CurrencyType.Character, 1) { resourceId = Pick(own.All<OvMainCharacter>(), dice).CharacterDesignId }),
        static (own, dice) => own.Receive(new(CurrencyType.Room, 1) { resourceId = Pick(own.All<OvMainRoom>(), dice).RoomDesignId }),
        static (own, dice) =>
        {
            OvMainCharacter member = Pick(own.All<OvMainCharacter>(), dice);
            member.Xp += 7;
            own.Save(member);
        },
        static (own, dice) =>
        {
            ResearchDesign design = Pick([.. own.World.Tables.All<ResearchDesign>()], dice);
            if (own.All<OvResearch>().Exists(known => known.ResearchDesignId == design.ResearchDesignId)) return;
            own.Save(new OvResearch { ResearchDesignId = design.ResearchDesignId, ShipId = own.Ship.ShipId, ResearchState = ResearchState.Completed });
        },
        static (own, _) =>
        {
            if (own.All<OvMainCharacter>().FindLast(static member => member.RoomId == 0) is { } stored) own.Delete(stored);
        },
        static (own, _) => own.Change(static user => user.Trophy += 3),
    ];

    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void Two_games_hold_what_the_server_holds_although_notices_are_lost_doubled_and_late(int seed)
    {
        Random dice = new(seed);
        (Player Player, Bench Game)[] both = [Begin(), Begin()];
        for (int step = 0; step < 40; step++)
        {
            (Player player, Bench game) = both[dice.Next(2)];
            if (dice.Next(3) > 0) player.Do(own => fates[dice.Next(fates.Length)](own, dice));
            else game.Do(() =>
            {
                OvItem gift = Pick([.. ShipManager.Instance.PlayerShip.Items.Where(static item => 
                    item.Quantity > 0 && ((item.ItemDesign?.Flags ?? 0) & (int)ItemDesignFlagType.Giftable) != 0)], dice);
                ItemManager.Instance.GiftItem(gift.ItemId, both.First(other => other.Player != player).Player.Id, ended =>
                {
                    if (ended.Succeeded) gift.Quantity--;
                });
            });
            if (dice.Next(4) == 0) game.Run(0.1f);
        }
        foreach ((Player player, Bench game) in both)
        {
            game.Do(static () => HeartbeatManager.Instance.CheckHeartbeat(null));
            game.Run(1);
            game.Settle(0.2f);
            Assert.Empty(new Books(game, player).Compare());
        }

        (Player, Bench) Begin()
        {
            Player player = Player.AtHome(shipLevel: 5);
            player.Do(static own => own.Save(new OvMainItem
            {
                ItemDesignId = own.World.Tables.All<ItemDesign>().First(static design => (design.Flags & (int)ItemDesignFlagType.Giftable) != 0).ItemDesignId,
                Quantity = 50,
                ShipId = own.Ship.ShipId,
            }));
            Bench game = player.PlayAboard();
            game.Do(static () => PusherManager.Instance.SetupPusher());
            BadLine.Give(game, dice);
            game.Show("MainScene");
            game.Await(() => game.Ask(() => PusherManager.Instance.IsSubscribed(ChannelNames.OfUser(player.Id))));
            return (player, game);
        }
    }

    private static T Pick<T>(List<T> all, Random dice) => all[dice.Next(all.Count)];
}
