using Orvane.Model.Designs.Pictures;

namespace Orvane.Model.Designs.Offers;

/// <summary>A news entry.</summary>
public sealed class NewsDesign : OvObject
{
    private static readonly DateCodec dateTexts = new(DateForm.Origin);
    private DateTime? expiryDate;

    private Link<SpriteDesign> sprite;

    [Wire] public int NewsDesignId { get; set; }
    [Wire] public string Title { get; set; } = "";
    [Wire] public string Description { get; set; } = "";
    [Wire(Date = DateForm.Origin)] public DateTime UpdateDate { get; set; }
    [Wire(Date = DateForm.Origin)] public DateTime FromDate { get; set; }
    [Wire] public string Link { get; set; } = "";
    [Wire] public int SpriteId { get; set; }

    /// <summary>An entry without a date runs for another month, whenever it is asked.</summary>
    public DateTime ExpiryDate { get => expiryDate ?? Lookups.Current.CurrentTime.AddMonths(1); set => expiryDate = value; }

    // That month must not become the entry's date when the table is stored.
    [Wire("ExpiryDate")]
    private string? ExpiryDateString
    {
        get => expiryDate is { } date ? dateTexts.Write(date) : null;
        set
        {
            if (value != null && dateTexts.Read(value, out DateTime date)) expiryDate = date;
        }
    }

    // Carried, never read.
    [Wire] public int UserId { get; set; }

    public SpriteDesign? Sprite => sprite.Get(SpriteId);
}
