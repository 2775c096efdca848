namespace Orvane.Game.Home.Crew;

/// <summary>Crew members on the screen: aboard a ship, in menus and on an adventure.</summary>
public sealed partial class CharacterManager
{
    /// <summary>Builds a crew member aboard a ship, in a room if one is given.</summary>
    public CharacterEntity CreateCrew(EntityCategory category, ShipEntity? shipEntity, RoomEntity? roomEntity, OvCharacter ovCharacter,
        CrewButtonClickDelegate? del, bool showsStats) => Pending.Noted(category switch
        {
            EntityCategory.Main => new CharacterMainEntity(),
            EntityCategory.Battle => new CharacterBattleEntity(),
            EntityCategory.UI => new CharacterUIEntity(),
            _ => new CharacterEntity(),
        });

    /// <summary>For those who join a ship in the middle of a battle.</summary>
    public CharacterBattleEntity CreateBattleCharacter(ShipEntity shipEntity, RoomEntity? roomEntity, OvCharacter ovCharacter,
        CrewButtonClickDelegate? del) => Pending.Noted(new CharacterBattleEntity());

    /// <summary>Shows a crew member in a menu. A ship is given when they shall count as its crew.</summary>
    public CharacterUIEntity CreateNonStandardCrew(ShipEntity? shipEntity, SceneObject parent, OvCharacter ovCharacter,
        CrewButtonClickDelegate? del = null, bool showsStats = false) => Pending.Noted(new CharacterUIEntity());

    /// <summary>Shows a crew member as they are at home, in a place of the caller's.</summary>
    public CharacterEntity CreateNonStandardCrewNew(ShipEntity? shipEntity, SceneObject parent, OvCharacter ovCharacter,
        CrewButtonClickDelegate? del = null, bool showsStats = false, bool changeLayer = false) => Pending.Noted(new CharacterMainEntity());

    /// <summary>Shows a crew member with their gear, only to be looked at.</summary>
    public CharacterUIEntity CreateItemStandardCrew(ShipEntity? shipEntity, SceneObject parent, OvCharacter ovCharacter,
        CrewButtonClickDelegate? del = null, bool showsStats = false) => Pending.Noted(new CharacterUIEntity());

    /// <summary>Shows a crew member, only to be looked at.</summary>
    public CharacterEntity CreateCrewTemplate(SceneObject container, OvCharacter ovCharacter, bool hideHpBar) =>
        Pending.Noted(new CharacterUIEntity());

    public CharacterAdventureEntity CreateAdventureCrew(SceneObject parent, OvBattleCharacter ovCharacter, CrewButtonClickDelegate? del,
        Action<CharacterAdventureEntity>? deathDel, bool showsStats) => Pending.Noted(new CharacterAdventureEntity());

    /// <summary>Brings all of a ship's crew who can fight into an adventure, as the player's team.</summary>
    public void InitializeAdventureCrew(CrewButtonClickDelegate? del, OvShip ovShip, SceneObject inventory,
        Action<List<CharacterAdventureEntity>>? endDel, Action<CharacterAdventureEntity>? deathDel,
        Action<CharacterAdventureEntity>? profileUpdateAction)
    {
        Pending.Note();
        endDel?.Invoke([]);
    }

    /// <summary>Takes a crew member off the ship's list and makes them a card of the inventory.</summary>
    public CharacterUIEntity ConvertToUiChar(CharacterEntity charEntity) => Pending.Noted(new CharacterUIEntity());

    /// <summary>Puts a crew member back onto their place in their room, or onto any free one.</summary>
    public void ResetCrewPosition(CharacterEntity? characterEntity, ShipEntity shipEntity, bool doNotRandomize) => Pending.Note();

    /// <summary>Moves a crew member into a room, from another one or from the inventory.</summary>
    public void MoveCrewToRoom(CharacterEntity characterEntity, RoomEntity roomEntity, ShipEntity shipEntity) => Pending.Note();

    /// <summary>Moves a crew member out of their room into the inventory and hands back their card.</summary>
    public CharacterUIEntity StoreCharacter(CharacterEntity characterEntity) => Pending.Noted(new CharacterUIEntity());
}
