using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Entities.Crew.Menus;
using Orvane.Game.Home.Crew;

namespace Orvane.Game.Home.Scene.Inventory;

/// <summary>Somebody without a room, with the value that the bar is sorted by.</summary>
public sealed class StoredCrewCard : ListRow<OvCharacter>
{
    private CharacterUIEntity? member;

    protected override void Fill(OvCharacter record)
    {
        if (member is not { Figure: { } figure } || member.Character != record) figure = Stand(record);
        figure.sortType = InventoryBar.Instance!.CrewSort;
    }

    private CrewFigure Stand(OvCharacter record)
    {
        SharedManager.Instance.DestroyAllChildObjects(Object);
        CharacterUIEntity newcomer = member = CharacterManager.Instance.CreateNonStandardCrew(null, Object, record,
            (_, moment, data) => InventoryBar.Instance?.CrewCardInputEvent(member!, moment, data), showsStats: true);
        newcomer.MenuFigure!.newMarker!.Active = record.IsNewThisSession;
        return newcomer.Figure!;
    }
}
