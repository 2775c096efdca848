namespace Orvane.Model.Designs.Galaxy;

public sealed partial class StarSystemLinkDesign
{
    public StarSystemDesign? FromStarSystemDesign => Lookups.Current.Find<StarSystemDesign>(FromStarSystemId);
    public StarSystemDesign? ToStarSystemDesign => Lookups.Current.Find<StarSystemDesign>(ToStarSystemId);
}
