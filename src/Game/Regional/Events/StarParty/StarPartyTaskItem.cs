using System.Globalization;
using Orvane.Game.Regional.LiveOps;
using Orvane.Model.Records.StarParty;

namespace Orvane.Game.Regional.Events.StarParty;

/// <summary>A task of the party, as the lists of activities show it.</summary>
public sealed class StarPartyTaskItem : ActivityTask
{
    /// <summary>Where a task has so many rewards, the first ones are for one element of the sphere each.</summary>
    private const int Elements = 5;

    public StarPartyTaskItem(StarPartyTaskDetailDesign task)
    {
        Number = task.StarPartyTaskDesignID;
        Title = task.Title;
        Description = task.Description;
        IconSpriteID = task.IconSpriteID;
        RewardString = task.RewardString;
        ProgressValue = task.ProgressValue;
        ObjectiveAmount = Text(task.ObjectiveAmount);
        GetbackNeedRidudiv = Text(task.GetbackNeedRidudiv);
        AvailableFrom = task.AvailableFrom;
        AvailableTo = task.AvailableTo;
        // What wasn't taken in time has its price, done or not.
        state = Text(task is { HasExpired: true, State: StarPartyTaskDetailDesign.Ready } ? 0 : task.State);
    }

    public override int Number { get; }

    public override IReadOnlyList<OvResourceGroup> PlayersRewards => RewardsFor(Rewards, ActivityManager.Instance.dysonSphereInfo?.Msg?.Info?.LuckyElements ?? 0);

    /// <param name="element">From 1. Who hasn't chosen one yet sees all.</param>
    public static OvResourceGroup[] RewardsFor(OvResourceGroup[] rewards, int element) =>
        rewards.Length < Elements || element < 1 || element > Elements ? rewards : [rewards[element - 1], .. rewards.Skip(Elements)];

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
