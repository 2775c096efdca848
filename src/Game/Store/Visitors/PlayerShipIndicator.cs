namespace Orvane.Game.Store.Visitors;

/// <summary>Leads to the player's own ship on the galaxy map, and tells how it fares.</summary>
public sealed class PlayerShipIndicator : EdgeSign
{
    private Image hpBar = null!;

    protected override void Start() =>
        Follow(static () => My.Ship is { MaxHp: > 0 } ship ? (float)(ship.ShipCurrentHP * 100 / ship.MaxHp) : 0,
            share => hpBar.FillAmount = share, interval: 1);
}
