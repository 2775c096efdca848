using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms.Weapons;
using Orvane.Game.Entities;

namespace Orvane.Game.Battle.Scene.Effects;

/// <summary>
/// What a whole volley shows: a flash at its first shot, and a beam that the room holds on its target until the last one.
/// </summary>
public sealed partial class SceneBattleView
{
    /// <summary>How many times as far a beam goes when nothing stops it.</summary>
    private const float Extension = 5;

    /// <summary>From the middle of a room to its muzzle, in sizes of the room.</summary>
    private const float Muzzle = 0.65f;

    private readonly Dictionary<WeaponRoomEntity, AnimationObjectNew> volleyBeams = [];

    public override void VolleyShot(WeaponRoomEntity room, GameEntity target, MissileDesign design, int shot, int volley, Skin? skin)
    {
        OvAnimation? launch = skin?.SkinDesignMetadata?.VolleyLaunchAnimation ?? design.Metadata?.VolleyLaunchAnimation;
        OvAnimation? beam = skin?.SkinDesignMetadata?.VolleyAnimation ?? design.Metadata?.VolleyAnimation;
        if ((launch ?? beam) == null || !IsSeen(room) || target.ShipBattleEntity is not { } ship) return;
        Vector2Double start = room.PositionInWorld, aim = target.PositionInWorld;
        if (design.MissileType == MissileType.Laser) aim = ship.GetShieldHitPosition(aim, start);
        Vector2 end = aim.ConvertToVector2();
        Vector2 muzzle = start.ConvertToVector2();
        muzzle += Vector2.Normalize(end - muzzle) * new Vector2((float)room.Width, (float)room.Height) * Muzzle;
        end = EndOf(design, muzzle, end, ship);
        if (shot != 1)
        {
            if (volleyBeams.TryGetValue(room, out AnimationObjectNew? held)) BattleEffectsController.Stretch(held, muzzle, end);
            return;
        }
        Color tint = FlightColorOf(design, skin);
        effects.Play(launch, muzzle, tint, design.ExplosionType == ExplosionType.All ? ship.InnerHeight : 0);
        if (volleyBeams.Remove(room, out AnimationObjectNew? last)) last.StopAnimationLoop();
        if (effects.PlayBeam(beam, muzzle, end, tint, loop: true) is { } picture) volleyBeams[room] = picture;
    }

    /// <summary>A volley also ends with its room's power, or with the battle.</summary>
    private void EndVolleys()
    {
        foreach ((WeaponRoomEntity room, AnimationObjectNew beam) in volleyBeams)
        {
            if (room.volley > 0 && room.Battle.battleRunning) continue;
            beam.StopAnimationLoop();
            volleyBeams.Remove(room);
        }
    }

    private static Vector2 EndOf(MissileDesign design, Vector2 start, Vector2 end, ShipBattleEntity target) =>
        design.Metadata is { ExtendLaserBeamDistance: true } && target.AvailableShield <= 0 ? start + (end - start) * Extension : end;

    private static Color FlightColorOf(MissileDesign design, Skin? skin) =>
        ColorOf(skin?.SkinDesignMetadata?.FlightTintColor ?? design.Metadata?.FlightTintColor);
}
