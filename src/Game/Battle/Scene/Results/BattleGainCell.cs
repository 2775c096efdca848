using Orvane.Game.Entities;

namespace Orvane.Game.Battle.Scene.Results;

/// <summary>Counts up to what was won or lost. A tap tells what an item is.</summary>
public sealed class BattleGainCell : Component
{
    private const float CountSeconds = 50 / 60f;

    public Image icon = null!;
    public Text quantityText = null!;

    private ItemDesign? itemDesign;

    /// <param name="sign">Before the number.</param>
    public void Show(BattleGain gain, int quantity, string sign, float delay = 0)
    {
        itemDesign = gain.Item;
        icon.SetImageSprite(gain.Picture, nativeSize: false);
        quantityText.Value = $"{sign}0";
        Object.After(delay, () => Stage.Tweens.Change(Object, CountSeconds, share => quantityText.Value = $"{sign}{(int)(quantity * (double)share)}").With(Ease.Linear));
    }

    private void ShowInfo()
    {
        if (itemDesign == null) return;
        SoundManager.Instance.PlaySound("Click.ogg");
        SharedManager.Instance.ShowItemInfoPanel(itemDesign);
    }
}
