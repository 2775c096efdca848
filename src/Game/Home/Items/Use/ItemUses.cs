using System.Collections.Frozen;
using Orvane.Game.Adventure;
using Orvane.Game.Ai;
using Orvane.Game.Battle.Service;
using Orvane.Game.Home.Crew.Equipment;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.SeasonPass;
using Orvane.Game.Social.Fleet;
using Orvane.Game.Store.Payments;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Deeds;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Rules.Items;
using Orvane.Model.Rules.Missions;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Rules.Ships;
using static Orvane.Model.Shared.Enums.ItemSubType;

namespace Orvane.Game.Home.Items.Use;

/// <summary>All kinds of items that can be used, each with its rule. A kind without one is used after a question.</summary>
public static class ItemUses
{
    private static readonly ItemUse onTarget = new() { Instead = static panel => panel.useItemPanel.ShowUseItemPanel() };

    private static readonly ItemUse paint = new()
    {
        WhyNot = static _ => Unless(FleetRights.Has(HelmDeed.Paint), "Access Denied", FleetRights.Refuse(HelmDeed.Paint)),
        IsError = true,
        Instead = static panel => panel.OpenPaint(),
    };

    private static readonly ItemUse forBattle = new()
    {
        WhyNot = static _ => SituationManager.Instance.Situations.Where(static running => running.Holds(My.Now))
            .MaxBy(static running => running.EndDate) is { } running
            ? GoesOn(running, "You cannot use this item while there is an active situation event.") : null,
        Question = static item => BattleManager.Instance.selectedBattleItem?.ItemDesign switch
        {
            { } other when other != item => $"{ForNextBattle} {"{0} then stays aboard.".Translate(other.ItemDesignName)}",
            _ => ForNextBattle,
        },
    };

