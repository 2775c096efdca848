using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Missions;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// Uses a thing at once, or on a room. The game counts the used one by itself, so a reply tells only what it has brought.
/// </summary>
internal static class UseAnswers
{
    private const int SituationDays = 1;

    [Serves("/ItemService/ActivateItem3", Aboard = "itemId", Checksum = "clientDateTime key")]
    private static Reply Use(Player player, int itemId, int targetId = 0)
    {
        OvMainItem stack = Stock.Free(player, itemId);
        ItemDesign design = stack.ItemDesign!;
        // The league copies what the player has at home. Nobody wins twice with the same card.
        if (player.League > 0
            && design.ItemSubType is not (ItemSubType.AIBook or ItemSubType.SpeedUpConstruction or ItemSubType.Revive or ItemSubType.Rearm))
            throw new Refusal("This is only of use aboard your own ship.");
        // A book can be read again.
        if (design.ItemSubType != ItemSubType.AIBook) Stock.Take(player, stack);
        TaskBook.Count(player, ObjectiveType.UseItemCount);
        return Use(player, design, targetId).With("success", true);
    }

    private static Reply Use(Player player, ItemDesign design, int targetId) => design.ItemSubType switch
    {
        ItemSubType.GasPack => Fill(player, CurrencyType.Gas, _ => design.EnhancementValue),
        ItemSubType.MineralPack => Fill(player, CurrencyType.Mineral, _ => design.EnhancementValue),
        ItemSubType.FillGasStorage => Fill(player, CurrencyType.Gas, ship => ship.GasCapacity * design.EnhancementValue / 100),
        ItemSubType.FillMineralStorage => Fill(player, CurrencyType.Mineral, ship => ship.MineralCapacity * design.EnhancementValue / 100),
        ItemSubType.BoostGasPercentage => Fill(player, CurrencyType.Gas, ship => ship.TotalGas * design.EnhancementValue / 100),
        ItemSubType.BoostMineralPercentage =>
            Fill(player, CurrencyType.Mineral, ship => ship.TotalMinerals * design.EnhancementValue / 100),
        ItemSubType.Immunity => Protect(player, design),
        ItemSubType.Revive => Mend(player),
        ItemSubType.Scratchy => Scratch(player, design),
        ItemSubType.Consumable or ItemSubType.InstantPrize => HandOut(player, Parcels.Open(player.World, design)),
        ItemSubType.AIBook => BeginnerAnswers.Write(player, design, targetId),
        ItemSubType.SpeedUpConstruction => Hurry(player, design, targetId),
        ItemSubType.SpeedUpResearch => Study(player, design),
        ItemSubType.Rearm => RearmAnswers.FillUp(player),
        ItemSubType.Situation => Begin(player, design),
        ItemSubType.Skin => Unlock(player, design),
        ItemSubType.SkipBattlePassTiers => new(SeasonBook.GivePoints(player, SeasonBook.ToNextTier(player))),
        _ => throw new Refusal("This can't be used like that."),
    };

    private static Reply Fill(Player player, CurrencyType currency, Func<OvMainShip, double> amount)
    {
        OvMainShip ship = player.Ship;
        bool isFull = currency == CurrencyType.Gas ? ship.TotalGas >= ship.GasCapacity : ship.TotalMinerals >= ship.MineralCapacity;
        if (isFull) throw new Refusal("Your storage is full.");
        // The player was told how much is in it.
        return new(player.Receive(new(currency, (int)amount(ship)), isPaid: true));
    }

    private static Reply Protect(Player player, ItemDesign design)
    {
        OvShip ship = player.Get<OvShip>();
        if (player.Get<OvUser>().CooldownExpiryDate > player.Now)
            throw new Refusal("You cannot gain further immunity as it is currently on cooldown.");
        if ((ship.ImmunityDate - player.Now).TotalSeconds >= design.EnhancementValue)
            throw new Refusal("Nobody can attack you for longer than this lasts.");
        ship.ImmunityDate = player.Now.AddSeconds(design.EnhancementValue);
        player.Save(ship);
        player.Change(user => user.CooldownExpiryDate = player.Now.AddSeconds(design.BuildTime));
        return new();
    }

