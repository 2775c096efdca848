using Orvane.Game.Regional.LiveOps.Badges;
using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.LiveOps.Windows;

/// <summary>The tab of an activity, with a badge until the player has looked at it today.</summary>
public sealed class NoviceTitleButton : ListRow<ActivityProfile>
{
    private Image titleIcon = null!;
    private Text upperText = null!;
    private SceneObject redPointImage = null!;

    protected override void Start() =>
        Follow(() => RedPointSystem.IsShowRedPoint(ActivityManager.Instance.GetActivityRedPointNodeNameByID(Record.activityId)),
            isNew => redPointImage.Active = isNew);

    protected override void Fill(ActivityProfile activity)
    {
        upperText.Value = activity.Title ?? "";
        titleIcon.SetPicture(SpriteManager.Instance.GetSpriteById(activity.IconSpriteId.ToNumber()));
    }
}
