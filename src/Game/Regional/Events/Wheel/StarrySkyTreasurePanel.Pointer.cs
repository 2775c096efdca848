using Orvane.Game.Regional.Novice.Purchases;

namespace Orvane.Game.Regional.Events.Wheel;

/// <summary>The pointer visits each place that has won something, in their order. Until it is done nothing else can be touched.</summary>
public sealed partial class StarrySkyTreasurePanel
{
    /// <summary>Degrees from one place to the next, and before the first of them.</summary>
    private const int Step = 36, FirstTurns = 3600;

    private const float FirstSeconds = 4, NextSeconds = 1, PauseSeconds = 1, LastPauseSeconds = 0.3f;

    private SceneObject pointerTrans = null!;

    /// <summary>Where the pointer stands.</summary>
    private StarrySkyTreasureRewardItem? currentRewardDesign;

    public void ShowRewardInfoClicked() => currentRewardDesign?.ShowInfo();

    private void ClearRewardState()
    {
        foreach (StarrySkyTreasureRewardItem place in RewardPools) place.SelectImage(false);
        pointerTrans.Box.Rotation = 0;
    }

    private void Spin(int[] places)
    {
        if (places.Length == 0) return;
        CoverPanel(true);
        TurnTo(places, 0, FirstTurns + Step * (places[0] - 1), FirstSeconds);
    }

    private void TurnTo(int[] places, int index, float degrees, float seconds, float pause = 0)
    {
        float from = pointerTrans.Box.Rotation;
        Stage.Tweens.Value(pointerTrans, from, from - degrees, seconds, angle => pointerTrans.Box.Rotation = angle)
            .After(pause).With(Ease.Out).Then(() =>
            {
                currentRewardDesign = RewardPools.ElementAtOrDefault(places[index] - 1);
                currentRewardDesign?.SelectImage(true);
                UpdateView();
                if (index + 1 < places.Length)
                    TurnTo(places, index + 1, Step * (places[index + 1] - places[index]), NextSeconds, PauseSeconds);
                else Object.After(LastPauseSeconds, End);
            });
    }

    private void End()
    {
        ShowPrizes();
        CoverPanel(false);
    }

    private void CoverPanel(bool isCovered) => Object.GetAbove<PurchaseActivityPanel>()?.SetMaskImage(isCovered);
}
