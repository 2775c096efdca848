using System.Collections.Frozen;
using Orvane.Game.Adventure;
using Orvane.Game.Ai;
using Orvane.Game.Battle.Service;
using Orvane.Game.Social.Fleet;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Rules.Items;
using static Orvane.Model.Shared.Enums.ItemSubType;

namespace Orvane.Game.Home.Items.Use;

/// <summary>All kinds of items that can be used, each with its rule. A kind without one is used after a question.</summary>
public static class ItemUses
{
    private static readonly ItemUse onTarget = new() { Instead = static panel => panel.useItemPanel.ShowUseItemPanel() };

    private static readonly ItemUse parcel = new()
    {
        IsReady = IsOfUse,
        RefusalTitle = "Too many crew members!", Refusal = static () => "Please fire some crew before recruiting new ones.".Translate(),
    };

    private static readonly ItemUse paint = new()
    {
        IsReady = static _ => FleetRights.Has(HelmDeed.Paint),
        RefusalTitle = "Access Denied", Refusal = static () => FleetRights.Refuse(HelmDeed.Paint),
        Instead = static panel => panel.OpenPaint(),
    };

    private static readonly ItemUse forBattle = new()
    {
        IsReady = static _ => SituationManager.Instance.GetActiveSituations().Count == 0,
        RefusalTitle = "Active Situation Event",
        Refusal = static () => "You cannot use this item while there is an active situation event.".Translate(), IsError = false,
        Question = static item =>
            "Activate to apply item's bonus for the next battle? (Item will only be consumed when battle has started, regardless of outcome)".Translate()
            + (BattleManager.Instance.selectedBattleItem?.ItemDesign is { } other && other != item
                ? $" {"{0} then waits for another battle.".Translate(other.ItemDesignName)}" : ""),
    };

    private static readonly FrozenDictionary<ItemSubType, ItemUse> uses = new Dictionary<ItemSubType, ItemUse>
    {
        [GasPack] = Pack("Gas"),
        [MineralPack] = Pack("Minerals"),
        [FillGasStorage] = Share("Gas", "Gas"),
        [FillMineralStorage] = Share("Minerals", "Mineral"),
        [BoostGasPercentage] = Share("Gas", "Gas") with { RefusalTitle = "Gas" },
        [BoostMineralPercentage] = Share("Minerals", "Mineral") with { RefusalTitle = "Minerals" },
        [Immunity] = new()
        {
            IsReady = static _ => ItemUsage.HasCooledDown(My.User),
            RefusalTitle = "Immunity On Cooldown",
            Refusal = static () => "You cannot gain further immunity as it is currently on cooldown.".Translate(), IsError = false,
            Question = static design =>
                "Activate this pack to obtain {0} of Immunity?".Translate(
                    SharedManager.Instance.ConvertTimeToString((int)design.EnhancementValue)),
        },
        [Revive] = new()
        {
            IsReady = IsOfUse,
            RefusalTitle = "Ship HP Full",
            Refusal = static () => "You can't use this item currently as your ship's HP is full!".Translate(),
            Question = static _ => "Activate to repair ship to full Hp?".Translate(),
        },
        [Module] = new() { Instead = static panel => panel.TellOfModules() },
        [Rename] = new() { Instead = static panel => panel.renamePanel.ShowRenamePanel() },
        [Sticker] = paint,
        [ShipSkin] = paint,
        [AIBook] = new()
        {
            IsReady = static _ => My.Ship.HasRoomOfType(RoomType.Command),
            RefusalTitle = "Missing AI Room",
            Refusal = static () =>
                "You do not have a valid AI room on your ship. Place a Command Room on your ship to use this item.".Translate(),
                IsError = false,
            Instead = static panel => AlertController.ShowAIItemPanel(panel.Subject, null, null),
        },
        [IncreaseXPReward] = forBattle,
        [IncreaseMineralReward] = forBattle,
        [IncreaseGasReward] = forBattle,
        [IncreaseLootReward] = forBattle,
        [Rearm] = new()
        {
            IsReady = IsOfUse,
            RefusalTitle = "Nothing to rearm", Refusal = static () => "You have nothing to rearm!".Translate(),
            Question = static _ => "Activate to rearm all ammo and modules?".Translate(),
        },
        [ItemSubType.Situation] = new()
        {
            IsReady = IsOfUse,
            RefusalTitle = "Active Situation Event", IsError = false,
            Refusal = static () => "You cannot use this item while there is another active situation event of the same type.".Translate(),
            Question = static _ => "Activate this item to apply the specified temporary situation?".Translate(),
        },
        [BlueprintShip] = new() { Instead = static panel => panel.OpenShipyard() },
        [SpeedUpResearch] = new()
        {
            IsReady = IsOfUse,
            RefusalTitle = "No Active Research",
            Refusal = static () => "You are not currently researching anything!".Translate(), IsError = false,
        },
        [ItemSubType.Skin] = new()
        {
            IsReady = IsOfUse, IsError = false,
            RefusalTitle = "Skins", Refusal = static () => "You own these looks already.".Translate(),
        },
        [Consumable] = parcel,
        [InstantPrize] = parcel,
        [InstantTraining] = onTarget,
        [ReduceFatigue] = onTarget,
        [ReducePrestige] = onTarget,
        [ResetTraining] = onTarget,
        [SpeedUpConstruction] = onTarget,
        [BlueprintRoom] = onTarget,
        [InstantXP] = onTarget,
        [BoostGauge] = onTarget,
        [RoomSpeedUp] = onTarget,
        [ResearchSpeedUp] = onTarget,
    }.ToFrozenDictionary();

    private static readonly ItemUse plain = new();

    public static ItemUse Of(ItemSubType kind) => uses.GetValueOrDefault(kind, plain);

    private static bool IsOfUse(ItemDesign design) => ItemUsage.IsOfUse(My.Ship, design);

    private static ItemUse Pack(string name) => new()
    {
        IsReady = IsOfUse,
        RefusalTitle = "Storage Full",
        Refusal = () => "Your {0} has reached maximum capacity!".Translate((name == "Gas" ? "Gas Storage" : "Mineral Storage").Translate()),
        Question = design => "Unlock this pack and receive {0} {1}?".Translate(ItemUsage.Yield(My.Ship, design), name.Translate()),
    };

    /// <summary>What brings a share of the stores, or of what is in them.</summary>
    private static ItemUse Share(string name, string store) => Pack(name) with
    {
        Refusal = () => (name == "Gas" ? My.Ship.TotalGas < My.Ship.GasCapacity : My.Ship.TotalMinerals < My.Ship.MineralCapacity)
            ? "You have too little for it to add anything.".Translate() : "Your {0} storage is full".Translate(store.Translate()),
        Question = design => "Use it now and receive {0} {1}?".Translate(ItemUsage.Yield(My.Ship, design), name.Translate()),
    };
}
