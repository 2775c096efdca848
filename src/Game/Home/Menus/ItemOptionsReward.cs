namespace Orvane.Game.Home.Menus;

/// <summary>One entry of a list of rewards. A click tells what it is.</summary>
public sealed class ItemOptionsReward : Component
{
    public void UpdateUI(OvResourceGroup thisResourceGroup) => Pending.Note();
}
