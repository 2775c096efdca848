/*
 * Fills one pack and one dot per gift and lets the dots decide the page: a dot that turns on sets
 * curIndex, and Update glides the scroll area there once the pointer is up. Until Show has brought
 * at least one gift, Update does nothing.
 */
using Orvane.Game.Store.Bank;

namespace Orvane.Game.Regional.Novice.Purchases.Boosting;

/// <summary>
/// Packs side by side, of which one is in view, with a dot for each. Whoever pulls a page by a third of its width turns it.
/// </summary>
public sealed class BoostingGiftPagePanel : Component
{
    private const float TurnShare = 1 / 3f, WayLeftAfterSecond = 1e-12f, Near = 0.5f;

    private List<Toggle> pageButtons = [];
    private ScrollArea rect = null!;
    private SceneObject GiftItemTrans = null!, GiftPageItemTrans = null!;
    private Template GiftItem = null!, GiftPageItem = null!;
    private int curIndex;
    private float place;

    public void Show(BankOffer[] gifts)
    {
        GiftItem.Fill(GiftItemTrans, gifts, static (BoostingGiftItem item, BankOffer gift) => item.SetData(gift));
        pageButtons = GiftPageItem.Fill(GiftPageItemTrans, Enumerable.Range(0, gifts.Length),
            (Toggle dot, int page) => dot.Changed = isOn =>
            {
                if (isOn) curIndex = page;
            });
        place = 0;
        rect.Scroll = default;
        if (pageButtons.Count > 0) pageButtons[0].IsOn = true;
    }

    protected override void Update()
    {
        if (pageButtons.Count == 0 || Stage.Pointer.IsDown()) return;
        float width = rect.Box.Size.X;
        float pulled = rect.Scroll.X - place;
        // The pull is measured from where the last frame left the view, so the glide isn't taken
        // for one. At a width of 300, about 100 is enough; Clamp stops at the first and last page.
        if (Math.Abs(pulled) >= width * TurnShare)
            pageButtons[Math.Clamp(curIndex + Math.Sign(pulled), 0, pageButtons.Count - 1)].IsOn = true;
        float goal = curIndex * width;
        // The share of the way left depends on the time passed, not on the number of frames: after
        // 1/60 second it is about 63 %.
        place = goal + (rect.Scroll.X - goal) * MathF.Pow(WayLeftAfterSecond, Stage.Clock.RealDelta);
        if (Math.Abs(place - goal) < Near) place = goal;
        rect.Scroll = new(place, 0);
    }
}
