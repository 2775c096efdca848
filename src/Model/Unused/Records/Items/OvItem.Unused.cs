namespace Orvane.Model.Records.Items;

public partial class OvItem
{
    /// <summary>
    /// Changes only this stack: the other item keeps its quantity, so drop it afterwards or it
    /// counts twice.
    /// </summary>
    public virtual void MapAddFrom(OvItem item) => Quantity += item.Quantity;
}
