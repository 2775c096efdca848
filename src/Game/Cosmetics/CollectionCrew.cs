/*
 * Shows a crew member as a standing figure instead of a picture. Fill builds a level 1 member from
 * the design, stands it in figurePlace and colours its parts: plain if it is owned, black with a
 * blue-grey outline if not. Explain opens the info panel for owned members only, so a silhouette
 * stays silent when asked.
 */
using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Home.Crew.Profile;
using Orvane.Game.Store;
using Orvane.Game.Visuals.Core;
using Orvane.Game.Visuals.Crew;

namespace Orvane.Game.Cosmetics;

/// <summary>Somebody of the crew. Whom the player hasn't met is only a shape, and tells nothing.</summary>
public sealed class CollectionCrew : CollectibleCell<CharacterDesign>
{
    private const float FigureSize = 2;
    private static readonly Color silhouette = new(0.36f, 0.44f, 0.58f);

    private SceneObject figurePlace = null!;

    protected override SpriteDesign? PictureOf(CharacterDesign design) => null;
    protected override string NameOf(CharacterDesign design) => design.CharacterDesignName;

    protected override void Explain(CharacterDesign design)
    {
        if (Record.IsOwn) InfoCards.ShowInfoPanel(new OvResourceGroup(CurrencyType.Character, 1) { resourceId = design.CharacterDesignId });
    }

    protected override void Fill(Collectible<CharacterDesign> record)
    {
        base.Fill(record);
        // PictureOf gives null here and the figure takes the picture's place, so it is hidden once
        // the base has filled the cell.
        picture.Object.Active = false;
        OvMainCharacter member = new(record.Design) { Level = 1 };
        member.InitializeCharacter();
        CrewFigure figure = CrewCards.Stand(figurePlace, member).Figure!;
        figure.Box.Scale = new(FigureSize);
        foreach (CharacterPartObject part in figure.parts)
        {
            // Black swallows the details of each part, and the lighter outline keeps the shape
            // readable.
            SpriteRendererOverride.SetColor(part.Object, record.IsOwn ? Color.White : Color.Black);
            if (!record.IsOwn) part.SetOutlineColor(silhouette);
        }
    }
}
