using Orvane.Game.Net.Transport;
using Orvane.Model.Rules.Competition;

namespace Orvane.Game.SeasonPass.Track;

/// <summary>A reward on the track, above the points that lead to it. The next one can be had at once.</summary>
public sealed class BPCardCellViewController : ListRow<BPCardData>
{
    /// <summary>Every second card hangs lower, and the line follows.</summary>
    private const float Drop = 10;

    private const float PulseSeconds = 0.08f, Pulse = 0.05f, SmallestAtEdge = 0.5f, ArrivalSeconds = 0.3f, LineSeconds = 0.5f,
        ArrivalDelay = 0.15f;

    /// <summary>A card gets its tick while what it gave covers the track.</summary>
    private const float UntilTick = 1.5f;

    /// <summary>Cards float a little, each in its own time.</summary>
    private const float FloatSeconds = 3, FloatHeight = 10, ShortestRest = 0.2f, LongestRest = 1.5f;

    private static readonly Color freeColor = new(0.4f, 0.8f, 1), vipColor = new(1, 0.82f, 0.25f);

    private SceneObject UIContent = null!, CellFramelContainer = null!, verticalLinkedLine = null!;
    private Particles unlockPointEffect = null!, unlockExplosionEffect = null!, unlockGlowAuraEffect = null!;
    private Image PointUI = null!;
    private BPCardUI card = null!;
    private Text PointText = null!, ridudivAmount = null!;
    private Button rushTierButton = null!;
    private BPCardStateEnum state;
    private bool isPassed;
    private Vector2 rest;
    private float arrived = 1, pulse = 1;

    private BPCardScrollViewController Track => Object.GetAbove<BPCardScrollViewController>()!;

    /// <summary>The point has its place on the line.</summary>
    private RewardDesign Reward => Record.RewardDesign;

    /// <summary>Cards come in from the right small, and grow as they are drawn in.</summary>
    public void SetContentScale(float share) => CellFramelContainer.Box.Scale = new(Math.Clamp(share, SmallestAtEdge, 1) * arrived * pulse);

    /// <summary>The cards in view appear one after the other, and the button after its card.</summary>
    public void Arrive(int place)
    {
        arrived = verticalLinkedLine.Alpha = rushTierButton.Object.Alpha = 0;
        Stage.Tweens.Change(Object, ArrivalSeconds, share => arrived = share).With(Ease.BackOut).After(place * ArrivalDelay);
        verticalLinkedLine.Fade(1, LineSeconds).After(place * ArrivalDelay);
        rushTierButton.Object.Fade(1, ArrivalSeconds).After(2 * place * ArrivalDelay);
    }

    public void CellClicked()
    {
        Stage.Tweens.Change(Object, PulseSeconds, share => pulse = 1 + Pulse * share).Swinging(2);
        Pick();
    }

    public void RushToNextTierRushClicked() => Track.RushToNextTier();

    /// <summary>Called by the movements of the card.</summary>
    public void PlayCardRevealSound() => SoundManager.Instance.PlaySound("RewardReveal.ogg");

    public void UnlockCard()
    {
        SoundManager.Instance.PlaySound("RewardUnlock.ogg");
        ShowCard();
        PlayUnlockEffect();
    }

    public void PlayUnlockEffect() => Burst(unlockExplosionEffect);

    protected override void Start()
    {
        Follow(() => (Record, State: Track.StateOf(Record), SeasonManager.Instance.HasPremiumPass), now => UpdateState(now.State));
        Follow(() => (Record, Track.IsPassed(Record)), _ => LetLinePass());
        Follow(() => Track.PointsToNext(Record), missing =>
        {
            rushTierButton.Object.Active = missing > 0;
            ridudivAmount.Value = SettingsManager.Instance.settings.PriceOfRush(missing).ToWholeString();
        });
        Follow(static () => SeasonManager.Instance.HasPremiumPass, ShowRushButton);
        Follow(static () => SeasonManager.Instance.IsRushing, isRushing => rushTierButton.Interactable = !isRushing);
        if (Track.skipCardAnimation) return;
        rest = CellFramelContainer.Box.Offset;
        Stage.Tweens.Change(Object, FloatSeconds, Float).With(Ease.In).Swinging()
            .After(float.Lerp(ShortestRest, LongestRest, Random.Shared.NextSingle()));
    }

    protected override void Fill(BPCardData record)
    {
        card.UpdateUI(Reward);
        UIContent.Box.Offset = new(0, record.Place % 2 == 1 ? -Drop : 0);
        PointText.Value = $"{Reward.SeasonPoints}";
        unlockPointEffect.Object.Active = unlockExplosionEffect.Object.Active = false;
        Color lane = Reward.RewardType == RewardType.BattlePassPremium ? vipColor : freeColor;
        unlockExplosionEffect.Colors = [Color.White, lane, lane.Faded(0)];
        unlockGlowAuraEffect.Colors = [lane.Faded(0), lane, lane.Faded(0)];
        state = Track.StateOf(record);
        isPassed = Track.IsPassed(record);
        ShowState();
    }

    /// <summary>A card that opens turns its new face forward by itself.</summary>
    private void UpdateState(BPCardStateEnum now)
    {
        (BPCardStateEnum Before, BPCardStateEnum Now) change = (state, now);
        state = now;
        if (change == (BPCardStateEnum.Lock, BPCardStateEnum.Unlock))
        {
            ShowPoint();
            Object.Get<Animator>()!.Play("unlock");
        }
        else if (change == (BPCardStateEnum.Unlock, BPCardStateEnum.Claim))
        {
            Object.Get<Animator>()!.Play("collect");
            Object.After(UntilTick, ShowState);
        }
        else ShowState();
    }

    /// <summary>The point on the line lights up as the line reaches it.</summary>
    private void LetLinePass()
    {
        if (!isPassed && Track.IsPassed(Record) && Track.Sparks(Record)) Burst(unlockPointEffect);
        isPassed = Track.IsPassed(Record);
    }

    private void ShowState()
    {
        ShowCard();
        ShowPoint();
    }

    /// <summary>A reward that waits shimmers in the color of its lane.</summary>
    private void ShowCard()
    {
        card.UpdateState(state, Reward.RewardType);
        unlockGlowAuraEffect.Object.Active = state == BPCardStateEnum.Unlock;
    }

    /// <summary>The sign on the line: a star in the color of its lane, and a tick where the reward was fetched.</summary>
    private void ShowPoint()
    {
        PointUI.Sprite = Stage.Sprites.Find(state == BPCardStateEnum.Claim ? "ui/icon/check"
            : Reward.RewardType == RewardType.BattlePassPremium ? "ui/points/star" : "ui/icon/star");
        PointText.Color = state == BPCardStateEnum.Lock ? Color.White : vipColor;
    }

    /// <summary>In gold it takes ridudiv. Without the pass it only leads to where that is sold.</summary>
    private void ShowRushButton(bool takesRidudiv) => rushTierButton.Dress(takesRidudiv ? "gold" : "blue");

    private void Float(float share) => CellFramelContainer.Box.Offset = rest + new Vector2(0, MathF.Round(FloatHeight * share));

    /// <summary>Particles of the last burst may still be there.</summary>
    private static void Burst(Particles effect)
    {
        effect.Object.Active = false;
        effect.Object.Active = true;
    }
}
