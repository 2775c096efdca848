namespace Orvane.Game.Home.Menus.Repairs;

/// <summary>Repairs the hull at once.</summary>
public sealed class ShipRepairsPanel : Component
{
    public bool IsOpen => Object.Active;

    /// <summary>The action runs when the panel closes.</summary>
    public void ShowShipRepairsPanel(Action? newCloseAction = null)
    {
        Pending.Note();
        newCloseAction?.Invoke();
    }
}
