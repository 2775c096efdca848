using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Crew;

/// <summary>One body part of a crew design, in both poses.</summary>
[Wire("CharacterPart")]
public sealed partial class OvCharacterPart : OvObject
{
    [Wire] public int CharacterPartId { get; set; }
    [Wire] public string CharacterPartName { get; set; } = "";
    [Wire] public CharacterPartType CharacterPartType { get; set; }
    [Wire] public int StandardSpriteId { get; set; }
    [Wire] public int ActionSpriteId { get; set; }
}
