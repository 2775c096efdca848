using System.Globalization;

namespace Orvane.Game.Ai;

/// <summary>How the editor speaks of what conditions are about.</summary>
internal static class AiWords
{
    /// <summary>What conditions are about, in the order in which it is offered.</summary>
    private static readonly (ConditionTypeCategory Category, string Label, AIButtonType Color)[] categories =
    [
        (ConditionTypeCategory.YourShip, "Your Ship {0}", AIButtonType.YourShip),
        (ConditionTypeCategory.YourRoom, "Friendly Room {0}", AIButtonType.YourShip),
        (ConditionTypeCategory.YourCharacter, "Friendly Crew {0}", AIButtonType.YourShip),
        (ConditionTypeCategory.YourCraft, "Friendly Craft {0}", AIButtonType.YourShip),
        (ConditionTypeCategory.YourMissiles, "Friendly Missile {0}", AIButtonType.YourShip),
        (ConditionTypeCategory.AllFriendlyRoom, "Friendly Room Type {0}", AIButtonType.YourShip),
        (ConditionTypeCategory.EnemyShip, "Enemy Ship {0}", AIButtonType.EnemyShip),
        (ConditionTypeCategory.EnemyRoom, "Enemy Room {0}", AIButtonType.EnemyShip),
        (ConditionTypeCategory.EnemyCharacter, "Enemy Crew {0}", AIButtonType.EnemyShip),
        (ConditionTypeCategory.EnemyCraft, "Enemy Craft {0}", AIButtonType.EnemyShip),
        (ConditionTypeCategory.EnemyMissiles, "Enemy Missile {0}", AIButtonType.EnemyShip),
        (ConditionTypeCategory.AllEnemyRoom, "Enemy Room Type {0}", AIButtonType.EnemyShip),
        (ConditionTypeCategory.Current, "Current {0}", AIButtonType.Other),
        (ConditionTypeCategory.TargetRoom, "Target Room {0}", AIButtonType.Other),
        (ConditionTypeCategory.CurrentRoom, "Current Room {0}", AIButtonType.Other),
        (ConditionTypeCategory.OriginRoom, "Origin Room {0}", AIButtonType.Other),
    ];

    /// <summary>In the order of the parameters, without the one for none.</summary>
    private static readonly string[] parameters =
    [
        "HP", "Shield", "Count", "Friendly Count", "Enemy Count", "Cloak", "System Damage", "Hull Damage", "Stunned", "EMPed",
        "Crew Damage", "On Fire", "Breach", "Speed", "AP Damage", "Shield Damage", "Cost", "Reload Time", "Cooldown", "Order", "Deployment",
        "Max HP", "Assigned Power", "Stamina", "Invulnerable", "Disabled", "Stats", "Progress", "Special Used", "Evasion", "Healing",
        "Type", "Power Generated", "Power Reduced", "Damage Resistance", "Min Range", "Max Range", "Category",
    ];

    /// <summary>Targets that are chosen among all of a kind, or among what flies, stand with the plain actions.</summary>
    private static readonly ConditionTypeCategory[] plainTargets =
        [ConditionTypeCategory.AllEnemyRoom, ConditionTypeCategory.AllFriendlyRoom, ConditionTypeCategory.YourMissiles,
            ConditionTypeCategory.EnemyMissiles];

    public static int PlaceOf(ConditionTypeCategory category) => Array.FindIndex(categories, entry => entry.Category == category);

    public static AIButtonType ColorOf(ConditionTypeCategory category) =>
        PlaceOf(category) is >= 0 and var place ? categories[place].Color : AIButtonType.Default;

    public static AIButtonType ColorOf(ActionTypeDesign action) =>
        action.ActionTypeCategory != ActionTypeCategory.Target || plainTargets.Contains(action.ConditionTypeCategory)
            ? AIButtonType.Default : ColorOf(action.ConditionTypeCategory);

    /// <summary>
    /// An action's name. What is loaded has that of the player's own ammunition; where nobody knows yet which it is, its place is told.
    /// </summary>
    public static string NameOf(ActionTypeDesign? action, IReadOnlyList<OvItem> stock)
    {
        if (action is not { IsOrderIndexAction: true, ActionTypeParameterValue: var place })
            return action?.ActionTypeName ?? "";
        if (place < 0 || place >= stock.Count) return action.ActionTypeDescription;
        return action.ActionTypeName.Replace(string.Create(CultureInfo.InvariantCulture, $"{{{place}}}"),
            stock[place].ItemDesign?.ItemDesignName, StringComparison.Ordinal);
    }

    public static string NameOf(AiSubject subject)
    {
        if (PlaceOf(subject.Category) is not (>= 0 and var place)) return "";
        int word = (int)subject.Parameter - 1;
        return word >= 0 && word < parameters.Length
            ? categories[place].Label.Translate(parameters[word].Translate()) : categories[place].Label.Translate();
    }
}
