/*
 * Collects the achievement designs that travel as AchievementDesigns; achievementDesigns gives the
 * inherited Records.
 */
namespace Orvane.Model.Designs.Missions;

[Wire("AchievementDesigns")]
public sealed class AchievementDesignContainer : DesignAbstractContainer<AchievementDesignContainer, AchievementDesign>
{
    public List<AchievementDesign> achievementDesigns => Records;
}
