namespace Orvane.Game.Regional.Channel;

/// <summary>The base of the activities' panels on which something is sold.</summary>
public abstract class PanelPurchaseItem : Component
{
    public string productId = "";
}
