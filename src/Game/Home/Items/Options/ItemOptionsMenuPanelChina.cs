namespace Orvane.Game.Home.Items.Options;

/// <summary>The regional edition's options for an item that is part of a reward.</summary>
public sealed class ItemOptionsMenuPanelChina : ItemInfoMenuPanelChina
{
    private static readonly PerRun<OvResourceGroup?> entry = new();

    /// <summary>The entry of the reward: set before the panel opens, none while it is closed.</summary>
    public static OvResourceGroup? ovResourceItem { get => entry.Value; set => entry.Value = value; }
}
