using System.Collections;
using Orvane.Game.Adventure;
using Orvane.Game.Galaxy.Missions;
using Orvane.Model.Rules.Missions;

namespace Orvane.Game.Galaxy.Display;

/// <summary>What explorers have found is taken aboard and shown.</summary>
public sealed partial class ExplorationFinds : MapPart
{
    private const float GiftInterval = 3;

    public Template explorationGiftOpenUI = null!, explorationGiftDetailUI = null!;

    private bool _skipExplorationGiftScheduler;

    /// <summary>Nothing else is on the screen, and nobody has to make up their mind.</summary>
    private bool IsInView => !MenuPanelController.IsMenuPanelOpen && Object.Children.Count == 0 && !My.Ship.IsTraveling && !IsInspecting;

    /// <summary>The player looks at an opponent, and has little time for that.</summary>
    private static bool IsInspecting => GalaxySceneView.Instance is { IsInspecting: true };

    private static Queue<OvResourceGroup[]> Waiting => GalaxyManager.Instance.UntoldFinds;

    /// <summary>Takes what a tapped gift holds.</summary>
    public void ExplorationGiftClicked(GSExplorationGift gift)
    {
        if (gift.currentMissionDesign is not { } mission) return;
        SoundManager.Instance.PlaySound("ridudiv.ogg");
        GalaxyManager.Instance.CollectExplorationReward(mission.MissionDesignId, ended =>
        {
            if (gift.Exists()) gift.Return();
            if (!ended.Succeeded)
            {
                if (this.Exists()) AlertController.ShowAlert("Oops".Translate(), ended.Message);
                return;
            }
            MissionManager.Instance.CompleteMissionEvent(ended.Value);
            OvResourceGroup[] rewards = [.. ended.Value.RewardItems];
            if (!this.Exists() || IsInspecting)
            {
                Waiting.Enqueue(rewards);
                return;
            }
            explorationGiftOpenUI.Create<GSExplorationGiftOpenPanel>(Object).UpdateRewardInfo(rewards);
            SoundManager.Instance.PlaySound("BoxOpen.ogg");
        });
    }

    /// <summary>One find after the other, while nothing else is on the screen.</summary>
    public IEnumerator ScheduleAutoCollectExplorationGift()
    {
        _skipExplorationGiftScheduler = false;
        while (true)
        {
            ShowNext();
            if (IsInView && !_skipExplorationGiftScheduler) CollectNextGift();
            yield return Yielders.Get(GiftInterval);
        }
    }

    private void CollectNextGift()
    {
        int here = My.Ship.DestinationStarSystemId;
        if (MissionManager.Instance.GetValidExplorationMissionForStarSystem(here)
            ?.Find(MissionOffers.IsExplored) is not { } found) return;
        _skipExplorationGiftScheduler = true;
        GalaxyManager.Instance.CollectExplorationReward(found.MissionDesignId, ended =>
        {
            _skipExplorationGiftScheduler = false;
            if (!ended.Succeeded)
            {
                OvsDebug.LogWarning(ended.Message);
                return;
            }
            MissionManager.Instance.CompleteMissionEvent(ended.Value);
            Waiting.Enqueue([.. ended.Value.RewardItems]);
            // The player may have begun a search while the server was asked, or have gone on from here.
            if (this.Exists()) ShowNext();
        });
    }

    private void ShowNext()
    {
        if (IsInView && Waiting.TryDequeue(out OvResourceGroup[]? rewards)) ShowFound(rewards);
    }

    private void ShowFound(OvResourceGroup[] rewards) =>
        explorationGiftDetailUI.Create<GSGiftBoxDetailPanel>(Object).UpdateRewardInfo(rewards);
}
