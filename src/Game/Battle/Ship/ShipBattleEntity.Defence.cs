namespace Orvane.Game.Battle.Ship;

/// <summary>The shield, the evasion and the cloak.</summary>
public sealed partial class ShipBattleEntity
{
    /// <summary>What a cloaked ship looks like.</summary>
    public CloakEntity? cloakEntity;

    public SceneObject? cloakOverlayLayer, cloakTextureOverlay, cloakGradient;

    /// <summary>Shield beyond its capacity.</summary>
    public double overchargedShields;

    public override double MaxShield => Pending.Noted(0d);
    public override double AvailableShield => Shield + overchargedShields;
    public override double MaxEvasion => Pending.Noted(0d);
    public override double StartingEvasion => Pending.Noted(0d);
    public int TotalAvailableEngines => Pending.Noted(0);
    public bool Cloaking => CloakingFrame > 0;

    public void ShieldDamage(double amount) => Pending.Note();

    /// <summary>Inside the ellipse of the shield.</summary>
    public bool IsPointInShield(double pointX, double pointY) => Pending.Noted(false);

    /// <summary>Where a shot on its way to a point meets the shield; the point itself when it doesn't.</summary>
    public Vector2Double GetShieldHitPosition(Vector2Double originalPosition, Vector2Double startedPosition) =>
        Pending.Noted(originalPosition);

    /// <summary>True when the ship evades a shot. Each call draws from the battle's chance and wears the evasion down.</summary>
    public bool RunEvasion(double precisionModifier) => Pending.Noted(false);
}
