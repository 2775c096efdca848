namespace Orvane.Game.Battle.Simulation;

/// <summary>Hits, misses, and crew who come aboard.</summary>
public sealed partial class BattleFrameController
{
    /// <summary>The missile has arrived: at the shield, at a craft or at a room. To destroy it is not to keep it for another.</summary>
    public void MissileHit(MissileEntity missile, bool hitShield, bool destroy) => Pending.Note();

    /// <summary>The ship evaded it.</summary>
    public void MissileMissed(MissileEntity missile, ShipBattleEntity shipEntity, bool showMissText) => Pending.Note();

    public void MissileHitCraftAtLocation(MissileEntity missile, bool destroy) => Pending.Note();
    public void StationMissileHit(StationMissileEntity missile) => Pending.Note();

    /// <summary>Sends a crew member to the other ship. False when something there keeps them out.</summary>
    public bool TeleportToShip(ShipBattleEntity sentFrom, CharacterBattleEntity character, RoomBattleEntity? teleportRoom) =>
        Pending.Noted(false);

    /// <summary>Brings one back to their own ship. False when it has no way to.</summary>
    public bool RetrieveToShip(ShipBattleEntity sentFrom, CharacterBattleEntity character, RoomBattleEntity targetRoom,
        Grid? targetGrid) => Pending.Noted(false);

    public void TeleportCharacterToTargetRoom(CharacterBattleEntity character, RoomBattleEntity targetRoom, bool stunOnTeleport) =>
        Pending.Note();

    /// <summary>An android or somebody summoned, for this battle only.</summary>
    public CharacterBattleEntity CreateTemporaryCrew(int id, RoomBattleEntity room, CharacterDesign design, ShipBattleEntity ship,
        int level) => Pending.Noted(new CharacterBattleEntity());
}
