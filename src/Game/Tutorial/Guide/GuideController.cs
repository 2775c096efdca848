using System.Diagnostics.CodeAnalysis;
using Orvane.Game.Home.Rooms;

namespace Orvane.Game.Tutorial.Guide;

/// <summary>The arrow that leads the player to an achievement, from one <see cref="GuideEvent"/> to the next.</summary>
public sealed class GuideController : Singleton<GuideController>
{
    private static readonly PerRun<bool> isDisabled = new();

    /// <summary>Things that appear now are not pointed at.</summary>
    public static bool guideDisabled { get => isDisabled.Value; set => isDisabled.Value = value; }

    public void StartGuide(AchievementDesign design) => Pending.Note();
    public void StartGuide(GuideType type) => Pending.Note();

    /// <summary>Goes on if the guide waits for this event, or is made to.</summary>
    public void ToggleGuideEvent(GuideEvent guideEvent, bool forceToggle) => Pending.Note();

    public void EndGuide() => Pending.Note();

    /// <summary>Hides the arrow; the guide goes on.</summary>
    public void HideGuide() => Pending.Note();

    public void ForceArrowTarget(SceneObject target) => Pending.Note();

    /// <summary>False without a guide, and for one that leads to no achievement.</summary>
    public bool GetCurrentGuideAchievementDesign([NotNullWhen(true)] out AchievementDesign? design)
    {
        design = null;
        return Pending.Noted(false);
    }

    public GuideType GetCurrentGuideType() => Pending.Noted(GuideType.None);

    /// <summary>The player can do now what the achievement asks.</summary>
    public bool CanAchieveGuide(AchievementDesign achievementDesign)
    {
        RoomManager rooms = RoomManager.Instance;
        return achievementDesign.GuideType switch
        {
            GuideType.BuyRoom => rooms.GetRoomDesignById(achievementDesign.GuideArgument) is { } room && rooms.IsRoomBuildable(room),
            GuideType.UpgradeRoom => rooms.GetRoomDesignById(achievementDesign.GuideArgument) is { } room && rooms.IsRoomUpgradableToLevel(room, achievementDesign.AchievementGoal),
            _ => true,
        };
    }
}
