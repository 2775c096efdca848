/*
 * Holds the news entries under their wire name, with newsDesigns reading Records.
 */
namespace Orvane.Model.Designs.Offers;

[Wire("NewsDesigns")]
public sealed class NewsDesignsContainer : DesignAbstractContainer<NewsDesignsContainer, NewsDesign>
{
    public List<NewsDesign> newsDesigns => Records;
}