    private static readonly FrozenDictionary<ItemSubType, ItemUse> uses = new Dictionary<ItemSubType, ItemUse>
    {
        [GasPack] = Pack("Gas", static () => My.Ship.TotalGas < My.Ship.GasCapacity),
        [MineralPack] = Pack("Minerals", static () => My.Ship.TotalMinerals < My.Ship.MineralCapacity),
        [FillGasStorage] = Share("Gas", static () => My.Ship.TotalGas < My.Ship.GasCapacity),
        [FillMineralStorage] = Share("Minerals", static () => My.Ship.TotalMinerals < My.Ship.MineralCapacity),
        [BoostGasPercentage] = Share("Gas", static () => true),
        [BoostMineralPercentage] = Share("Minerals", static () => true),
        [Immunity] = new()
        {
            Effect = static design => !ItemUsage.HasCooledDown(My.User) ? TellOfLastSign()
                : ItemTolls.Hide(My.Ship, design)
                    .Below("From its use on, no other sign works for {0}.".Translate(TimeOf(design.BuildTime))),
            WhyNot = static design =>
                !ItemUsage.HasCooledDown(My.User) ? new("Immunity On Cooldown",
                    $"{"You cannot gain further immunity as it is currently on cooldown.".Translate()} {TellOfLastSign()}") : null,
            WhyNotAfterAll = static design =>
                Unless(IsOfUse(design), "Immunity", "You can't use this item as you still have available immunity time more than the amount provided by the item!".Translate()
                    + $" {"You are safe for another {0}.".Translate(TimeOf(My.Ship.ImmunityTimeRemaining))}"),
            Question = static design => "Activate this pack to obtain {0} of Immunity?".Translate(TimeOf(design.EnhancementValue)),
        },
        [Revive] = new()
        {
            Effect = static design => IsOfUse(design)
                ? "Your hull lacks {0} of {1} HP. By itself it is whole in {2}.".Translate(
                    (My.Ship.MaxHp / 100 - My.Ship.ShipCurrentHP).Written("0.#"), (My.Ship.MaxHp / 100).Written("0.#"),
                    TimeOf(HullRepair.SecondsLeft(My.Ship)))
                : null,
            WhyNot = static design => Unless(IsOfUse(design), "Ship HP Full",
                "You can't use this item currently as your ship's HP is full!".Translate()),
            IsError = true,
            Question = static _ => "Activate to repair ship to full Hp?".Translate(),
        },
        [Module] = new() { Instead = static panel => panel.TellOfModules() },
        [Rename] = new() { Instead = static panel => panel.renamePanel.ShowRenamePanel() },
        [Sticker] = paint,
        [ShipSkin] = paint,
        [AIBook] = new()
        {
            Effect = static design =>
                BookLine.TellLimit(ItemManager.Instance.GetItemDesignActionsByItemDesignId(design.ItemDesignId).Count),
            WhyNot = static _ => Unless(My.Ship.HasRoomOfType(RoomType.Command), "Missing AI Room",
                "You do not have a valid AI room on your ship. Place a Command Room on your ship to use this item.".Translate()),
            Instead = static panel => AlertController.ShowAIItemPanel(panel.Subject, null, null),
        },
        [IncreaseXPReward] = forBattle,
        [IncreaseMineralReward] = forBattle,
        [IncreaseGasReward] = forBattle,
        [IncreaseLootReward] = forBattle,
        [Rearm] = new()
        {
            Effect = static design => IsOfUse(design) ? TellOfMissing(new(My.Ship)) : null,
            WhyNot = static design => Unless(IsOfUse(design), "Nothing to rearm", "You have nothing to rearm!".Translate()),
            IsError = true,
            Question = static _ => "Activate to rearm all ammo and modules?".Translate(),
        },
        [ItemSubType.Situation] = new()
        {
            Effect = static design => design.SituationDesign is not { } situation ? null
                : $"{situation.SituationDescription} {HowLong(situation)}",
            WhyNot = static design => SituationManager.Instance.Situations.InTheWayOf(design.SituationDesign, My.Now) is { } running
                ? GoesOn(running, "You cannot use this item while there is another active situation event of the same type.") : null,
            Question = static design => "Activate this item to apply the specified temporary situation?".Translate()
                + MerchantDeal.Hint(new(CurrencyType.Item, 1, design.ItemDesignId)),
        },
        [BlueprintShip] = new() { Instead = static panel => panel.OpenShipyard() },
        [SpeedUpResearch] = new()
        {
            Effect = static design => ResearchManager.Instance.GetCurrentResearch(false) is { ResearchDesign: { } research } running
                ? ItemTolls.Hurry(design, research.ResearchName, running.ResearchTimeRemaining).Words : null,
            WhyNot = static design => Unless(IsOfUse(design), "No Active Research",
                "You are not currently researching anything!".Translate()),
        },
        [ItemSubType.Skin] = new()
        {
            WhyNot = static design => Unless(IsOfUse(design), "Skins", "You own these looks already.".Translate()),
        },
        [SkipBattlePassTiers] = new()
        {
            Effect = static _ => SeasonManager.Instance.GetNextUnlockSeasonReward(out int missing) == null ? null
                : "The next reward is {0:# point|# points} away. Right after a reward it skips most.".Translate(missing),
            WhyNot = static _ => Usefulness.AgainstSeason(My.Ship),
        },
        [InstantTraining] = onTarget,
        [ReduceFatigue] = onTarget,
        [ReducePrestige] = onTarget,
        [ResetTraining] = onTarget,
        [SpeedUpConstruction] = onTarget,
        [BlueprintRoom] = onTarget,
        [InstantXP] = onTarget,
        [ItemSubType.BoostGauge] = onTarget,
        [RoomSpeedUp] = onTarget,
        [ResearchSpeedUp] = onTarget,
    }.ToFrozenDictionary();

    private static readonly ItemUse plain = new();

    private static string ForNextBattle =>
        "Activate to apply item's bonus for the next battle? (Item will only be consumed when battle has started, regardless of outcome)"
            .Translate();

