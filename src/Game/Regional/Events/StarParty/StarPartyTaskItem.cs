using System.Globalization;
using Orvane.Game.Regional.League.Panels;
using Orvane.Game.Regional.LiveOps;
using Orvane.Model.Records.StarParty;

namespace Orvane.Game.Regional.Events.StarParty;

/// <summary>A task of the party, with what it brings.</summary>
public sealed class StarPartyTaskItem : ListRow<StarPartyTaskDetailDesign>
{
    /// <summary>Where a task has more rewards than this, the first ones are for one element of the sphere each.</summary>
    private const int Elements = 5;

    private Image taskIcon = null!, bar = null!;
    private Text titleText = null!, descriptionText = null!, barText = null!, retrieveText = null!;
    private LeagueRewards rewardPanel = null!;
    private SceneObject collectButton = null!, disAvaliableButton = null!, retrieveButton = null!;

    protected override void Fill(StarPartyTaskDetailDesign task)
    {
        taskIcon.SetPicture(int.TryParse(task.IconSpriteID, CultureInfo.InvariantCulture, out int icon) ? SpriteManager.Instance.GetSpriteById(icon) : null);
        titleText.Value = (task.Title ?? "").Translate();
        descriptionText.Value = task.Description ?? "";
        bar.FillAmount = task.ObjectiveAmount > 0 ? (float)task.ProgressValue / task.ObjectiveAmount : 1;
        barText.Value = $"{task.ProgressValue}/{task.ObjectiveAmount}";
        rewardPanel.Show(RewardsFor(task.Rewards, ActivityManager.Instance.dysonSphereInfo?.Msg?.Info?.LuckyElements ?? 0));
        retrieveButton.Active = task.HasExpired;
        collectButton.Active = !task.HasExpired && task.State == StarPartyTaskDetailDesign.Ready;
        disAvaliableButton.Active = !task.HasExpired && task.State != StarPartyTaskDetailDesign.Ready;
        retrieveText.Value = "<color=white>消耗 </color>{0}星币 <color=white>找回</color>".Translate(task.GetbackNeedRidudiv);
    }

    /// <param name="element">From 1. Who hasn't chosen one yet sees all.</param>
    public static OvResourceGroup[] RewardsFor(OvResourceGroup[] rewards, int element) =>
        rewards.Length < Elements || element < 1 || element > Elements ? rewards : [rewards[element - 1], .. rewards.Skip(Elements)];
}
