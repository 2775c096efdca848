using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Visuals.Effects;

namespace Orvane.Game.Competition.Leagues;

/// <summary>Begins a battle against whomever the league sends, collects the day's reward, or leaves the day to others.</summary>
public sealed partial class LegendaryPvPMenuPanel
{
    private bool isStartingPvP, isCollecting;

    /// <summary>A battle that is about to begin can't be left.</summary>
    public override void HandleClose()
    {
        if (!isStartingPvP) base.HandleClose();
    }

    private void MatchButtonClicked() => HullCheck.Then(StartPvPMatch);

    private void StartPvPMatch()
    {
        if (Left <= 0)
        {
            CloseMenu(pvpAction);
            return;
        }
        SetStarting(true);
        AlertController.ShowWaitPanel();
        BattleManager.Instance.CreateAndAcceptBattle((int)My.Ship.ConvertedHp,
            BattleManager.Instance.selectedBattleItem?.ItemDesignId ?? 0, this.WhileHere(BattleDataAcquired));
    }

    private void BattleDataAcquired(Outcome ended)
    {
        if (ended.Error is { } error)
        {
            AlertController.HideWaitPanel();
            SetStarting(false);
            // One that has begun and can't be shown is taken up at the next start.
            AlertController.ShowError(error.Message,
                error.ErrorCode == ErrorCode.CriticalError ? static () => GameController.ReloadGame() : null);
            return;
        }
        BattleManager.Plan = new();
        BattleLoading.Begin(BattleManager.Instance.currentBattle!);
    }

    private void SetStarting(bool isStarting)
    {
        isStartingPvP = isStarting;
        matchButton.Interactable = !isStarting;
    }

    private void CollectButtonClicked()
    {
        isCollecting = true;
        int points = My.User.RewardsCollectableAmount;
        LeagueManager.Instance.CollectDailyLegendaryRewards(this.WhileHere(ended =>
        {
            if (ended.Succeeded)
            {
                CreateCollectedRewardAnimation(points);
                return;
            }
            isCollecting = false;
            AlertController.ShowError(ended.Message);
        }));
    }

    /// <summary>The points rise from where they were, and then there is room for the next battle.</summary>
    private void CreateCollectedRewardAnimation(int points)
    {
        My.User.RewardsCollectableAmount = 0;
        rewardTemplate.Create<AnimatedRewardCollection>(collectButtonPanel)
            .Initialize(SpriteManager.GetSpriteByKey("DoveGlowIcon"), $"+{points}", () => isCollecting = false);
    }

    private void OptoutButtonClicked()
    {
        if (My.User.DailyPVPAttacks > 0)
            AlertController.ShowAlert("Opt-Out".Translate(),
                "You cannot opt-out if you have already completed any Legend League PvP battles for the day.".Translate());
        else AlertController.ShowOptionPanel("Opt-Out".Translate(),
            "You will not be able to participate in Legend League PvP for the rest of the day once you opt-out. Are you sure you want to opt-out of Legend League PvP?".Translate(),
            static () => LeagueManager.Instance.OptOutLegendaryLeague(static ended =>
            {
                if (ended.Error is { } error) AlertController.ShowError(error.Message);
                else My.User.ServerDailyPVPAttacks = Settings.LegendaryBattleCount;
            }), loses: true);
    }
}
