using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Home.Crew.Profile;

namespace Orvane.Game.Competition.Collections;

/// <summary>Somebody of the crew. Whom the player hasn't met is only a shape, and tells nothing.</summary>
public sealed class CollectionCrewCell : CollectibleCell<CharacterDesign>
{
    private const float FigureSize = 2;

    private SceneObject figurePlace = null!;

    protected override SpriteDesign? PictureOf(CharacterDesign design) => null;
    protected override string NameOf(CharacterDesign design) => design.CharacterDesignName;

    protected override void Explain(CharacterDesign design)
    {
        if (Record.IsOwn) CharacterInfoPopupPanel.Open(CrewCards.Beginner(design));
    }

    protected override void Fill(Collectible<CharacterDesign> record)
    {
        base.Fill(record);
        picture.Object.Active = false;
        CrewFigure figure = CrewCards.CreateFigure(figurePlace, CrewCards.Beginner(record.Design)).Figure!;
        figure.Box.Scale = new(FigureSize);
        if (!record.IsOwn) figure.ShowShape();
    }
}
