using Orvane.Model.Records.Ship;

namespace Orvane.Model.Records.Crew;

/// <summary>One AI line of a crew member.</summary>
[Wire("CharacterAction")]
public sealed class OvCharacterAction : OvAIAction
{
    [Wire] public int CharacterActionId { get; set; }
    [Wire] public int CharacterId { get; set; }

    /// <summary>The line's place in the member's list.</summary>
    [Wire] public int CharacterActionIndex { get; set; }
}
