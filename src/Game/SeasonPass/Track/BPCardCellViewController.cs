using System.Globalization;
using Orvane.Game.Net.Transport;

namespace Orvane.Game.SeasonPass.Track;

/// <summary>A reward on the track, above the points that lead to it. The next one can be had at once.</summary>
public sealed class BPCardCellViewController : ListRow<BPCardData>
{
    /// <summary>Every second card hangs lower, and the line follows.</summary>
    private const float Drop = 10;

    private const float PulseSeconds = 0.08f, Pulse = 1.05f, SmallestAtEdge = 0.5f, ArrivalSeconds = 0.3f, ArrivalDelay = 0.15f;

    private SceneObject UIContent = null!, CellFramelContainer = null!, unlockPointEffect = null!, unlockExplosionEffect = null!;
    private Toggle PointUI = null!;
    private BPCardUI card = null!;
    private Text PointText = null!, ridudivAmount = null!;
    private Button rushTierButton = null!;
    private BPCardStateEnum state;
    private float arrived = 1;

    private BPCardScrollViewController Track => Object.GetAbove<BPCardScrollViewController>()!;

    /// <summary>The point has its place on the line.</summary>
    private RewardDesign Reward => Record.RewardDesign;

    /// <summary>Cards come in from the right small, and grow as they are drawn in.</summary>
    public void SetContentScale(float share) => CellFramelContainer.Box.Scale = new(Math.Clamp(share, SmallestAtEdge, 1) * arrived);

    /// <summary>The cards in view appear one after the other.</summary>
    public void Arrive(int place)
    {
        arrived = 0;
        Stage.Tweens.Change(Object, ArrivalSeconds, share => arrived = share).With(Ease.BackOut).After(place * ArrivalDelay);
    }

    public void CellClicked()
    {
        CellFramelContainer.Grow(Pulse, PulseSeconds).Swinging(2);
        Pick();
    }

    public void RushToNextTierRushClicked() => Track.RushToNextTier();

    protected override void Start()
    {
        Follow(() => (Record, State: Track.StateOf(Record), SeasonManager.Instance.HasPremiumPass), now => UpdateState(now.State));
        Follow(() => Track.PointsToNext(Record), missing =>
        {
            rushTierButton.Object.Active = missing > 0;
            ridudivAmount.Value = (missing * SettingsManager.Instance.settings.RushTierCost).ToString("N0", CultureInfo.InvariantCulture);
        });
    }

    protected override void Fill(BPCardData record)
    {
        card.UpdateUI(Reward);
        UIContent.Box.Offset = new(0, record.Place % 2 == 1 ? -Drop : 0);
        PointText.Value = $"{Reward.SeasonPoints}";
        unlockPointEffect.Active = unlockExplosionEffect.Active = false;
        state = Track.StateOf(record);
        UpdateState(state);
    }

    private void UpdateState(BPCardStateEnum now)
    {
        bool isReachedJustNow = state == BPCardStateEnum.Lock && now == BPCardStateEnum.Unlock;
        state = now;
        card.UpdateState(now, Reward.RewardType);
        PointUI.IsOn = now != BPCardStateEnum.Lock;
        if (!isReachedJustNow) return;
        SoundManager.Instance.PlaySound("RewardUnlock.ogg");
        // Those of the last time may still be there.
        unlockPointEffect.Active = unlockExplosionEffect.Active = false;
        unlockPointEffect.Active = unlockExplosionEffect.Active = true;
    }
}
