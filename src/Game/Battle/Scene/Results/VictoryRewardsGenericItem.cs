using Orvane.Game.Store;

namespace Orvane.Game.Battle.Scene.Results;

/// <summary>Counts up to what was won or lost, and shows how it fills the store. A tap tells what an item is.</summary>
public sealed class VictoryRewardsGenericItem : Component
{
    /// <summary>How many steps the count takes: one for each picture on a usual screen.</summary>
    private const int Ticks = 50;

    private const float CountSeconds = Ticks / 60f, FlySeconds = 0.5f, FadeSeconds = 0.6f;

    public Image icon = null!, bonusIcon = null!, heldFill = null!, gainFill = null!;
    public Text quantityText = null!, bonusText = null!;
    public SceneObject storeBar = null!, bonusSign = null!;

    private ItemDesign? itemDesign;

    /// <summary>What was lost has no sign, and nothing flies.</summary>
    public void ShowLoss(BattleGain loss)
    {
        Prepare(loss, "");
        Count(loss.Quantity, 0, value => quantityText.Value = value.ToWholeString());
    }

    /// <param name="isMember">The store also takes what members get on top.</param>
    public void ShowWin(BattleGain gain, bool isMember)
    {
        Prepare(gain, "+");
        // Without a store its place stays free: all numbers stand on one line.
        storeBar.Active = true;
        storeBar.Alpha = gain.Capacity > 0 ? 1 : 0;
        bonusIcon.ShowAny(gain.BonusPicture);
        heldFill.FillAmount = ShareOf(gain.Held);
        CountUp(gain, gain.Quantity, 0,
            gain is { Bonus: > 0, BonusPicture: null } ? $"(<color=lime>+{gain.Bonus.ToWholeString()}</color>)" : "");
        Count(gain.Quantity + gain.Bonus, 0, value => gainFill.FillAmount = ShareOf(gain.Held + value));
        if (isMember)
            Count(gain.ForMembers, CountSeconds, value => gainFill.FillAmount = ShareOf(gain.Held + gain.Quantity + gain.Bonus + value));
        Object.After(CountSeconds, () =>
        {
            bonusSign.Active = gain is { Bonus: > 0, BonusPicture: not null };
            bonusText.Value = $"+{gain.Bonus.ToAmountString()}";
        });

        float ShareOf(int quantity) => gain.Capacity <= 0 ? 0 : Math.Clamp((float)quantity / gain.Capacity, 0, 1);
    }

    /// <summary>What members get on top comes after the rest.</summary>
    public void ShowForMembers(BattleGain gain)
    {
        Prepare(gain, "+");
        CountUp(gain, gain.ForMembers, CountSeconds);
    }

    private void Prepare(BattleGain gain, string sign)
    {
        itemDesign = gain.Item;
        icon.SetPicture(gain.Picture);
        quantityText.Value = $"{sign}0";
        storeBar.Active = false;
        bonusSign.Active = false;
    }

    /// <summary>Things are there at once, anything else is counted.</summary>
    /// <param name="partOfIt">Follows the number: how much of the stars was a bonus.</param>
    private void CountUp(BattleGain gain, int total, float delay, string partOfIt = "")
    {
        if (gain.Item != null) quantityText.Value = $"+{total.ToWholeString()}";
        else Count(total, delay, value => ShowValue(value, gain.Leaps)).Then(() => quantityText.Value += partOfIt);
    }

    private void ShowValue(int value, bool leaps)
    {
        string text = value < 0 ? $"<color=red>{value.ToWholeString()}</color>" : $"+{value.ToWholeString()}";
        if (quantityText.Value == text) return;
        quantityText.Value = text;
        if (leaps && value > 0) LaunchIcon();
    }

    private Tween Count(int total, float delay, Action<int> show) =>
        Stage.Tweens.Change(Object, CountSeconds, share => show((int)((long)total * (int)MathF.Round(share * Ticks) / Ticks))).After(delay);

    /// <summary>A copy jumps out of the icon and fades.</summary>
    private void LaunchIcon()
    {
        Vector2 size = icon.Box.Size;
        SceneObject copy = Stage.Create("flying", icon.Object);
        copy.Box.Size = size;
        Image picture = copy.Add<Image>();
        picture.Sprite = icon.Sprite;
        picture.KeepsAspect = true;
        picture.BlocksPointer = false;
        copy.Slide(new((Random.Shared.NextSingle() * 2 - 1) * size.X / 3, size.Y * (1 + Random.Shared.NextSingle()) / 4), FlySeconds);
        copy.Fade(0, FadeSeconds).Then(copy.Destroy);
    }

    private void ShowInfo()
    {
        if (itemDesign == null) return;
        SoundManager.Click();
        InfoCards.ShowItemInfoPanel(itemDesign);
    }
}
