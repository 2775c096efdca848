/*
 * Collects OvAchievement records under the wire name "Achievements"; achievements returns Records
 * itself.
 */
namespace Orvane.Model.Records.Progress;

[Wire("Achievements")]
public sealed class AchievementContainer : RecordContainer<AchievementContainer, OvAchievement>
{
    public List<OvAchievement> achievements => Records;
}
