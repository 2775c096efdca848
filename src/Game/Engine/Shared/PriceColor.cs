namespace Orvane.Game.Engine.Shared;

/// <summary>The ink of prices.</summary>
public static class PriceColor
{
    /// <summary>A price that the player can't pay: the light red of the interface, which can be read on green and copper, too.</summary>
    public static readonly Color TooDear = new(1, 0.62f, 0.54f);

    public static Color Of(bool canPay) => canPay ? Color.White : TooDear;
}
