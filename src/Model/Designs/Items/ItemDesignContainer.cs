/*
 * Holds the rows of the ItemDesigns table; itemDesigns is the inherited Records under another
 * name.
 */
namespace Orvane.Model.Designs.Items;

[Wire("ItemDesigns")]
public sealed class ItemDesignContainer : DesignAbstractContainer<ItemDesignContainer, ItemDesign>
{
    public List<ItemDesign> itemDesigns => Records;
}
