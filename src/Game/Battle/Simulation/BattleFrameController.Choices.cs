namespace Orvane.Game.Battle.Simulation;

/// <summary>What the AI lines of rooms and crew ask: whether a condition holds, and which rooms or crafts an action means.</summary>
public sealed partial class BattleFrameController
{
    /// <summary>
    /// The ids of what meets the condition; none when it doesn't hold. The list is the same one each time, so read it before
    /// the next question.
    /// </summary>
    public List<int> IsConditionSatisfied(ConditionTypeDesign condition, GameEntity asker) => Pending.Noted<List<int>>([]);

    public RoomBattleEntity? FindRoomEntityByRoomId(int roomId) => Pending.Noted<RoomBattleEntity?>(null);
    public RoomBattleEntity? FindRoomEntityByRoomIdNotOnShip(int roomId, int shipId) => Pending.Noted<RoomBattleEntity?>(null);

    public List<RoomBattleEntity> GetValidRoomsFromRoomActionType(RoomBattleEntity controlRoom, ActionTypeDesign action,
        bool targetDestruction) => Pending.Noted<List<RoomBattleEntity>>([]);

    public List<RoomBattleEntity> GetValidRoomsOfSameRoomTargetType(RoomBattleEntity controlRoom, RoomBattleEntity? currentTarget,
        RoomType roomType, CategoryType categoryType, bool targetDestruction) => Pending.Noted<List<RoomBattleEntity>>([]);

    public List<RoomBattleEntity> GetValidRoomsFromCharacterActionType(CharacterBattleEntity character, ActionTypeDesign action,
        bool targetDestruction) => Pending.Noted<List<RoomBattleEntity>>([]);

    public List<RoomBattleEntity> GetValidRoomsOfSameRoomTargetType(CharacterBattleEntity character, RoomBattleEntity? currentTarget,
        RoomType roomType, CategoryType categoryType, bool targetDestruction) => Pending.Noted<List<RoomBattleEntity>>([]);

    /// <summary>What the other ship has in flight, by id.</summary>
    public List<CraftEntity> GetCandidateTargetCraftOfAntiCraftRoom(RoomBattleEntity room) => Pending.Noted<List<CraftEntity>>([]);

    /// <summary>The power has a use where the crew member is.</summary>
    public bool CanCharacterCastSuperPower(CharacterBattleEntity character) => Pending.Noted(false);

    public bool CanCharacterCastSuperPower(CharacterBattleEntity character, SpecialAbilityType type) => Pending.Noted(false);

    /// <summary>Uses the power. False when it had no use.</summary>
    public bool CharacterCastSuperPower(CharacterBattleEntity character) => Pending.Noted(false);

    /// <summary>The same with any power and strength.</summary>
    public bool CharacterCastSuperPower(CharacterBattleEntity character, SpecialAbilityType type, double abilityStat) =>
        Pending.Noted(false);
}
