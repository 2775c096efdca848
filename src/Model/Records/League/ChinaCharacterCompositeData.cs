using Orvane.Model.Designs.Metadata;
using Orvane.Model.Records.Crew;

namespace Orvane.Model.Records.League;

/// <summary>Which crew member becomes which with how many fragments.</summary>
public sealed class ChinaCharacterCompositeData : OvJsonObject
{
    public ChinaCharacterCompositeDesign[] CharacterCompositeDesigns { get; set; } = [];
}

[Wire("CharacterCompositeDesign")]
public sealed class ChinaCharacterCompositeDesign : OvObject
{
    [Wire] public int CharacterCompositeDesignId { get; set; }
    [Wire] public int OldCharacterDesignId { get; set; }
    [Wire] public int FragmentItemDesignId { get; set; }
    [Wire] public int FragmentAmount { get; set; }

    /// <summary>The level that the old crew member must have reached.</summary>
    [Wire] public int Level { get; set; }

    [Wire] public int NewCharacterDesignId { get; set; }

    /// <summary>Who could be given up for the new one. Those with a lock can be looked at, no more.</summary>
    public bool Takes(OvCharacter member) =>
        member.CharacterDesignId == OldCharacterDesignId && member.Level >= Level && member.CanBeEnhanced;
}
