using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.StarParty;

/// <summary>The reply to a choice: the element that is the player's now.</summary>
public sealed class StarPartyAnimalDesign : RegionalReply
{
    public int StarPartyAnimalId { get; set; }
    public string? Name { get; set; }
    public int IconSpriteID { get; set; }
}
