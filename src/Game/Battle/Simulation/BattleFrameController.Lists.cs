/*
 * Keeps one stack of lists for each kind of thing a frame works with, from rooms and crew to bare
 * ids. The stacks are made with the controller and can't be exchanged, so two battles don't share
 * lists through them.
 */
using Orvane.Game.Battle.Crafts;
using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Missiles;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Ship;

namespace Orvane.Game.Battle.Simulation;

/// <summary>Lists that a step may borrow.</summary>
public sealed partial class BattleFrameController
{
    public ListStack<RoomBattleEntity> RoomLists { get; } = new();
    public ListStack<CharacterBattleEntity> CrewLists { get; } = new();
    public ListStack<ModuleEntity> ModuleLists { get; } = new();
    public ListStack<CraftEntity> CraftLists { get; } = new();
    public ListStack<MissileEntity> MissileLists { get; } = new();
    public ListStack<Grid> CellLists { get; } = new();
    public ListStack<int> IdLists { get; } = new();
}
