using Orvane.Model.Records.StarParty;

namespace Orvane.Game.Regional.Events.StarParty;

/// <summary>An element that the player can choose.</summary>
public sealed class StarPartyElementItem : ListRow<StarPartyAnimalDetailDesign>
{
    private Image elementImage = null!;
    private Text nameText = null!;

    protected override void Fill(StarPartyAnimalDetailDesign element)
    {
        elementImage.SetPicture(SpriteManager.Instance.GetSpriteById(element.IconSpriteID));
        nameText.Value = element.Name ?? "";
    }
}
