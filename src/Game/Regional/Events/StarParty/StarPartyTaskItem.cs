/*
 * Turns the design record of a star party task into an ActivityTask, so that lists made for such
 * tasks can show it. The constructor copies the values once and turns the numbers into text, which
 * is what the base class holds.
 */
using System.Globalization;
using Orvane.Game.Regional.Events.DysonSphere;
using Orvane.Game.Regional.LiveOps.Tables;
using Orvane.Model.Records.StarParty;

namespace Orvane.Game.Regional.Events.StarParty;

/// <summary>A task of the party, as the lists of activities show it.</summary>
public sealed class StarPartyTaskItem : ActivityTask
{
    public StarPartyTaskItem(StarPartyTaskDetailDesign task)
    {
        Number = task.StarPartyTaskDesignID;
        Title = task.Title;
        Description = task.Description;
        IconSpriteID = task.IconSpriteID;
        RewardString = task.RewardString;
        ProgressValue = task.ProgressValue;
        ObjectiveAmount = Format(task.ObjectiveAmount);
        GetbackNeedRidudiv = Format(task.GetbackNeedRidudiv);
        AvailableFrom = task.AvailableFrom;
        AvailableTo = task.AvailableTo;
        state = Format(task.State);
    }

    public override int Number { get; }

    /// <summary>
    /// Worked out at each read from the element chosen at that moment, so a new choice counts
    /// without building the item again.
    /// </summary>
    public override IReadOnlyList<OvResourceGroup> PlayersRewards => SphereElement.RewardsFor(Rewards, SphereElement.Chosen);

    /// <summary>
    /// The invariant culture keeps a local minus sign out of the text.
    /// </summary>
    private static string Format(int number) => number.ToString(CultureInfo.InvariantCulture);
}
