/*
 * Checks that the JSON records of the regional services can be read. One test finds the record
 * types by reflection, so a new one is covered without being listed; an empty object is enough to
 * make the serializer build its contract and expose clashing names. The other reads a whole table.
 */
using Orvane.Game.Regional.Events.Theme;
using Orvane.Game.Regional.LiveOps.Tables;
using Orvane.Model.Shared.Json;

namespace Orvane.Game.Tests.Regional.LiveOps.Tables;

public sealed class ActivityRecordTests
{
    /// <summary>Those with arguments are made by the game itself.</summary>
    public static TheoryData<Type> Records => [.. typeof(ActivityProfile).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(OvJsonObject)) && !type.IsAbstract && type.GetConstructor(Type.EmptyTypes) != null)];

    /// <summary>Two members whose names differ only in their case would not be found before a server answers.</summary>
    [Theory]
    [MemberData(nameof(Records))]
    public void Every_record_of_the_regional_services_can_be_read(Type record) =>
        Assert.NotNull(System.Text.Json.JsonSerializer.Deserialize("{}", record, GameJson.Options));

    [Fact]
    public void A_table_has_its_head_and_its_rows_in_the_servers_order()
    {
        _ = Benches.With();
        ThemeShopData shop = OvJsonObject.Create<ThemeShopData>("""
            {"Title":"Harvest","Code":1,"activityId":2005,"ToDate":"2026-02-01T00:00:00","Data":{
              "9":{"ThemeShopDesignID":9,"RewardString":"gas:5|mineral:0","PromotionType":"Golden","AvailableFrom":""},
              "3":{"ThemeShopDesignID":"3"}}}
            """)!;

        Assert.Equal(("Harvest", (int)ActivityID.ThemeShop, new DateTime(2026, 2, 1)), (shop.Title, shop.activityId, shop._toDate));
        // The rows keep the order in which they were sent and are not sorted by key. An id may
        // come as a number or as text.
        Assert.Equal(["9", "3"], shop.Data.Values.Select(row => row.ThemeShopDesignID));
        ThemeShopDesign first = shop.Data["9"];
        // The reward with quantity 0 is dropped, which leaves the gas, and an empty AvailableFrom
        // means that the offer has begun.
        Assert.Equal((5, PROMOTIONTYPE.Golden, true), (Assert.Single(first.Rewards).quantity, first.promotionType, first.HasStarted));
    }
}
