using System.Xml.Linq;
using Orvane.Headless;
using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;

namespace Orvane.Data.Rules;

/// <summary>Whatever stands in the tables comes to somebody who only plays, and each hull leads on to a larger one.</summary>
public static class ReachRules
{
    /// <summary>What these tables give is for players of the regional edition alone.</summary>
    private static readonly HashSet<string> regional =
    [
        "Arenas", "GiftRules", "LeagueGames", "LeagueStages", "LiveEvents", "LiveOffers", "Rebates", "SphereLevels", "StarElements",
        "StarRewards", "StoreItems", "StoreSales", "SupplyDays", "WheelPrizes",
    ];

    /// <summary>Attributes that take things, or ask for them.</summary>
    private static readonly string[] asking = ["Requirement", "Cost", "Price"];

    public static void Check(GameData data, Report report)
    {
        CheckItems(data, report);
        CheckPeople(data, report);
        CheckHulls(data, report);
    }

    private static void CheckItems(GameData data, Report report)
    {
        HashSet<int> everywhere = Reachable(data, Given(data.All.Where(row => !regional.Contains(row.Table)), "item"));
        // The sphere's tasks bring its food, which is counted and never lies in a locker.
        HashSet<int> somewhere = Reachable(data, [.. Given(data.All, "item"), SphereRules.FoodItemDesignId]);
        HashSet<int> ingredients = [.. data.Rows("ItemDesigns").SelectMany(Recipe)];
        foreach (Row item in data.Rows("ItemDesigns"))
        {
            if (!somewhere.Contains(item.Id)) report.Error(item, "nobody ever gets it");
            else if (!everywhere.Contains(item.Id) && (ingredients.Contains(item.Id) || Recipe(item).Count > 0))
                report.Error(item, "only the regional edition has it, or what it is made of");
        }
    }

    private static void CheckPeople(GameData data, Report report)
    {
        HashSet<int> given = Given(data.All, "character");
        given.UnionWith(data.Rows("Ships").Where(ship => ship["ShipUse"] == "Starter").SelectMany(ship => ship.Children)
            .SelectMany(room => Numbers(room["Crew"], ',')));
        List<Row> people = [.. data.Rows("CharacterDesigns").Where(person =>
            person.Has(CharacterDesignFlagType.IsCrew) && !person.Has(CharacterDesignFlagType.IsCaptain)
            // Whoever was fused takes the place of their like.
            && person.Number("RootCharacterDesignId") is var root && (root == 0 || root == person.Id))];
        List<Row> strangers = [.. people.Where(person => person.Number("Chance") == 0 && !given.Contains(person.Id)
            && !person.Has(CharacterDesignFlagType.CanCreateViaPrestige))];
        foreach (Row person in strangers) report.Error(person, "nobody ever meets them");
        // The captain is in the album, too.
        int album = people.Count - strangers.Count + 1;
        foreach (Row goal in data.Rows("AchievementDesigns").Where(goal => goal["AchievementType"] == "Admiral"))
            if (goal.Number("AchievementGoal") > album) report.Error(goal, $"AchievementGoal: there are {album} people to meet");
    }

    /// <summary>Whoever has a hull beside the lines goes back to their own line first.</summary>
    private static void CheckHulls(GameData data, Report report)
    {
        HashSet<int> left = [.. data.Rows("ShipDesigns").Select(hull => hull.Number("RequiredShipDesignId"))];
        foreach (Row hull in data.Rows("ShipDesigns"))
            if (hull["ShipType"] == "Player" && hull.Number("RaceId") != 0 && hull.Number("ShipLevel") < Fights.HighestLevel
                && !left.Contains(hull.Id))
                report.Error(hull, "no larger hull follows");
    }

    /// <summary>What is given, what rooms, the lounge and neighbors provide, and all that follows from these.</summary>
    private static HashSet<int> Reachable(GameData data, HashSet<int> given)
    {
        HashSet<int> reached = [.. given, .. data.Rows("ItemDesigns").Where(item => IsProvided(data, item)).Select(item => item.Id)];
        for (int before = 0; before < reached.Count;)
        {
            before = reached.Count;
            foreach (Row item in data.Rows("ItemDesigns"))
            {
                if (reached.Contains(item.Id)) reached.UnionWith(Entries(item["Content"], "item"));
                else if (Recipe(item) is { Count: > 0 } recipe && recipe.All(reached.Contains)
                    || item.Has(ItemDesignFlagType.UsedItem) && reached.Contains(item.Number("ParentItemDesignId")))
                    reached.Add(item.Id);
            }
        }
        return reached;
    }

    private static bool IsProvided(GameData data, Row item) =>
        item["ItemType"] is "Gas" or "Mineral" or "Missile" or "Craft" or "Android"
        || item.Has(ItemDesignFlagType.RecyclingBuild)
        || item.Has(ItemDesignFlagType.AllowTrading) && item.Number("MarketPrice") > 0 && item.Number("DropChance") > 0
        // These come with the looks that they belong to.
        || item["ItemSubType"] == "Sticker" && data.Find("Skins", item.Number("ModuleArgument")) != null;

    private static List<int> Recipe(Row item) => Numbers(item["Ingredients"], '|');

    private static HashSet<int> Given(IEnumerable<Row> rows, string kind) =>
    [
        .. from row in rows
        where row.Table != "ItemDesigns"
        from attribute in row.Xml.DescendantsAndSelf().Attributes()
        where !Array.Exists(asking, attribute.Name.LocalName.Contains)
        from id in Entries(attribute.Value, kind)
        select id,
    ];

    /// <summary>The ids in a text such as "mineral:800|item:3711x2,item:12".</summary>
    private static IEnumerable<int> Entries(string text, string kind) => text.Split('|', ',')
        .Where(entry => entry.StartsWith(kind + ":", StringComparison.Ordinal)).Select(entry => Leading(entry[(kind.Length + 1)..]));

    private static List<int> Numbers(string text, char separator) =>
        [.. text.Split(separator, StringSplitOptions.RemoveEmptyEntries).Select(Leading)];

    private static int Leading(string text) => int.TryParse([.. text.TakeWhile(char.IsAsciiDigit)], out int number) ? number : 0;
}
