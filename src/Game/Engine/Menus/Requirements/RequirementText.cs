using Kind = Orvane.Model.Shared.Enums.RequirementConditionType;

namespace Orvane.Game.Engine.Menus.Requirements;

/// <summary>What a condition says to the player, and the picture before it.</summary>
internal static class RequirementText
{
    /// <summary>Names of accounts, by the number of their type.</summary>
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
            Kind.AllCharacters => With("{1} crews related to {0}", Find<CharacterDesign>(id)?.CharacterDesignName, amount),
            Kind.AllItems => With("{1} items related to {0}", Find<ItemDesign>(id)?.ItemDesignName, amount),
            Kind.CharactersOfLevel => CrewOnShip("Lv.{0}".Translate(id)),
            Kind.CharactersOfRarity => CrewOnShip(((Rarity)id).ToString().Translate()),
            Kind.AllCharactersOfLevel => "{0} {1} Crews".Translate(amount, "Lv.{0}".Translate(id)),
            Kind.AllCharactersOfRarity => "{0} {1} Crews".Translate(amount, ((Rarity)id).ToString().Translate()),

            Kind.Faction => "{0} Faction".Translate(((Faction)goal).ToString().Translate()),
            Kind.Division => "{0} Qualifications".Translate(Find<DivisionDesign>(goal)?.DivisionName ?? "Unknown".Translate()),
            Kind.Membership => "Membership Subscription".Translate(),
            Kind.ShipLevel => $"{"Ship Level".Translate()} {(isExact ? goal : amount)}",
            Kind.Capacity => "{0} {1} Capacity".Translate(amount, ResourceOf(id).Translate()),
            Kind.Mission => With("\"{0}\" Mission Completion", Find<MissionDesign>(id)?.MissionTitle),
            Kind.SystemExploration => With("{1}% {0} Exploration", Find<StarSystemDesign>(id)?.StarSystemTitle, isExact ? $"{goal}" : amount),
            Kind.Research => With("{0} Research", Find<ResearchDesign>(id)?.ResearchName),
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
        string? OnShip(string? name) => With(isForbidden ? "Cannot have {0} On Ship" : "{0} On Ship {1}", name, amount);
        string CrewOnShip(string kind) =>
            (isForbidden ? "Cannot have {0} Crews On Ship" : "{1} {0} Crews On Ship").Translate(kind, amount);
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

    private static string? With(string sentence, string? name, string amount = "") =>
        name == null ? null : sentence.Translate(name, amount);
}
