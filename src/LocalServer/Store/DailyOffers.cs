using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Account;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>What is on offer today. It changes at midnight, and the shop's stock is filled up every hour.</summary>
public sealed class DailyOffers(World world)
{
    /// <summary>The merchant's ship has room for so many boxes.</summary>
    private const int Boxes = 4;

    /// <summary>After how many minutes one of the offers is gone: neighbors shop too.</summary>
    private const int MinutesForOne = 7;

    /// <summary>How many offers come each hour.</summary>
    public const int Stock = 10;

    /// <summary>What the box holds that a visitor drops each day.</summary>
    public const int RidudivInBox = 5;

    /// <summary>The thing that lies beside them, as a reward entry: as a rule something small.</summary>
    public string ItemInBox
    {
        get
        {
            const int Rolls = 10_000;
            ItemDesign[] small =
                [.. world.Tables.All<ItemDesign>().Where(static design => design.HasFlag(ItemDesignFlagType.DropshipReward))];
            return $"{small.Draw(static design => design.DropChance, Almanac.Draw(Rolls, Day) / (double)Rolls).ItemDesignId}x1";
        }
    }

    private readonly LimitedOffer[] offers = [.. world.Tables.All<LimitedOffer>()];

    public LimitedOffer Limited => offers[Day % offers.Length];

    /// <summary>Goods that come in boxes. The next days' shop has them too.</summary>
    public LimitedOffer[] Cargo => [.. Enumerable.Range(1, offers.Length - 1).Select(ahead => offers[(Day + ahead) % offers.Length])
        .Where(static offer => offer.Goods.StartsWith("item:", StringComparison.Ordinal)).Take(Boxes)];

    /// <summary>Who is looking for a ship today, for minerals and for ridudiv.</summary>
    public CharacterDesign CommonCrew => Crew(Rarity.Common, Rarity.Elite);

    public CharacterDesign HeroCrew => Crew(Rarity.Unique, Rarity.Hero);

    public int Left => Math.Max(0, Stock - world.CurrentTime.Minute / MinutesForOne - Sales.Sold);

    private int Day => (int)(world.CurrentTime - DateTime.UnixEpoch).TotalDays;

    private HourlySales Sales
    {
        get
        {
            int hour = (int)(world.CurrentTime - DateTime.UnixEpoch).TotalHours;
            return world.Find<HourlySales>(hour) ?? new() { HourlySalesId = hour };
        }
    }

    /// <summary>One of today's: whoever picks by the day gets another one tomorrow.</summary>
    public T Pick<T>(IEnumerable<T> candidates) => candidates.ToArray() is { Length: > 0 } all
        ? all[Day % all.Length] : throw new ServerException($"The tables have no {typeof(T).Name} for today.");

    /// <summary>
    /// The player gets one of the shop's last ones, and everybody in the shop sees how many are left. Whoever has had their share is known
    /// by a purchase at the day's end.
    /// </summary>
    public void SellLimited(Player player)
    {
        if (Left < 1) throw new Refusal("This is sold out. There will be more at the full hour.");
        DateTime tomorrow = player.Now.Date.AddDays(1);
        if (player.Get<OvUser>().LastCatalogPurchaseDate >= tomorrow)
            throw new Refusal("You have had your share of today. Others want some, too.");
        DailyShare share = player.Find<DailyShare>(player.Id) is { } known && known.Day == player.Now.Date
            ? known : new() { DailyShareId = player.Id, Day = player.Now.Date };
        share.Bought++;
        player.Save(share);
        bool hasAll = Limited.Quantity > 0 && share.Bought >= Limited.Quantity;
        player.Change(user => user.LastCatalogPurchaseDate = hasAll ? tomorrow : player.Now);
        HourlySales sales = Sales;
        sales.Sold++;
        player.World.Save(sales);
        world.Push(ChannelNames.Catalog, new() { MessageType = MessageType.Catalog, ActivityArgument = $"{Left}" });
    }

    private CharacterDesign Crew(Rarity from, Rarity to) => Pick(world.Tables.All<CharacterDesign>().Where(design =>
        design.Rarity >= from && design.Rarity <= to && design.HasFlag(CharacterDesignFlagType.AvailableInDropship)));
}
