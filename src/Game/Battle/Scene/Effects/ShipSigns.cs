using Orvane.Game.Battle.Ship;
using Orvane.Game.Entities;

namespace Orvane.Game.Battle.Scene.Effects;

/// <summary>What surrounds a ship: its shield, which flares where it holds a shot and sends a wave to its rim, and its cloak.</summary>
internal sealed class ShipSigns
{
    private const float Quiet = 0.25f, Flare = 0.75f, OwnCloak = 0.5f, FoesCloak = 0.1f;

    /// <summary>How many seconds a wave over the shield grows. It fades for as long.</summary>
    private const float WaveSeconds = 0.375f;

    private const float SmallestWave = 0.9f;

    private readonly ShipBattleEntity ship;
    private readonly bool isOwn;
    private readonly Image shield, wave;
    private readonly SpriteDesign? calm, struck;
    private float waveAge = 2 * WaveSeconds;
    private int lastCounter;

    public ShipSigns(ShipBattleEntity ship, bool isOwn)
    {
        this.ship = ship;
        this.isOwn = isOwn;
        shield = ship.Figure!.shipShield!.Get<Image>()!;
        calm = ship.OvShip!.ShieldSprite;
        struck = ship.OvShip.ShieldActiveSprite;
        wave = shield.Object.Parent!.AddFrame("ShieldWave", struck, shield.Box.Size, shield.SortingLayer, shield.Order);
    }

    public void Refresh(float seconds)
    {
        int counter = ship.shieldRecoverCounter;
        shield.Object.Active = ship is { IsAlive: true, Shield: > 0 };
        shield.Object.Alpha = Quiet + (Flare - Quiet) * Math.Min(1, counter / (float)ShipBattleEntity.FlashFrames);
        if (counter > 0 != lastCounter > 0) shield.Show(counter > 0 ? struck : calm);
        SendWave(seconds, counter > lastCounter);
        lastCounter = counter;
        ship.Object!.Alpha = float.Lerp(1, isOwn ? OwnCloak : FoesCloak, ship.cloakFadeProgress / (float)ShipBattleEntity.CloakFadeFrames);
    }

    /// <summary>Under steady fire, the next wave waits until the last has reached the rim.</summary>
    private void SendWave(float seconds, bool isHit)
    {
        waveAge += seconds;
        if (isHit && waveAge >= WaveSeconds) waveAge = 0;
        wave.Object.Active = shield.Object.Active && waveAge < 2 * WaveSeconds;
        wave.Box.Scale = new(float.Lerp(SmallestWave, 1, Math.Min(1, waveAge / WaveSeconds)));
        wave.Object.Alpha = Math.Clamp(2 - waveAge / WaveSeconds, 0, 1);
    }
}
