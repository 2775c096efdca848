using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Missions;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Missions;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;
using static Orvane.Model.Shared.Enums.ItemSubType;

namespace Orvane.Model.Rules.Items;

/// <summary>Whether a thing would do anything now.</summary>
public static class ItemUsage
{
    /// <summary>Without it, nothing is left of the gear that one throws away.</summary>
    public const int RecyclingResearch = 156;

    /// <summary>Without it, ready-made orders of the second level aren't for the player.</summary>
    public const int OrdersResearch = 95;

    public const int Stardust = 28;

    /// <summary>How much stardust is left of one piece.</summary>
    public static int StardustOf(int fairPrice) => Math.Max(1, fairPrice / 10);

    public static bool IsOfUse(OvMainShip ship, ItemDesign design)
    {
        Lookups game = Lookups.Current.Of(ship);
        return design.ItemSubType switch
        {
            GasPack or FillGasStorage => ship.TotalGas < ship.GasCapacity && Yield(ship, design) > 0,
            MineralPack or FillMineralStorage => ship.TotalMinerals < ship.MineralCapacity && Yield(ship, design) > 0,
            BoostGasPercentage or BoostMineralPercentage => Yield(ship, design) > 0,
            Immunity => HasCooledDown(game.CurrentUser!) && ship.ImmunityTimeRemaining < design.EnhancementValue,
            Revive => HullRepair.Price(ship) > 0,
            Rearm => ship.IsFullRearmAvailable(),
            SpeedUpResearch => game.ListOf<OvResearch>().UnderWay() != null,
            ItemSubType.Situation => game.ListOf<Situation>().InTheWayOf(design.SituationDesign, game.CurrentTime) == null,
            Skin => !game.CurrentUser!.HasUnlockedSkin(design.ModuleArgument),
            SkipBattlePassTiers => Usefulness.AgainstSeason(ship) == null,
            _ => true,
        };
    }

    /// <summary>How much gas or minerals it brings. What fills the stores leaves nothing over.</summary>
    public static int Yield(OvMainShip ship, ItemDesign design)
    {
        return design.ItemSubType switch
        {
            GasPack or MineralPack => (int)design.EnhancementValue,
            FillGasStorage => Math.Min(Share(ship.GasCapacity), ship.GasCapacity - ship.TotalGas),
            FillMineralStorage => Math.Min(Share(ship.MineralCapacity), ship.MineralCapacity - ship.TotalMinerals),
            BoostGasPercentage => Share(ship.TotalGas),
            BoostMineralPercentage => Share(ship.TotalMinerals),
            _ => 0,
        };

        int Share(int whole) => (int)(whole * design.EnhancementValue / 100);
    }

    public static bool CanBeGiven(OvItem item) => Has(item, ItemDesignFlagType.Giftable);

    /// <summary>Whether the starbase has a use for it.</summary>
    public static bool CanBeDonated(OvItem item) => Has(item, ItemDesignFlagType.AllowDonation);

    /// <summary>What the fleet gets for things that are donated.</summary>
    public static int SuppliesFor(ItemDesign design, int quantity) => (int)((long)design.EnhancementValue * quantity / 100);

    /// <summary>Nobody can hide from all others for ever.</summary>
    public static bool HasCooledDown(OvUser user) => user.CooldownExpiryDate <= Lookups.Current.CurrentTime;

    private static bool Has(OvItem item, ItemDesignFlagType flag) =>
        item is { QuantityAvailable: > 0, ItemDesign: { } design } && design.HasFlag(flag);
}
