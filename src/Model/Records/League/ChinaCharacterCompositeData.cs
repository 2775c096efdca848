using Orvane.Model.Designs.Metadata;

namespace Orvane.Model.Records.League;

/// <summary>Which crew member becomes which with how many fragments.</summary>
public sealed class ChinaCharacterCompositeData : OvJsonObject
{
    public ChinaCharacterCompositeDesign[] CharacterCompositeDesigns { get; set; } = [];
}

public sealed class ChinaCharacterCompositeDesign
{
    public int CharacterCompositeDesignId { get; set; }
    public int OldCharacterDesignId { get; set; }
    public int FragmentItemDesignId { get; set; }
    public int FragmentAmount { get; set; }

    /// <summary>That the old crew member must have reached.</summary>
    public int Level { get; set; }

    public int NewCharacterDesignId { get; set; }
}
