/*
 * Draws one LentSkill as a picture, found by its icon key, beside the translated name and a value
 * that arrives as finished text.
 */
namespace Orvane.Game.Social.Fleet.Lending;

/// <summary>One thing that lent crew is good at.</summary>
public sealed class AllianceRequestSelectionStat : ListRow<LentSkill>
{
    private Image icon = null!;
    private Text nameText = null!;

    protected override void Fill(LentSkill record)
    {
        icon.SetPicture(SpriteManager.GetSpriteByKey(record.Icon));
        nameText.Value = $"{record.Name.Translate()}: {record.Value}";
    }
}
