/*
 * Draws one crew member: a figure built inside figurePlace, the level set into a translated
 * "Lv.{0}" pattern, and the name as it is, untranslated.
 */
using Orvane.Game.Home.Crew.Profile;

namespace Orvane.Game.Social.Fleet.Lending;

/// <summary>Somebody whom the player could lend.</summary>
public sealed class LendingCell : ListRow<OvMainCharacter>
{
    private SceneObject figurePlace = null!;
    private Text levelText = null!, nameText = null!;

    protected override void Fill(OvMainCharacter record)
    {
        CrewCards.CreateFigure(figurePlace, record);
        levelText.Value = "Lv.{0}".Translate(record.Level);
        nameText.Value = record.CharacterName;
    }
}