    public static ItemUse Of(ItemSubType kind) => uses.GetValueOrDefault(kind, plain);

    /// <summary>What a thing is, and what it does here and now.</summary>
    public static string Describe(ItemDesign design) => design.ItemDesignDescription
        + (Of(design.ItemSubType).Effect?.Invoke(design) is { } effect ? $"\n<color=yellow>{effect}</color>" : "");

    /// <summary>The same for whoever doesn't see its values beside it, such as what gear adds to its wearer.</summary>
    public static string DescribeWhole(ItemDesign design) => Describe(design)
        + (design.EnhancementType == EnhancementType.None ? "" : $"\n<color=lime>{EquipmentStats.Describe(design.EnhancementType,
            EquipmentStats.ValueOf(design, design.EnhancementType, design.EnhancementValue))}</color>");

    private static bool IsOfUse(ItemDesign design) => ItemUsage.IsOfUse(My.Ship, design);

    private static Objection? Unless(bool isFine, string title, string message) => isFine ? null : new(title, message);

    private static Objection GoesOn(Situation running, string refusal) => new("Active Situation Event",
        $"{refusal.Translate()} {"{0} lasts another {1}.".Translate(running.SituationDesign?.SituationName, TimeLeft(running))}");

    /// <summary>How long the situation will last. One of the same kind that the player has begun already is prolonged.</summary>
    private static string HowLong(SituationDesign situation)
    {
        return SituationManager.Instance.Situations.FirstOrDefault(running =>
                running.SituationDesignId == situation.SituationDesignId && running.Holds(My.Now)) is { } running
            ? "It lasts {0}, on top of the {1} still to come.".Translate(SituationRules.Bottled, TimeLeft(running))
            : "It lasts {0}.".Translate(SituationRules.Bottled);
    }

    private static string TellOfLastSign() =>
        "After your last sign, none works for another {0}.".Translate(My.User.CooldownExpiryDate - My.Now);

    private static TimeSpan TimeLeft(Situation running) => running.EndDate - My.Now;

    private static TimeSpan TimeOf(double seconds) => TimeSpan.FromSeconds(seconds);

    private static string TellOfMissing(Rearmament all)
    {
        int shots = all.Refill().Values.Sum();
        return "It brings {0}.".Translate(string.Join(", ", new[]
        {
            (shots, "{0:# piece|# pieces} of ammunition"), (Missing(AmmoCategory.Charge), "{0:# charge|# charges}"),
            (Missing(AmmoCategory.Module), "{0:# mended module|# mended modules}"),
        }.Where(static part => part.Item1 > 0).Select(static part => part.Item2.Translate(part.Item1))));

        int Missing(AmmoCategory category) =>
            all.Categories[category].maximumAvailableItems - all.Categories[category].currentAvailableItems;
    }

    private static ItemUse Pack(string name, Func<bool> hasRoom) => new()
    {
        WhyNot = _ => Unless(hasRoom(), "Storage Full", "Your {0} has reached maximum capacity!".Translate(
            (name == "Gas" ? "Gas Storage" : "Mineral Storage").Translate())),
        IsError = true,
        Question = design => "Unlock this pack and receive {0} {1}?".Translate(ItemUsage.Yield(My.Ship, design), name.Translate()),
    };

    /// <summary>What brings a share of the stores, or of what is in them: that comes aboard also when they are full.</summary>
    private static ItemUse Share(string name, Func<bool> hasRoom) => new()
    {
        Effect = design => ItemUsage.Yield(My.Ship, design) is > 0 and var yield && hasRoom()
            ? "Now it brings {0} {1}.".Translate(yield, name.Translate()) : null,
        WhyNotAfterAll = design => !hasRoom()
            ? new("Storage Full", "Your {0} storage is full".Translate((name == "Gas" ? "Gas" : "Mineral").Translate()))
            : Unless(IsOfUse(design), name, "You have too little for it to add anything.".Translate()),
    };
}
