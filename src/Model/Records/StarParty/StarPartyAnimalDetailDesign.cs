namespace Orvane.Model.Records.StarParty;

/// <summary>An element and what can be wished for with it, in this order.</summary>
public sealed class StarPartyAnimalDetailDesign
{
    public int StarPartyAnimalId { get; set; }
    public string? Name { get; set; }
    public int IconSpriteID { get; set; }
    public StarPartyAnimalRewardSettingDesign[] AnimalRewardSettingList { get; set; } = [];
}
