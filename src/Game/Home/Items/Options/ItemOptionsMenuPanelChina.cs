namespace Orvane.Game.Home.Items.Options;

/// <summary>The regional edition's options for an item that is part of a reward.</summary>
public sealed class ItemOptionsMenuPanelChina : ItemInfoMenuPanelChina
{
    /// <summary>The entry of the reward.</summary>
    public OvResourceGroup? ovResourceItem;
}
