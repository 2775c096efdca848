using Orvane.Game.Battle.Ship;

namespace Orvane.Game.Battle.Scene.Effects;

/// <summary>What surrounds a ship: its shield, which looks otherwise and flares where it holds a shot, and its cloak.</summary>
internal sealed class ShipSigns(ShipBattleEntity ship, bool isOwn)
{
    private const float Quiet = 0.25f, Flare = 0.75f, OwnCloak = 0.5f, FoesCloak = 0.1f;

    private bool showsHit;

    public void Refresh()
    {
        SceneObject shield = ship.Figure!.shipShield!;
        bool isHit = ship.shieldRecoverCounter > 0;
        if (showsHit != isHit) ShowLook(shield, showsHit = isHit);
        shield.Active = ship.AvailableShield > 0 || isHit;
        shield.Alpha = Quiet + (Flare - Quiet) * Math.Min(1, ship.shieldRecoverCounter / (float)ShipBattleEntity.FlashFrames);
        ship.Object!.Alpha = float.Lerp(1, isOwn ? OwnCloak : FoesCloak, ship.cloakFadeProgress / (float)ShipBattleEntity.CloakFadeFrames);
    }

    private void ShowLook(SceneObject shield, bool isHit) =>
        shield.SetImageSprite(isHit ? ship.OvShip!.ShieldActiveSprite : ship.OvShip!.ShieldSprite, nativeSize: false, ImageMode.Sliced);
}
