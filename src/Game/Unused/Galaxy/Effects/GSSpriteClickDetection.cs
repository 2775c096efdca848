namespace Orvane.Game.Galaxy.Effects;

public sealed partial class GSSpriteClickDetection
{
    public void InvalidateTouch() => isValidTouch = false;
}
