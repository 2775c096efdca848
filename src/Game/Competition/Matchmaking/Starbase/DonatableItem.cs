using Orvane.Game.Social.Fleet;

namespace Orvane.Game.Competition.Matchmaking.Starbase;

/// <summary>A thing in the list of what can be given to the fleet.</summary>
public sealed class DonatableItem : ListRow<Donation>
{
    private Image picture = null!;
    private Text quantityText = null!;

    protected override void Fill(Donation record)
    {
        picture.SetPicture(record.Item?.ItemDesign?.ImageSprite ?? SpriteManager.GetSpriteByKey("iconCash"));
        picture.Color = record.Available < 1 ? Color.Parse("grey") : Color.White;
        quantityText.Value = record.Available.ToWholeString();
    }
}
