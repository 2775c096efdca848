namespace Orvane.Model.Designs.Offers;

/// <summary>A news entry.</summary>
public sealed partial class NewsDesign : OvObject
{
    [Wire] public int NewsDesignId { get; set; }
    [Wire] public string Title { get; set; } = "";
    [Wire] public string Description { get; set; } = "";
    [Wire(Date = DateForm.Origin)] public DateTime UpdateDate { get; set; }
    [Wire(Date = DateForm.Origin)] public DateTime FromDate { get; set; }
    [Wire(Date = DateForm.Origin)] public DateTime ExpiryDate { get; set; }
    [Wire] public string Link { get; set; } = "";
    [Wire] public int SpriteId { get; set; }

    // Carried, never read.
    [Wire] public int UserId { get; set; }
}
