using Orvane.Model.Designs.Ai;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>The orders of one room or crew member, and how their owner changes them.</summary>
internal sealed class OwnOrders<TLine>(Player player, OvObject owner, int ownerId, List<TLine> lines,
    ConditionTypeAvailabilityMask kind) where TLine : OvAIAction, new()
{
    /// <summary>Those of whoever has that line.</summary>
    public static OwnOrders<TLine> With(IEnumerable<OwnOrders<TLine>> all, int lineId) =>
        all.FirstOrDefault(one => one.Find(lineId) >= 0) ?? throw new Refusal(World.Missing);

    public Reply Create(int index, int actionTypeId, int conditionTypeId)
    {
        if (lines.Count >= player.Ship.MaximumAICommands) throw new Refusal("Your Command room can't remember more orders.");
        Check(actionTypeId, conditionTypeId);
        TLine line = CreateLine(conditionTypeId, actionTypeId);
        OrderList.Insert(lines, index, line);
        player.Save(owner);
        return new(line);
    }

    public Reply Edit(int lineId, int actionTypeId, int conditionTypeId)
    {
        Check(actionTypeId, conditionTypeId);
        TLine line = lines[Find(lineId)];
        line.ActionTypeId = actionTypeId;
        line.ConditionTypeId = conditionTypeId;
        return SaveOwner();
    }

    public Reply Move(int lineId, int newIndex)
    {
        if (newIndex < 0 || newIndex >= lines.Count) throw new Refusal("There is no such place in the list.");
        OrderList.Move(lines, Find(lineId), newIndex);
        return SaveOwner();
    }

    public Reply Delete(int lineId)
    {
        OrderList.Remove(lines, lineId);
        return SaveOwner();
    }

    public Reply Clear()
    {
        lines.Clear();
        return SaveOwner();
    }

    /// <summary>
    /// What was there before is gone. What the Command room can't remember is left out, unless it is a gift for beginners.
    /// </summary>
    public List<TLine> Replace(IEnumerable<(int Condition, int Action)> orders, bool isGift = false)
    {
        int most = isGift ? int.MaxValue : player.Ship.MaximumAICommands;
        if (most < 1) throw new Refusal("Without a Command room nobody remembers orders.");
        TLine[] copies = [.. orders.Take(most).Select(order => CreateLine(order.Condition, order.Action))];
        lines.Clear();
        foreach (TLine copy in copies) OrderList.Insert(lines, lines.Count, copy);
        player.Save(owner);
        return lines;
    }

    public List<TLine> CopyFrom(OwnOrders<TLine> source) => Replace(source.Orders);

    public bool Are(IEnumerable<(int, int)> orders) => Orders.SequenceEqual(orders);

    private IEnumerable<(int, int)> Orders => lines.Select(line => (line.ConditionTypeId, line.ActionTypeId));

    private TLine CreateLine(int conditionTypeId, int actionTypeId) =>
        new()
        {
            LineId = player.World.NextId(player.Id),
            OwnerId = ownerId,
            ConditionTypeId = conditionTypeId,
            ActionTypeId = actionTypeId,
        };

    private int Find(int lineId) => lines.FindIndex(line => line.LineId == lineId);

    private Reply SaveOwner()
    {
        player.Save(owner);
        return new();
    }

    private void Check(int actionTypeId, int conditionTypeId)
    {
        ActionTypeDesign action = player.World.Get<ActionTypeDesign>(actionTypeId);
        ConditionTypeDesign condition = player.World.Get<ConditionTypeDesign>(conditionTypeId);
        List<OvResearch> known = player.All<OvResearch>();
        if ((condition.ConditionTypeAvailability & (int)kind) == 0 || !known.Fulfil(condition.RequiredResearchDesignId)
            || !known.Fulfil(action.RequiredResearchDesignId))
            throw new Refusal("They wouldn't understand this order.");
    }
}
