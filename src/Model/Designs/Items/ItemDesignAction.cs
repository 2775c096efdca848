/*
 * Fits an item's order to the general OvAIAction. OrderId, OwnerId and Index store nothing
 * themselves: they read and write the three Wire properties, so setting either name changes both.
 */
using Orvane.Model.Records.Ship;

namespace Orvane.Model.Designs.Items;

/// <summary>One order that an AI book holds.</summary>
public sealed class ItemDesignAction : OvAIAction
{
    [Wire] public int ItemDesignActionId { get; set; }
    [Wire] public int ItemDesignId { get; set; }
    [Wire] public int ItemDesignActionIndex { get; set; }

    public override int OrderId { get => ItemDesignActionId; set => ItemDesignActionId = value; }
    public override int OwnerId { get => ItemDesignId; set => ItemDesignId = value; }
    public override int Index { get => ItemDesignActionIndex; set => ItemDesignActionIndex = value; }
}
