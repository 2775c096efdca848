/*
 * Checks that TradeRules finds ways to gain ridudiv by buying, making or winning something and
 * selling it, and also prices far above what a thing is worth. The tables in sound hold one or
 * more examples of each source, priced so that none gives a fault. Each case changes one piece of
 * text, writes all tables to a temporary folder, loads them and looks for the expected fault. As
 * the tables lean on each other's prices, a changed number in sound can shift the results of
 * several cases.
 */
using Orvane.Data;
using Orvane.Data.Rules;

namespace Orvane.Check.Tests;

/// <summary>Caps are worth 5 and sell for 4, a hat of three caps is worth 15 and sells for 13, and all of it is traded.</summary>
public sealed class TradeRulesTests
{
    /// <summary>
    /// Many prices sit right at their limit. Five of item 28 at 3 make 15, what the hat is worth.
    /// The live offer asks 13, what the hat brings. Ten coins buy a cap that brings 4, so the Deeds
    /// offer with a cap and ten coins brings 8, its MakeUpPrice. Skin 7 belongs to a set for 12,
    /// and the sticker that holds it brings 11. The challenge costs 160 and gives 150 and a cap,
    /// 154 together.
    /// </summary>
    private static readonly Dictionary<string, string> sound = new()
    {
        ["ItemDesigns"] = """
            <ItemDesign ItemDesignId="1" ItemSubType="EquipmentHead" MarketPrice="5" FairPrice="5" DropChance="100" Flags="1"/>
            <ItemDesign ItemDesignId="2" ItemSubType="EquipmentHead" MarketPrice="15" FairPrice="15" Flags="1" Ingredients="1x3"/>
            <ItemDesign ItemDesignId="3" ItemSubType="Sticker" MarketPrice="13" Flags="1" ModuleArgument="7"/>
            <ItemDesign ItemDesignId="4" ItemSubType="InstantPrize" MarketPrice="10" DropChance="9" Flags="1" Content="item:1x2"/>
            <ItemDesign ItemDesignId="5" ItemSubType="InstantXP" MarketPrice="5" Flags="AllowTrading, RecyclingBuild"/>
            <ItemDesign ItemDesignId="28" MarketPrice="3" DropChance="40" Flags="1"/>
            """,
        ["CharacterDesigns"] = """<CharacterDesign CharacterDesignId="1" Rarity="Hero"/>""",
        ["LimitedOffers"] = """<LimitedOffer LimitedOfferId="1" Goods="item:1" Price="gas:1500" Quantity="3"/>""",
        ["StarSystemMarkerGenerators"] = """
            <StarSystemMarkerGenerator StarSystemMarkerGeneratorId="1" MarkerType="MerchantShip"
                CostString="item:28x5" RewardString="item:2"/>
            """,
        ["SkinSets"] = """<SkinSet SkinSetId="1" CostString="ridudiv:12"/>""",
        ["Skins"] = """<Skin SkinId="7" SkinSetId="1" SkinType="Sticker"/>""",
        ["Settings"] = """
            <Setting SettingId="1" RushTierCost="5" MinTrophiesForRidudivTrading="9"/>
            """,
        ["LiveEvents"] = """
            <LiveEvent LiveEventId="2002" Kind="Theme"/>
            <LiveEvent LiveEventId="4005" Kind="PurchasePanel"/>
            """,
        ["LiveOffers"] = """
            <LiveOffer LiveOfferId="100101" RewardString="item:2" RidudivPrice="13"/>
            <LiveOffer LiveOfferId="200201" RewardString="item:1" Goal="Deeds" RewardCoins="10" MakeUpPrice="8"/>
            <LiveOffer LiveOfferId="200501" RewardString="item:1" CoinPrice="10"/>
            <LiveOffer LiveOfferId="400501" RewardString="ridudiv:200" Goal="Spent" Amount="50"/>
            <LiveOffer LiveOfferId="400701" RewardString="item:1" RidudivPrice="6" Amount="1"/>
            """,
        ["WheelPrizes"] = """
            <WheelPrize WheelPrizeId="1" RewardString="ridudiv:1" Weight="9" Limit="9"/>
            <WheelPrize WheelPrizeId="2" RewardString="item:2" Weight="1" Limit="1" Grade="1"/>
            <WheelPrize WheelPrizeId="3" RewardString="item:2" Weight="1" Limit="1" Grade="2"/>
            """,
        ["StarRewards"] = """<StarReward StarRewardId="101" RewardString="item:2" Stars="10"/>""",
        ["StoreItems"] = """
            <StoreItem StoreItemId="1" Price="2" CurrentyItemDesignId="61" RewardString="item:2"/>
            <StoreItem StoreItemId="2" Price="1" CurrentyItemDesignId="61" RewardString="item:1"/>
            """,
        ["ChallengeDesigns"] = """<ChallengeDesign ChallengeDesignId="1" RewardString="item:1|ridudiv:150" EntryFee="160"/>""",
        ["PromotionDesigns"] = """
            <PromotionDesign PromotionDesignId="1" PromotionType="Offer" ProductKey="sale00" RewardString="ridudiv:20|item:2"/>
            """,
        ["RewardDesigns"] = """
            <RewardDesign RewardDesignId="1" SeasonDesignId="1" PriceString="points:6" ArgumentString="item:1"/>
            <RewardDesign RewardDesignId="2" SeasonDesignId="1" PriceString="points:10" ArgumentString="ridudiv:20"/>
            """,
    };

