namespace Orvane.Game.Home.Items.Options;

/// <summary>Fuses fragments into an item.</summary>
public sealed class ItemCompositeMenuPanel : MenuPanel
{
    /// <summary>Takes the stack of fragments, before the menu is shown. The action runs after the first fusion.</summary>
    public void initData(OvItem item, Action<bool>? endAction) => Pending.Note();
}
