using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Ship.Rooms.Systems;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Ship;

namespace Orvane.Game.Battle.Ship;

public sealed partial class ShipBattleEntity
{
    /// <summary>The androids that are alive: of one kind with all its levels, or of all for 0.</summary>
    public List<CharacterBattleEntity> GetDeployedAndroidsFromShip(int rootCharacterDesignId = 0) =>
        [.. RoomsOfType(RoomType.Android).OfType<AndroidRoomEntity>().SelectMany(static room => room.activeAndroids)
            .Where(android => rootCharacterDesignId == 0
                || android.Character?.CharacterDesign?.RootCharacterDesignId == rootCharacterDesignId)];

    public static bool CompareGrid(Grid one, Grid other) => (one.ID, one.column, one.row) == (other.ID, other.column, other.row);

    public int GetMaxCraftsForShip() => RoomsOfType(RoomType.Carrier).Sum(static room => room.MaxDeploy);
    public int GetMaxAndroidsForShip() => RoomsOfType(RoomType.Android).Sum(static room => room.MaxDeploy);

    /// <summary>Goes by the whole ship, not by the cells that its hull has.</summary>
    public Vector2Double GetCraftFlightPathMiddlePosition(int flipMod, int distance) =>
        new(Position.x, Position.y + (Height / 2 + distance) * (IsAttacker ? 1 : -1) * flipMod);

    /// <summary>Crew who are alive and on board, other than animals and the like.</summary>
    public List<CharacterEntity> LivingCrew =>
        characterEntities.FindAll(static member =>
            member is { IsAlive: true, CurrentRoom: not null, Character.CharacterDesign.Flags: not 0 });

    /// <summary>Counts engines that have power, also while they are being upgraded.</summary>
    public double TotalIndividualEvasion =>
        Engines.Where(static engine => engine.AssignedPower > 0).Sum(static engine => engine.IndividualEvasion);

    public int TotalActiveEngines => Engines.Count(static engine => engine.AssignedPower > 0);
    public int TotalAvailableEngines => Engines.Count();
    public int TotalEnginePower => Engines.Sum(static engine => Math.Max(0, engine.AssignedPower));

    /// <summary>Only for texts: these queries allocate.</summary>
    private IEnumerable<EngineRoomEntity> Engines =>
        RoomsOfType(RoomType.Engine).OfType<EngineRoomEntity>()
            .Where(static engine => engine.Room is { RoomStatus: RoomStatus.Normal or RoomStatus.Upgrading });
}
