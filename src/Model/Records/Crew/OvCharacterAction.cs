using Orvane.Model.Records.Ship;

namespace Orvane.Model.Records.Crew;

/// <summary>One order of a crew member.</summary>
public sealed class OvCharacterAction : OvAIAction
{
    [Wire] public int CharacterActionId { get; set; }
    [Wire] public int CharacterId { get; set; }

    /// <summary>The order's place in the member's list.</summary>
    [Wire] public int CharacterActionIndex { get; set; }

    public override int OrderId { get => CharacterActionId; set => CharacterActionId = value; }
    public override int OwnerId { get => CharacterId; set => CharacterId = value; }
    public override int Index { get => CharacterActionIndex; set => CharacterActionIndex = value; }
}
