using Orvane.Game.Battle.Crafts;
using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Missiles;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Ship.Rooms.Modules;
using Orvane.Game.Battle.Ship.Rooms.Weapons;
using Orvane.Game.Entities;

namespace Orvane.Game.Battle.Simulation;

/// <summary>
/// Hears what happens at one moment of a battle. It can answer nothing, so a battle that nobody watches goes the same way. What
/// lasts, such as fire, a cloak or frozen crew, is read from the entities once a picture instead. Each call comes in the middle of
/// a frame: change nothing, and keep no list that you are shown.
/// </summary>
[NoSync]
public class BattleView
{
    /// <summary>The view of battles that nobody sees.</summary>
    public static readonly BattleView Silent = new();

    public virtual void Sound(string name, GameEntity at) { }
    public virtual void Sound(int fileId, GameEntity at) { }

    /// <summary>An animation once, over an entity.</summary>
    public virtual void Play(string animationKey, GameEntity at) { }

    public virtual void Play(OvAnimation? animation, GameEntity at) { }

    public virtual void Say(CharacterBattleEntity member, CrewReply reply) { }

    /// <summary>Somebody has lost hit points, or got some when it is below 0. In hundredths.</summary>
    public virtual void Damaged(GameEntity entity, double damage) { }

    // Events of missiles and crafts.
    public virtual void Fired(MissileEntity missile) { }
    public virtual void Fired(StationMissileEntity missile) { }
    public virtual void Launched(CraftEntity craft) { }

    /// <summary>A shot of a volley leaves its room for a target; the first has number 1.</summary>
    public virtual void VolleyShot(WeaponRoomEntity room, GameEntity target, MissileDesign design, int shot, int volley, Skin? skin) { }

    public virtual void Hit(MissileEntity missile, bool shield) { }
    public virtual void Hit(StationMissileEntity missile) { }
    public virtual void Missed(MissileEntity missile) { }
    public virtual void Missed(StationMissileEntity missile) { }

    /// <summary>It bursts and does nothing.</summary>
    public virtual void Burst(MissileEntity missile) { }

    /// <summary>A missile, a craft, a part of one or a module is no more. The object may be used again for another.</summary>
    public virtual void Gone(GameEntity entity) { }

    /// <summary>A module has done to its whole room what it is there for.</summary>
    public virtual void WentOff(ModuleBattleEntity module) { }

    // Events of ships and rooms.
    public virtual void Shaken(ShipBattleEntity ship, int percent) { }
    public virtual void ShieldHit(ShipBattleEntity ship, double lost) { }
    public virtual void Recoiled(RoomBattleEntity room) { }

    /// <summary>A room has done what it charges for.</summary>
    public virtual void Activated(RoomBattleEntity room) { }

    public virtual void Destroyed(RoomBattleEntity room) { }
    public virtual void TriedToEscape(ShipBattleEntity ship, bool success) { }
    public virtual void HazardNear() { }

    // Events of the crew.
    public virtual void Acted(CharacterBattleEntity member, CrewDeed deed, GameEntity? target) { }
    public virtual void UsedPower(CharacterBattleEntity member, SpecialAbilityType power) { }

    /// <summary>Somebody has gone through a door into another room.</summary>
    public virtual void WentThrough(CharacterBattleEntity member) { }

    public virtual void Teleported(CharacterBattleEntity member, bool arrives) { }
    public virtual void Died(CharacterBattleEntity member) { }
    public virtual void Revived(CharacterBattleEntity member) { }

    /// <summary>A crew member or a room has more of something, for the rest of the battle.</summary>
    public virtual void Gained(GameEntity entity, EnhancementType what, double amount) { }

    /// <summary>A room has kept the member out.</summary>
    public virtual void Blocked(CharacterBattleEntity member) { }

    /// <summary>Somebody has come who was not on either ship before.</summary>
    public virtual void Joined(CharacterBattleEntity member) { }
}