    /// <summary>
    /// The amounts follow from the tables. Two caps at 5 make a hat for 10 that brings 13. Thirty
    /// caps at 4 bring 120 a day. A prize of two caps and 9 ridudiv brings 17. A thousand coins buy
    /// a hundred caps, so with the cap beside them they bring 404, or 58 a day over seven days; 700
    /// gives 100 a day in the same way. Two of item 61 buy a hat that brings 13, so each counts 6.5
    /// and nine cost 58.5. From 5 to 10 points are five steps at RushTierCost 5, which makes 25.
    /// </summary>
    [Theory]
    [InlineData("", "", null)]
    [InlineData("\"1x3\"", "\"1x2\"", "can be had for 10 ridudiv and brings 13")]
    [InlineData("Content=\"item:1x2\"", "Content=\"item:1x2|ridudiv:9\"", "can be had for 10 ridudiv and brings 17")]
    [InlineData("gas:1500", "ridudiv:3", "item:1 costs 3 ridudiv and brings 4")]
    [InlineData("Quantity=\"3\"", "Quantity=\"30\"", "brings 120 ridudiv a day")]
    [InlineData("item:28x5", "item:28x2", "item:2 costs 6 ridudiv and brings 13")]
    [InlineData("item:28x5", "item:28x8", "item:2 costs 24 ridudiv and is worth 15")]
    [InlineData("item:28x5\" RewardString=\"item:2", "mineral:9\" RewardString=\"character:1", "brings 320 ridudiv a day")]
    [InlineData("points:6", "points:5", "holds 20 ridudiv, and its tier is sold for 25")]
    [InlineData("ridudiv:12", "ridudiv:9", "item:3 costs 9 ridudiv and brings 11")]
    [InlineData("RidudivPrice=\"13\"", "RidudivPrice=\"12\"", "item:2 costs 12 ridudiv and brings 13")]
    [InlineData("MakeUpPrice=\"8\"", "MakeUpPrice=\"7\"", "item:1 costs 7 ridudiv and brings 8")]
    [InlineData("Goal=\"Deeds\" RewardCoins=\"10\"", "Goal=\"Deeds\" RewardCoins=\"1000\"", "Theme brings 58 ridudiv a day for Deeds")]
    [InlineData("ridudiv:200", "ridudiv:700", "PurchasePanel brings 100 ridudiv a day for Spent")]
    [InlineData("ridudiv:1\" Weight", "ridudiv:4\" Weight", "costs 6 ridudiv and brings 8")]
    [InlineData("Limit=\"9\"", "Limit=\"1\"", "costs 6 ridudiv and brings 8.6")]
    [InlineData("Price=\"1\" CurrentyItemDesignId", "Price=\"9\" CurrentyItemDesignId", "item:1 costs 58.5 ridudiv and is worth 5")]
    [InlineData("ridudiv:150", "ridudiv:500", "challenges bring 416 ridudiv a day")]
    [InlineData("ridudiv:20|item:2", "ridudiv:20|item:2x2", "takes 20 ridudiv from the till and brings 46")]
    [InlineData("MinTrophiesForRidudivTrading", "RidudivMarketPriceCap", "new captains may give away all they have")]
    public void Whatever_sells_for_more_than_it_costs_is_told(string right, string wrong, string? fault)
    {
        string folder = Directory.CreateTempSubdirectory("orvane-").FullName;
        // The replacement runs over every table, so a search text must be long enough to hit only
        // the row that is meant: "ridudiv:20" alone would also change the live offer of 200. An
        // empty one marks the sound case, since Replace throws on it.
        foreach ((string table, string rows) in sound)
            File.WriteAllText($"{folder}/{table}.xml", $"<{table}>{(right == "" ? rows : rows.Replace(right, wrong))}</{table}>");
        Report report = new([]);
        TradeRules.Check(new(Schema.Load(Path.Combine(AppContext.BaseDirectory, "tables.txt")), report, folder), report);
        Directory.Delete(folder, true);
        // The sound case must stay free of faults, or the others would prove little. They ask for
        // one fault with the expected words, because a cheaper item can make further trades pay. A
        // search text that no longer occurs in the tables changes nothing, and its case then fails
        // for want of a fault.
        if (fault == null) Assert.Empty(report.Faults);
        else Assert.Contains(report.Faults, text => text.Contains(fault));
    }
}
