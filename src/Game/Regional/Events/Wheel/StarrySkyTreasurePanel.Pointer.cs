using Orvane.Game.Regional.Novice.Purchases;
using Orvane.Game.Store;

namespace Orvane.Game.Regional.Events.Wheel;

/// <summary>The pointer visits each place that has won something, in their order. Until it is done nothing else can be touched.</summary>
public sealed partial class StarrySkyTreasurePanel
{
    /// <summary>Degrees from one place to the next, and before the first of them.</summary>
    private const int Step = 36, FirstTurns = 3600;

    private const float FirstSeconds = 4, NextSeconds = 1, PauseSeconds = 1, LastPauseSeconds = 0.3f;

    private SceneObject pointerTrans = null!;

    /// <summary>What the pointer has brought last, also when the wheel has other prizes by now.</summary>
    private StarrySkyTreasureRewardDesign? currentRewardDesign;

    public void ShowRewardInfoClicked() =>
        InfoCards.ShowInformationOfObjectTypeCurrency(currentRewardDesign?.Rewards.FirstOrDefault());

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
                currentRewardDesign = Wheel?.Data.GetValueOrDefault($"{places[index]}");
                RewardPools.ElementAtOrDefault(places[index] - 1)?.SelectImage(true);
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
