using Orvane.Game.Home.Items;
using Orvane.Model.Rules;

namespace Orvane.Game.Home.Menus.Research;

/// <summary>All values of items that a research can change: of what is shot, of crafts, of androids, and of their price.</summary>
internal static class ItemFacts
{
    public static readonly ItemFact[] All =
    [
        new(static _ => "Reload Speed", static item => item.ReloadModifier - 100)
        {
            Format = "+0;-0;+0",
            Change = "0.##",
            Unit = static _ => "%",
            CanWorsen = true,
            Best = static steps => ItemManager.Instance.GetHighestItemReloadModifierByRootItemDesignId(steps.New.RootItemDesignId) - 100,
            IsTold = static steps => steps.Old != null,
        },

        WholeFact("HP", static item => item.CraftDesign?.Hp ?? item.CharacterDesign?.Hp ?? 0),
        OfCrew("Attack", static crew => crew.Attack), OfCrew("Repair", static crew => crew.Repair),
        WholeFact("Ability", static item => item.CharacterDesign?.SpecialAbilityArgument ?? 0),
        OfCrew("Pilot", static crew => crew.Pilot), OfCrew("Science", static crew => crew.Science),
        OfCrew("Engine", static crew => crew.Engine), OfCrew("Weapon", static crew => crew.Weapon),

        Damage("System Dmg", static missile => missile.SystemDamage,
            static root => ItemManager.Instance.GetHighestMissileSystemDamageByRootItemDesignId(root)),
        OfMissile("Hull Dmg", static missile => missile.HullDamage),
        OfMissile("Hull % Dmg", static missile => missile.HullPercentageDamage),
        Damage("Crew Dmg", static missile => missile.CharacterDamage,
            static root => ItemManager.Instance.GetHighestMissileCharacterDamageByRootItemDesignId(root)),
        OfMissile("AP Dmg", static missile => missile.DirectSystemDamage),
        OfMissile("", static missile => missile.ShieldDamage) with
        {
            Title = static item => IsTracking(item) ? "Tracking" : "Shield.D",
            Unit = static item => IsTracking(item) ? "%" : "",
        },
        WholeFact("", static item => Shot(item)?.Volley ?? 0) with
        {
            Title = static item => item.CraftDesign == null ? "Volley" : "Attack Volley",
        },
        Seconds("", static item => Shot(item)?.VolleyDelay ?? 0) with
        {
            Title = static item => item.CraftDesign == null ? "Volley Delay" : "Attack Delay",
        },
        Seconds("EMP", static item => Shot(item)?.EMPLength ?? 0), Seconds("Incendiary", static item => Shot(item)?.FireLength ?? 0),
        Seconds("Stun", static item => Shot(item)?.StunLength ?? 0), OfMissile("Breach", static missile => missile.BreachChance),
        OfMissile("AOE", static missile => missile.ExplosionRadius / 100.0) with { Format = "0.#", Change = "0.#" },
        new(static _ => "Speed", static item => item.CraftDesign?.FlightSpeed ?? item.MissileDesign?.Speed ?? 0) { Format = "0.0" },

        Seconds("Attack Speed", static item => item.CraftDesign?.Reload ?? 0) with { Change = "0.#", LessIsBetter = true },
        WholeFact("Deployed Crafts", static item => item.CraftDesign?.Volley ?? 0),
        Seconds("Deployment Delay", static item => item.CraftDesign?.VolleyDelay ?? 0),
        WholeFact("Attack Distance", static item => item.CraftDesign?.AttackDistance ?? 0),
        WholeFact("Squad Size", static item => item.CraftDesign?.EntityCount ?? 0),

        WholeFact("Minerals", static item => item.MineralCost) with { IsPrice = true },
        WholeFact("Gas", static item => item.GasCost) with { IsPrice = true },
        Seconds("Build Time", static item => item.BuildTime * BattleMath.FramesPerSecond) with { Change = "0.#", IsPrice = true },
    ];

    /// <summary>The shot of the item, or of its crafts.</summary>
    private static MissileDesign? Shot(ItemDesign item) => item.CraftDesign is { } craft ? craft.MissileDesign : item.MissileDesign;

    private static bool IsTracking(ItemDesign item) => Shot(item) is { IsTracking: true };

    private static ItemFact WholeFact(string title, Func<ItemDesign, double> value) =>
        new(_ => title, value) { Format = "0", Change = "0" };
    private static ItemFact OfCrew(string title, Func<CharacterDesign, double> value) =>
        new(_ => title, item => item.CharacterDesign is { } crew ? value(crew) : 0) { Format = "", Change = "" };

    private static ItemFact OfMissile(string title, Func<MissileDesign, double> value) =>
        new(_ => title, item => Shot(item) is { } missile ? value(missile) : 0);

    /// <summary>Steps of a line of missiles take turns in what they are good at, so the best is looked for in all of it.</summary>
    private static ItemFact Damage(string title, Func<MissileDesign, double> value, Func<int, double> highestOfRoot) =>
        OfMissile(title, value) with
    {
        Change = "0.##",
        CanWorsen = true,
        Best = steps =>
            steps.New.CraftDesign == null ? highestOfRoot(steps.New.RootItemDesignId)
            : steps.Top is { } top && Shot(top) is { } missile ? value(missile) : 0,
    };

    private static ItemFact Seconds(string title, Func<ItemDesign, double> frames) =>
        new(_ => title, item => frames(item) / BattleMath.FramesPerSecond)
    {
        Change = "0.0#",
        Unit = static _ => "secondsSymbol",
        ChangeUnit = "secondsSymbol",
    };
}
