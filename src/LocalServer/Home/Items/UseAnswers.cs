using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Missions;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Items;
using Orvane.Model.Rules.Missions;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// Uses a thing at once, or on a room. The game counts the used one by itself, so a reply tells only what it has brought.
/// </summary>
internal static class UseAnswers
{
    [Serves("/ItemService/ActivateItem3", Aboard = "itemId", Checksum = "clientDateTime key")]
    private static Reply Use(Player player, int itemId, int targetId = 0)
    {
        OvMainItem stack = Stock.Free(player, itemId);
        ItemDesign design = stack.ItemDesign!;
        // The league copies what the player has at home. Nobody wins twice with the same card.
        if (player.League > 0
            && design.ItemSubType is not (ItemSubType.AIBook or ItemSubType.SpeedUpConstruction or ItemSubType.Revive or ItemSubType.Rearm))
            throw new Refusal("This is only of use aboard your own ship.");
        if (!ItemUsage.IsOfUse(player.Ship, design)) throw new Refusal("This would be of no use now: {0}.", design.ItemDesignName);
        Stock.Use(player, stack);
        return Use(player, design, targetId).With("success", true);
    }

    private static Reply Use(Player player, ItemDesign design, int targetId) => design.ItemSubType switch
    {
        ItemSubType.GasPack or ItemSubType.FillGasStorage or ItemSubType.BoostGasPercentage => Fill(player, CurrencyType.Gas, design),
        ItemSubType.MineralPack or ItemSubType.FillMineralStorage or ItemSubType.BoostMineralPercentage =>
            Fill(player, CurrencyType.Mineral, design),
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

    /// <summary>The player was told how much is in it, so nothing of it is lost.</summary>
    private static Reply Fill(Player player, CurrencyType currency, ItemDesign design) =>
        new(player.Receive(new(currency, ItemUsage.Yield(player.Ship, design)), Rest.Comes));

    private static Reply Protect(Player player, ItemDesign design)
    {
        OvShip ship = player.Get<OvShip>();
        ship.ImmunityDate = player.Now.AddSeconds(design.EnhancementValue);
        player.Save(ship);
        player.Change(user => user.CooldownExpiryDate = player.Now.AddSeconds(design.BuildTime));
        return new();
    }

    private static Reply Mend(Player player)
    {
        Works.SetHull(player, player.Ship.MaxHp / 100);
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
        List<OvObject> records = [];
        List<OvResourceGroup> others = [];
        foreach (OvResourceGroup gain in gains)
        {
            if (gain.resourceType == CurrencyType.Item)
                records.AddRange(Stock.Make(player, player.World.Get<ItemDesign>(gain.resourceId), gain.quantity));
            else if (player.Receive(gain, Rest.Comes) is var record and not OvUser) records.Add(record);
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
        OvResearch research = player.All<OvResearch>().First(static research => research.ResearchState == ResearchState.Researching);
        return new([research, .. SpeedUpAnswers.Hurry(player, research, design.EnhancementValue)]);
    }

    /// <summary>More of the same lasts longer. A second one beside it would double each day's luck.</summary>
    private static Reply Begin(Player player, ItemDesign design)
    {
        if (design.SituationDesign is not { } wanted) throw new Refusal(World.Missing);
        Situation situation = player.All<Situation>().Find(running => running.SituationCategory == SituationCategory.User
            && running.SituationDesignId == wanted.SituationDesignId && player.Now < running.EndDate) ?? new()
            {
                SituationDesignId = wanted.SituationDesignId,
                SituationCategory = SituationCategory.User,
                UserId = player.Id,
                FromDate = player.Now,
                EndDate = player.Now,
                ResetDate = player.Now.Date.AddDays(1),
            };
        situation.EndDate = situation.EndDate.Add(SituationRules.Bottled);
        // It may have brought all that it can bring today.
        if (situation.RemainingCount < 1) situation.RemainingCount = SituationBook.Count(wanted);
        player.Save(situation);
        return new();
    }

    private static Reply Unlock(Player player, ItemDesign design) =>
        new(player.Receive(new(CurrencyType.Skin, 1, design.ModuleArgument), Rest.Comes));
}
