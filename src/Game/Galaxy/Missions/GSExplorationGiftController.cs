/*
 * Lends a limited pool of gift objects to the missions that can be found at one star.
 * StartWithStarSystemId fetches the missions and shows the unlocked ones, and OnExplorationUpdated
 * shows more of them as progress grows. A tap goes through GiftSelect to giftClicked, and the
 * gift's returned callback puts it back into the pool.
 */
using Orvane.Game.Adventure;

namespace Orvane.Game.Galaxy.Missions;

/// <summary>The finds that circle a star until somebody takes them.</summary>
public sealed class GSExplorationGiftController : Component
{
    public List<GSExplorationGift> gifts = [];
    public Action<GSExplorationGift>? giftClicked;

    /// <summary>Each find is shown once.</summary>
    private readonly HashSet<MissionDesign> _activeExplorationMissions = [];

    private List<MissionDesign>? _currentExplorationMissions;

    public void StartWithStarSystemId(int starId)
    {
        _currentExplorationMissions = MissionManager.Instance.GetValidExplorationMissionForStarSystem(starId);
        foreach (MissionDesign mission in _currentExplorationMissions ?? [])
            if (!mission.IsLocked) ShowExplorationGift(mission);
    }

    public void OnExplorationUpdated(double explorationProgress)
    {
        // At a progress of 40, a find that needs 25 is shown and one that needs 60 waits.
        foreach (MissionDesign mission in _currentExplorationMissions ?? [])
            if (explorationProgress >= mission.ExplorationPercentage) ShowExplorationGift(mission);
    }

    /// <summary>The gift can't be taken twice while the server is asked.</summary>
    public void GiftSelect(GSExplorationGift gift)
    {
        gift.Object.Interactable = false;
        giftClicked?.Invoke(gift);
    }

    protected override void Awake()
    {
        foreach (GSExplorationGift gift in gifts)
        {
            gift.clickCallback = GiftSelect;
            gift.returned = gifts.Add;
        }
    }

    protected override void OnDestroy() => giftClicked = null;

    private void ShowExplorationGift(MissionDesign mission)
    {
        // Add is false for a mission that is already in the set, so repeated progress calls don't
        // take a second gift for it.
        if (!_activeExplorationMissions.Add(mission) || gifts.Count == 0) return;
        GSExplorationGift gift = gifts[0];
        gifts.RemoveAt(0);
        gift.currentMissionDesign = mission;
        gift.Object.Active = gift.Object.Interactable = true;
    }
}
