using Orvane.Model.Records.Crew;

namespace Orvane.Model.Records.League;

/// <summary>What came of a fusion: who is gone, what is left, and who is new.</summary>
public sealed class CharacterComposite : OvObject
{
    [Wire(Element = true)] public string OldCharacterId { get; set; } = "";

    /// <summary>What they wore.</summary>
    [Wire(Element = true)] public string OldCharacterItemIds { get; set; } = "";

    [Wire(Element = true)] public string FragmentItemId { get; set; } = "";
    [Wire(Element = true)] public int FragmentItemQuantity { get; set; }
    [Wire] public OvMainCharacter? Character { get; set; }
}
