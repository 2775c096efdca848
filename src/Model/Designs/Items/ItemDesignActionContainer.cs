/*
 * Holds the rows of the ItemDesignActions table; itemDesignActions is the inherited Records under
 * another name.
 */
namespace Orvane.Model.Designs.Items;

[Wire("ItemDesignActions")]
public sealed class ItemDesignActionContainer : DesignAbstractContainer<ItemDesignActionContainer, ItemDesignAction>
{
    public List<ItemDesignAction> itemDesignActions => Records;
}