    private static Reply Mend(Player player)
    {
        double whole = player.Ship.MaxHp / 100;
        if (player.Ship.ShipCurrentHP >= whole) throw new Refusal("Your ship is whole already.");
        OvShip ship = player.Get<OvShip>();
        ship.Hp = whole;
        ship.UpdateDate = player.Now;
        player.Save(ship);
        return new();
    }

    /// <summary>The player sees at once what they have won, and finds it in the inbox.</summary>
    private static Reply Scratch(Player player, ItemDesign card)
    {
        string won = OvResourceGroup.Write(Parcels.Open(player.World, card));
        if (won.Length > 0) Inbox.Deliver(player, $"Your {card.ItemDesignName} has won.", won);
        return new Reply().With("result", won);
    }

    /// <summary>Things come as the stacks that they are now part of; only what is none stands in the text.</summary>
    private static Reply HandOut(Player player, List<OvResourceGroup> gains)
    {
        if (gains.Exists(gain => gain.resourceType == CurrencyType.Character)
            && player.Ship.Characters.Length >= player.World.Setting.MaxCrews)
            throw new Refusal("Your ship is full. Please let somebody go first.", ErrorCode.Warning);
        List<OvObject> records = [];
        List<OvResourceGroup> others = [];
        foreach (OvResourceGroup gain in gains)
        {
            if (gain.resourceType == CurrencyType.Item)
                records.AddRange(Stock.Make(player, player.World.Get<ItemDesign>(gain.resourceId), gain.quantity));
            else if (player.Receive(gain, isPaid: true) is var record and not OvUser) records.Add(record);
            else others.Add(gain);
        }
        return new Reply(records.Distinct()).With("result", OvResourceGroup.Write(others));
    }

    private static Reply Hurry(Player player, ItemDesign design, int roomId)
    {
        SpeedUpAnswers.Hurry(player, SpeedUpAnswers.Site(player, roomId), design.EnhancementValue);
        return new();
    }

    private static Reply Study(Player player, ItemDesign design)
    {
        OvResearch research = player.All<OvResearch>().Find(research => research.ResearchState == ResearchState.Researching)
            ?? throw new Refusal("You are not currently researching anything!");
        return new([research, .. SpeedUpAnswers.Hurry(player, research, design.EnhancementValue)]);
    }

    /// <summary>More of the same lasts longer. Two that change the same thing don't add up.</summary>
    private static Reply Begin(Player player, ItemDesign design)
    {
        if (design.SituationDesign is not { } wanted) throw new Refusal(World.Missing);
        Situation situation = player.All<Situation>()
            .Find(running =>
                running.EndDate > player.Now && running.RemainingCount > 0 && running.SituationDesign?.ChangeType == wanted.ChangeType)
                ?? new()
        {
            SituationDesignId = wanted.SituationDesignId,
            SituationCategory = SituationCategory.User,
            UserId = player.Id,
            RemainingCount = SituationBook.Count(wanted),
            FromDate = player.Now,
            EndDate = player.Now,
            ResetDate = player.Now.Date.AddDays(1),
        };
        if (situation.SituationDesignId != wanted.SituationDesignId)
            throw new Refusal("You cannot use this item while there is another active situation event of the same type.");
        situation.EndDate = situation.EndDate.AddDays(SituationDays);
        player.Save(situation);
        return new();
    }

    private static Reply Unlock(Player player, ItemDesign design)
    {
        if (player.All<UserSkin>().Exists(skin => skin.SkinSetId == design.ModuleArgument))
            throw new Refusal("You own these looks already.");
        return new(player.Receive(new(CurrencyType.Skin, 1) { resourceId = design.ModuleArgument }));
    }
}
