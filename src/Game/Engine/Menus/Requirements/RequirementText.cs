using System.Globalization;
using Kind = Orvane.Model.Shared.Enums.RequirementConditionType;

namespace Orvane.Game.Engine.Menus.Requirements;

/// <summary>What a condition says to the player, and the picture before it.</summary>
internal static class RequirementText
{
    /// <summary>By the number of the account's type.</summary>
    private static readonly string?[] accounts =
    [
        "Unverified User", "Verified User", "Admin User", "Banned User", "Backer User", null, "Premium User", null, "Starbase User",
        "Moderator User", null, "Community Manager User",
    ];

    public static (string Text, SpriteDesign? Picture) Of(OvRequirement requirement)
    {
        string amount = GetCombinedGoalString(requirement);
        return requirement.type switch
        {
            Kind.Ridudiv => (" " + amount, SpriteManager.GetSpriteByKey("iconCash")),
            Kind.Doves => (" " + amount, SpriteManager.GetSpriteByKey("Tour_Point_Icon")),
            Kind.Trophies => (" " + amount, SpriteManager.GetSpriteByKey("iconTrophy")),
            Kind.Item when Find<ItemDesign>(requirement.ArgumentId) is { } design =>
                ($"{amount} {design.ItemDesignName}", SpriteManager.Instance.GetSpriteById(design.ImageSpriteId)),
            _ => (TextOf(requirement, amount) ?? "Unknown Requirements".Translate(), null),
        };
    }

    /// <summary>Null when the condition names something that the tables lack.</summary>
    private static string? TextOf(OvRequirement requirement, string amount)
    {
        int id = requirement.ArgumentId;
        int goal = requirement.goal;
        string sign = GetOperatorSymbol(requirement.requirementOperator);
        bool isExact = requirement.requirementOperator == RequirementOperator.Equals;
        bool isForbidden = isExact && goal == 0;
        return requirement.type switch
        {
            Kind.Mixed => $"{ExpressionHelper.GetMixedConditionFromString(requirement.argument)} {sign} {goal}",
            Kind.Room => OnShip(Find<RoomDesign>(id)?.RoomName),
            Kind.AllRooms => After(Find<RoomDesign>(id)?.RoomName),
            Kind.Character => After(Find<CharacterDesign>(id)?.CharacterDesignName),
            Kind.AllCharacters => Related("{0} crews related to {1}", Find<CharacterDesign>(id)?.CharacterDesignName),
            Kind.AllItems => Related("{0} items related to {1}", Find<ItemDesign>(id)?.ItemDesignName),
            Kind.CharactersOfLevel => CrewOnShip(Fill("Lv.{0}", id)),
            Kind.CharactersOfRarity => CrewOnShip(((Rarity)id).ToString().Translate()),
            Kind.AllCharactersOfLevel => After(Fill("{0} Crews", Fill("Lv.{0}", id))),
            Kind.AllCharactersOfRarity => After(Fill("{0} Crews", ((Rarity)id).ToString().Translate())),

            Kind.Faction => $"{((Faction)goal).ToString().Translate()} {"Faction".Translate()}",
            Kind.Division => With("{0} ", Find<DivisionDesign>(goal)?.DivisionName ?? "Unknown".Translate(), "Qualifications"),
            Kind.Membership => "Membership Subscription".Translate(),
            Kind.ShipLevel => $"{"Ship Level".Translate()} {(isExact ? goal : amount)}",
            Kind.Capacity => $"{amount} {ResourceOf(id).Translate()} {"Capacity".Translate()}",
            Kind.Mission => With("\"{0}\" ", Find<MissionDesign>(id)?.MissionTitle, "Mission Completion"),
            Kind.SystemExploration => With((isExact ? $"{goal}" : amount) + "% {0} ",
                Find<StarSystemDesign>(id)?.StarSystemTitle, "Exploration"),
            Kind.Research => With("{0} ", Find<ResearchDesign>(id)?.ResearchName, "Research"),
            Kind.Marker => After(ExpressionHelper.GetMarkerName((MarkerType)id)),
            Kind.Situation => Find<SituationDesign>(goal)?.SituationName,
            Kind.Promotion => Find<OvPromotionDesign>(goal)?.Title,
            Kind.Skin => Find<SkinSet>(goal)?.SkinSetName,
            // The tables count it down from 0: what is less lies further back.
            Kind.LastPurchase =>
                $"{"Last Bank Purchase Time".Translate()} {GetOperatorSymbol(Mirror(requirement.requirementOperator))} "
                    + $"{SharedManager.Instance.ConvertTimeToString(-goal)}",
            Kind.UserType => (accounts.ElementAtOrDefault(goal) ?? "Special Account User").Translate(),
            _ => null,
        };

        string? After(string? name) => name == null ? null : $"{amount} {name}";
        string? Related(string format, string? name) =>
            name == null ? null : string.Format(CultureInfo.InvariantCulture, format, amount, name);
        string? OnShip(string? name) => name == null ? null
            : isForbidden ? Fill("Cannot have {0} On Ship", name) : $"{Fill("{0} On Ship", name)} {amount}";
        string CrewOnShip(string kind) => isForbidden ? Fill("Cannot have {0} On Ship", Fill("{0} Crews", kind))
            : $"{amount} {Fill("{0} Crews On Ship", kind)}";
    }

    /// <summary>What would do: "5x", or "6+" for more than five.</summary>
    private static string GetCombinedGoalString(OvRequirement requirement) => requirement.requirementOperator switch
    {
        RequirementOperator.Greater => $"{requirement.goal + 1}+",
        RequirementOperator.Less => $"{requirement.goal - 1}-",
        RequirementOperator.GreaterOrEquals => $"{requirement.goal}+",
        RequirementOperator.LessOrEquals => $"{requirement.goal}-",
        _ => $"{requirement.goal}x",
    };

    private static string GetOperatorSymbol(RequirementOperator comparison) => comparison switch
    {
        RequirementOperator.Greater => ">",
        RequirementOperator.Less => "<",
        RequirementOperator.GreaterOrEquals => ">=",
        RequirementOperator.LessOrEquals => "≤",
        _ => "==",
    };

    private static RequirementOperator Mirror(RequirementOperator comparison) => comparison switch
    {
        RequirementOperator.Greater => RequirementOperator.Less,
        RequirementOperator.Less => RequirementOperator.Greater,
        RequirementOperator.GreaterOrEquals => RequirementOperator.LessOrEquals,
        RequirementOperator.LessOrEquals => RequirementOperator.GreaterOrEquals,
        _ => comparison,
    };

    private static string ResourceOf(int resource) => resource switch
    {
        (int)ItemType.Mineral => "Mineral",
        (int)ItemType.Gas => "Gas",
        (int)ItemType.Equipment => "Item",
        _ => "Unknown",
    };

    private static T? Find<T>(int id) where T : OvObject, new() => Lookups.Current.Find<T>(id);

    private static string Fill(string key, object part) => string.Format(CultureInfo.InvariantCulture, key.Translate(), part);

    private static string? With(string format, string? name, string key) =>
        name == null ? null : string.Format(CultureInfo.InvariantCulture, format, name) + key.Translate();
}
