namespace Orvane.Game.Home.Items.Options;

public sealed partial class ItemOptionsMenuPanelChina
{
    /// <summary>The entry of the reward.</summary>
    public OvResourceGroup? ovResourceItem;
}
