using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Home.Crew.Profile;

namespace Orvane.Game.Home.Crew.Merging;

/// <summary>A copy that somebody could learn from. Favorites stay behind a lock.</summary>
public sealed class CrewMergeCell : ListRow<OvMainCharacter>
{
    private static readonly Color locked = new(0.5f, 0.5f, 0.5f);

    private SceneObject figurePlace = null!, favouriteLock = null!;
    private Text levelText = null!;

    protected override void Fill(OvMainCharacter record)
    {
        CrewFigure figure = CrewCards.CreateFigure(figurePlace, record).Figure!;
        if (record.IsFavourite) figure.SetPartsColor(locked, includeSubPart: true);
        favouriteLock.Active = record.IsFavourite;
        levelText.Value = "Lv.{0}".Translate(record.Level);
    }
}
