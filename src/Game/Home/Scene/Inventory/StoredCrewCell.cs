using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew.Menus;
using Orvane.Game.Home.Crew;

namespace Orvane.Game.Home.Scene.Inventory;

/// <summary>Somebody without a room.</summary>
public sealed class StoredCrewCell : FigureRow<OvCharacter>
{
    protected override SortType SortedBy => InventoryBar.Instance!.CrewSort;

    protected override CharacterUIEntity CreateFigure(OvCharacter record)
    {
        CharacterUIEntity member = CharacterManager.Instance.CreateNonStandardCrew(Object, record, HandlePointer, showsStats: true,
            MainSceneController.Instance?.playerShipEntity);
        member.MenuFigure!.newMarker!.Active = record.IsNewThisSession;
        return member;
    }

    private static void HandlePointer(SceneObject figure, PointerMoment moment, PointerEvent data)
    {
        if (EntityPicture.Of<CharacterUIEntity>(figure) is { } member) InventoryBar.Instance?.CrewCardInputEvent(member, moment, data);
    }
}
