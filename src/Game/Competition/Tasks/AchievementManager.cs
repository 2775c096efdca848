using Orvane.Game.Tutorial;
using Orvane.Game.Tutorial.Guide;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Competition.Tasks;

/// <summary>The goals that lead through the game, each a chain of steps, and how far the player is with them.</summary>
public sealed partial class AchievementManager : DesignManager<AchievementManager>
{
    /// <summary>The achievement that is collected while the game is explained.</summary>
    private const int GuidedInTutorial = 4;

    private readonly DesignTable<AchievementDesign> table;
    private readonly Dictionary<int, OvAchievement> achievementDict = [];

    /// <summary>Told when the player's achievements have changed.</summary>
    public Action? OnAchievementUpdate;

    public AchievementManager() => table = Table("AchievementDesigns", AchievementDesignContainer.LoadFromText,
        all => all.AchievementDesignContainer, design => design.AchievementDesignId);
    public List<AchievementDesign> GetAchievementDesignList() => [.. table.Rows];
    public AchievementDesign? GetAchievementDesignById(int achievementDesignId) => table.Find(achievementDesignId);

    /// <summary>The first step of each chain that isn't collected, or its last one. Untouched chains come first.</summary>
    public List<AchievementDesign> GetLowestAchievementDesigns()
    {
        ILookup<int, AchievementDesign> next = table.Rows.ToLookup(static design => design.ParentAchievementDesignId);
        return [.. next[0].Select(root => (Root: root, Step: Chains.From(root, Following).Last()))
            .OrderBy(static chain => chain.Step != chain.Root).Select(static chain => chain.Step)];

        AchievementDesign? Following(AchievementDesign step) =>
            next[step.AchievementDesignId].MinBy(static design => design.AchievementDesignId) is { } following && HasBegun(following)
                ? following : null;
    }

    public void DownloadAchievements(Action<Outcome>? handler) =>
        Send(Request.Get("/AchievementService/ListAchievementsOfAUser").Timed().Authorized(), handler, reply =>
        {
            if (reply.IsRefused) return;
            achievementDict.Clear();
            reply.Keep();
        }, "ListAchievementsOfAUser");

    public List<OvAchievement> GetAchievementList() => [.. achievementDict.Values];
    public OvAchievement? GetAchievementWithAchievementDesignId(int achievementDesignId)
    {
        foreach (OvAchievement own in achievementDict.Values)
            if (own.AchievementDesignId == achievementDesignId) return own;
        return null;
    }

    /// <summary>The step that the player is at in each chain. Hidden ones show themselves once they are reached.</summary>
    public List<OvAchievement> GetAvailableAchievements()
    {
        List<OvAchievement> available = [.. GetLowestAchievementDesigns()
            .Select(design => GetAchievementWithAchievementDesignId(design.AchievementDesignId)).OfType<OvAchievement>()];
        available.RemoveAll(static own => own.AchievementDesign!.IsHidden && !own.IsReached());
        return available;
    }

    /// <summary>What the player can work on or collect, in the order in which it is shown.</summary>
    public List<OvAchievement> GetAvailableAchievableAchievements() => SortAchievementsByOrderIndex(GetAvailableAchievements()
        .Where(static own => own.IsReached() || GuideController.Instance.CanAchieveGuide(own.AchievementDesign!)));

    /// <summary>The first one for which something can be done, if it can show the player the way or waits to be collected.</summary>
    public OvAchievement? GetNextGuidedAchievement() =>
        My.Place.Standing.Learns && GetAvailableAchievableAchievements().Find(IsOpen) is { Collected: false } first
        && (first.IsReached() || first.AchievementDesign!.GuideType != GuideType.None
            || TutorialManager.tutorialing && first.AchievementDesignId == GuidedInTutorial) ? first : null;

    /// <summary>Badges ask for it all the time, so nothing is sorted or listed for it.</summary>
    public int GetNumberOfCollectableAchievements()
    {
        int count = 0;
        foreach (OvAchievement own in achievementDict.Values)
            if (own.CanCollect() && own.AchievementDesign is { } design && HasBegun(design)) count++;
        return count;
    }

    /// <summary>Asks the server about the achievements that are not as they should be.</summary>
    public void CheckSync()
    {
        foreach (OvAchievement own in SortAchievementsByOrderIndex(GetAvailableAchievements()))
            if (!own.Collected && !own.IsReached() && own.AchievementDesign!.ReachedNow() >= NextMark(own))
                SyncAchievementProgress(own.AchievementId, null);
    }

    public void SyncAchievementProgress(int achievementId, Action<Outcome>? endAction) =>
        Send(Request.Post("/AchievementService/CheckAchievement").With("achievementId", achievementId)
            .Signed("accessToken achievementId clientDateTime key"), endAction, name: "SyncAchievement");

    /// <summary>Gives the player the reward of a step.</summary>
    public void CollectAchievements(string achievementKey, Action<Outcome>? endAction) =>
        Send(Request.Post("/AchievementService/CollectAchievement").With("achievementKey", achievementKey)
            .About(achievementKey).Authorized(), endAction);

    /// <summary>In a collection each new face counts: whoever was there once need not stay.</summary>
    private static int NextMark(OvAchievement own) =>
        own.AchievementDesign!.AchievementType == AchievementType.Collection
            ? own.ProgressValue + 1 : own.AchievementDesign.AchievementGoal;

    /// <summary>The step before it is collected.</summary>
    private bool HasBegun(AchievementDesign step) => step.ParentAchievementDesignId == 0
        || GetAchievementWithAchievementDesignId(step.ParentAchievementDesignId) is { Collected: true };

    /// <summary>Something can still be ordered for it, or its reward has a place aboard. What only waits holds up no other.</summary>
    private static bool IsOpen(OvAchievement own) => own.IsReached()
        ? Array.TrueForAll(own.AchievementDesign!.RewardStringParsed, static reward => StoreRooms.HasPlaceFor(My.Ship, reward))
        : GuideController.Instance.LeadsOn(own.AchievementDesign!);

    private static List<OvAchievement> SortAchievementsByOrderIndex(IEnumerable<OvAchievement> achievements) =>
        [.. achievements.OrderBy(static own => own.CanCollect() ? 0 : own.Collected ? 2 : 1)
            .ThenBy(static own => own.AchievementDesign!.OrderIndex)];

    /// <summary>True when the player has got on with it. What was collected stays collected, whatever an older record says.</summary>
    public bool UpdateAchievement(OvAchievement achievement)
    {
        OvAchievement? known = achievementDict.GetValueOrDefault(achievement.AchievementId);
        if (known is { Collected: true } && !achievement.Collected) return false;
        achievementDict[achievement.AchievementId] = achievement;
        return (known?.ProgressValue, known?.Collected) != (achievement.ProgressValue, achievement.Collected);
    }
}
