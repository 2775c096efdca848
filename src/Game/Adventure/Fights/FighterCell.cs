using Orvane.Game.Entities.Crew.Adventure;
using Orvane.Game.Entities.Crew.Menus;

namespace Orvane.Game.Adventure.Fights;

/// <summary>Somebody whom the player can choose. Then their figure steps out of the card and onto the ground.</summary>
public sealed class FighterCell : FigureRow<OvBattleCharacter>
{
    protected override SortType SortedBy => AdventureSceneController.Instance!.uiManager.CurrentSort;

    protected override CharacterUIEntity CreateFigure(OvBattleCharacter record) =>
        AdventureSceneController.Instance!.Create(record, CharacterAdventureEntity.PlayersTeam, Object);
}
