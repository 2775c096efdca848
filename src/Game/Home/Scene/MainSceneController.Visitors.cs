namespace Orvane.Game.Home.Scene;

/// <summary>Who visits the player's ship.</summary>
public partial class MainSceneController
{
    /// <summary>Shows the visitors whom the player may meet now.</summary>
    public void InitSpecialShips() => Pending.Note();

    public void ShowCargoShip() => Pending.Note();

    /// <summary>Offers the trader's crew anew, after the player's means have changed.</summary>
    public void UpdateDropshipSale() => Pending.Note();

    /// <summary>Lets the visitors hear of the pointer, or not.</summary>
    public void ToggleDropshipState(bool state) => Pending.Note();
}
