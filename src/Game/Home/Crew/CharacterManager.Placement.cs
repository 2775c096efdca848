using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Home.Scene.Hud;

namespace Orvane.Game.Home.Crew;

/// <summary>
/// Which room a crew member stands in, and where. The server hears of it from whoever moves them.
/// </summary>
public sealed partial class CharacterManager
{
    private static CrewButtonClickDelegate? HomeInput =>
        GameController.CurrentUIManager is MainSceneUIManager ? CrewQuarters.Instance!.CrewInputEvent : null;

    /// <summary>Takes a card out of the inventory and brings its crew member aboard.</summary>
    public CharacterEntity ConvertToSpriteChar(CharacterEntity charEntity, ShipEntity shipEntity, RoomEntity? roomEntity)
    {
        charEntity.Object?.Destroy();
        CharacterMainEntity member = new();
        SetUpFigure(member, shipEntity, roomEntity, charEntity.Character!, shipEntity.Figure?.characterLayer, HomeInput);
        // Their values stand in the profile, as those of everybody else in the rooms.
        member.Figure?.showsStats = false;
        return member;
    }

    /// <summary>Puts a crew member back onto their place in their room, or onto any free one.</summary>
    public void ResetCrewPosition(CharacterEntity? characterEntity, ShipEntity shipEntity, bool doNotRandomize) =>
        characterEntity?.ResetPosition(shipEntity, doNotRandomize);

    /// <summary>Puts a crew member anywhere in the room where nobody stands, at work already.</summary>
    public static void ResetCrewPlacement(CharacterEntity member, RoomEntity room)
    {
        room.AddCrew(member);
        member.CurrentRoom = room;
        member.SetToAvailableGridPosition();
        member.StandOnGrid();
        member.SwitchFacing(Random.Shared.Next(2) == 0);
    }

    /// <summary>Moves a crew member into a room, from another one or from the inventory.</summary>
    public void MoveCrewToRoom(CharacterEntity characterEntity, RoomEntity roomEntity, ShipEntity shipEntity)
    {
        if (characterEntity.IsUI)
        {
            characterEntity = ConvertToSpriteChar(characterEntity, shipEntity, roomEntity);
            characterEntity.InitializeAnimation();
        }
        characterEntity.MoveToRoom(roomEntity, shipEntity);
    }

    /// <summary>Moves a crew member out of their room into the inventory. Their figure is left to the caller.</summary>
    public void StoreCharacter(CharacterEntity characterEntity)
    {
        characterEntity.shipEntity?.characterEntities.Remove(characterEntity);
        characterEntity.CurrentRoom?.RemoveCrew(characterEntity);
        characterEntity.CurrentRoom = null;
        characterEntity.Character!.RoomId = 0;
        characterEntity.Character.collectionBonus.Reset();
    }
}
