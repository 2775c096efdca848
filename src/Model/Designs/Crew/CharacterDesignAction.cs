/*
 * Ties the columns of a crew member's order to the names that every OvAIAction shares.
 */
using Orvane.Model.Records.Ship;

namespace Orvane.Model.Designs.Crew;

/// <summary>One order that a crew member brings along.</summary>
public sealed class CharacterDesignAction : OvAIAction
{
    [Wire] public int CharacterDesignActionId { get; set; }
    [Wire] public int CharacterDesignId { get; set; }
    [Wire] public int CharacterDesignActionIndex { get; set; }

    /// <summary>
    /// These three store nothing themselves: reading and writing go through to the columns above,
    /// so both names always agree.
    /// </summary>
    public override int OrderId { get => CharacterDesignActionId; set => CharacterDesignActionId = value; }
    public override int OwnerId { get => CharacterDesignId; set => CharacterDesignId = value; }
    public override int Index { get => CharacterDesignActionIndex; set => CharacterDesignActionIndex = value; }
}
