namespace Orvane.Game.Engine.Media.SafeAreas;

public partial class OvsSafeArea
{
    protected float LastScaleFactor => applied.Scale > 0 ? applied.Scale : 1;

    /// <summary>In pixels from the lower left corner. A window has no corners that hide anything.</summary>
    public Rect GetSafeArea() => new(0, 0, Screen.X, Screen.Y);
}
