using Orvane.Game.Entities.Crew.Figures;

namespace Orvane.Game.Entities.Crew.Menus;

/// <summary>A crew member in a menu.</summary>
public class CharacterUIEntity : CharacterEntity
{
    /// <summary>Null while nobody looks.</summary>
    public CrewMenuFigure? MenuFigure => Picture as CrewMenuFigure;

    public override bool IsUI => true;
}
