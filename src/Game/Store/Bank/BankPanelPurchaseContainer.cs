namespace Orvane.Game.Store.Bank;

/// <summary>A group of such buttons under a title.</summary>
public sealed class BankPanelPurchaseContainer : Component
{
    /// <summary>Holds the buttons.</summary>
    public SceneObject mainPanel = null!;
}
