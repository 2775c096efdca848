using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Research;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Items;
using Orvane.Model.Rules.Missions;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>The laboratory: one research at a time.</summary>
internal static class ResearchAnswers
{
    [Serves("/ResearchService/AddResearch")]
    private static Reply Begin(Player player, int researchDesignId)
    {
        ResearchDesign design = player.World.Get<ResearchDesign>(researchDesignId);
        List<OvResearch> researches = player.All<OvResearch>();
        // Whoever begins another one has seen the end of the last.
        foreach (OvResearch last in researches.Where(research =>
            research.ResearchState == ResearchState.Researching && Works.Remaining(player, research) <= 0)) Finish(player, last);
        if (researches.UnderWay() is { } running)
            throw new Refusal("Your laboratory works on {0} for another {1}.", running.ResearchDesign!.ResearchName,
                running.ResearchEndDate - player.Now);
        int level = player.All<OvMainRoom>().Where(room => room is { RoomType: RoomType.Research, IsWorking: true })
            .Select(room => room.Level).DefaultIfEmpty().Max();
        if (!researches.CanBegin(design, level, player.IsStarbase)) throw new Refusal("Your laboratory can't do this yet.");
        player.Pay(new(CurrencyType.Gas, design.GasCost));
        player.Pay(new(CurrencyType.Ridudiv, design.RidudivCost));
        OvResearch begun = researches.Of(researchDesignId)
            ?? new OvResearch { ResearchDesignId = researchDesignId, ShipId = player.Ship.ShipId };
        begun.ResearchStartDate = player.Now;
        begun.ResearchState = ResearchState.Researching;
        return new(player.Save(begun));
    }

    [Serves("/ResearchService/CancelResearch")]
    private static Reply Cancel(Player player, int researchId)
    {
        OvResearch research = UnderWay(player, researchId);
        player.Delete(research);
        return new(player.ReceiveAll(ResearchRules.Refund(research.ResearchDesign!, player.IsStarbase), Rest.Comes)
            .Append(player.Get<OvUser>()).Distinct());
    }

    [Serves("/ResearchService/SpeedUpResearchUsingCredits")]
    private static Reply SpeedUp(Player player, int researchId)
    {
        OvResearch research = player.Get<OvResearch>(researchId);
        if (research.ResearchState != ResearchState.Researching) return TellFinished(player, research);
        player.PayForWork(Works.Remaining(player, research));
        research.ResearchStartDate = player.Now.AddSeconds(-research.ResearchDesign!.ResearchTime);
        return new([player.Get<OvUser>(), research, .. Finish(player, research)]);
    }

    [Serves("/ResearchService/SpeedUpResearchUsingBoostGauge")]
    private static Reply Boost(Player player, int researchId)
    {
        OvResearch research = player.Get<OvResearch>(researchId);
        if (research.ResearchState != ResearchState.Researching) return TellFinished(player, research);
        research.Hurry(player.Boost(Works.Remaining(player, research)));
        player.Save(research);
        return new([player.Get<OvUser>(), research, .. Works.Remaining(player, research) > 0 ? [] : Finish(player, research)]);
    }

    /// <summary>
    /// The player has it from now on, aboard each of their ships. Items that it improves the game exchanges by itself; of those that it
    /// doesn't know yet it gets an empty stack.
    /// </summary>
    public static OvMainItem[] Finish(Player player, OvResearch research)
    {
        research.ResearchState = ResearchState.Completed;
        player.Save(research);
        return player.World.Tables.All<ItemDesign>()
            .FirstOrDefault(design => design.RequiredResearchDesignId == research.ResearchDesignId) is not { } unlocked
            ? [] : [.. player.OnAllShips.SelectMany(aboard => Unlock(aboard, unlocked, research.ResearchEndDate))];
    }

    private static OvMainItem[] Unlock(Player player, ItemDesign unlocked, DateTime date)
    {
        List<OvMainItem> items = player.All<OvMainItem>();
        if (unlocked.ParentDesign is not { } parent)
            return items.Exists(item => item.ItemDesignId == unlocked.ItemDesignId)
                ? [] : [player.Save(new OvMainItem { ItemDesignId = unlocked.ItemDesignId, ShipId = player.Get<OvShip>().ShipId })];

        List<OvMainRoom> rooms = player.All<OvMainRoom>();
        OvMainItem? stack = items.Find(item => item.ItemDesignId == parent.ItemDesignId);
        OvItem? merged = ItemSuccession.Improve(stack, items, rooms, unlocked, date);
        items.ForEach(item => player.Save(item));
        // A game that hears of the one stack before it knows the end of the research would count the other twice.
        if (merged != null) player.World.Tell(() =>
        {
            player.World.Show(stack!, player);
            player.Delete(merged);
        });
        rooms.ForEach(room => player.Save(room));
        return [];
    }

    /// <summary>Whoever hurries what has just ended pays nothing, and hears of what it has brought.</summary>
    private static Reply TellFinished(Player player, OvResearch research) => new([player.Get<OvUser>(), research,
        .. player.All<OvMainItem>().Where(item => item.ItemDesign?.RequiredResearchDesignId == research.ResearchDesignId)]);

    private static OvResearch UnderWay(Player player, int researchId) =>
        player.Get<OvResearch>(researchId) is { ResearchState: ResearchState.Researching } research
        ? research : throw new Refusal("This research is finished already.");
}
