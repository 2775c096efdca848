using Orvane.Game.Visuals.Widgets.Bars;

namespace Orvane.Game.Home.Crew.Profile;

/// <summary>
/// The values beside the crew member's equipment. An arrow takes the place of the icons where the next level brings something.
/// </summary>
public sealed class CharacterMenuStatsPanel : CrewStatsBlock
{
    private protected override void ShowTraining(AttributeMenuItem row, CrewStat stat, string points)
    {
        row.upgradeText!.Value = points;
        if (stat.Type == EnhancementType.None) return;
        row.upgradeIcon!.Enabled = true;
        row.upgradeIcon.SetPicture(stat.Type.ToSpriteDesign());
    }

    private protected override void ShowGain(AttributeMenuItem row, string gain)
    {
        row.upgradeText!.Value = gain;
        row.upgradeIcon!.Enabled = true;
        row.upgradeIcon.SetPicture(SpriteManager.GetSpriteByKey("characterLevelUpSign"));
    }

    private protected override void ShowNoGain(AttributeMenuItem row)
    {
        row.upgradeText!.Value = "";
        // Its place stays.
        row.upgradeIcon!.Enabled = false;
    }
}
