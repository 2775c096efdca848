/*
 * Shows the reward of the chosen day tab and one button with two uses: it opens the bank before
 * the first purchase and takes the reward after it. Start follows the chosen row and the reply,
 * and Show draws from both. Whether there was a purchase is worked out from the state of the first
 * row, not stored.
 */
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Regional.LiveOps.Rewards;
using Orvane.Game.Regional.Novice.Week.Tables;

namespace Orvane.Game.Regional.Novice.Week;

/// <summary>What the first purchase brings, on three days. Until there is one, the panel leads to the bank.</summary>
public sealed class NovicePanelTripleRecharge : NoviceActivityBasePanel
{
    private Tabs dayTabs = null!;
    private Image purchaseImage = null!;
    private Text titleText = null!, receiveText = null!;
    private RewardCells rewardsParent = null!;
    private Button receiveButton = null!;

    /// <summary>
    /// Sorted anew on each read. The order of the keys decides which row belongs to which tab, and
    /// missing data gives an empty array.
    /// </summary>
    private static TripleRechargeDesign[] Designs =>
        [.. (Week.GetNoviceTripleRechargeData?.Data ?? []).OrderBy(static row => row.Key, StringComparer.Ordinal)
            .Select(static row => row.Value)];

    /// <summary>
    /// The first day leaves Waits once there is a purchase, so Ready and Taken both count. With no
    /// rows this is false.
    /// </summary>
    private static bool HasPurchased => Designs is [{ } first, ..] && StateOf(first) != RewardState.Waits;

    private TripleRechargeDesign? Chosen => Designs.ElementAtOrDefault(dayTabs.Page);

    public void OnClickGetRewardButton()
    {
        if (HasPurchased) Week.NoviceTripleRechargeReceive(Chosen?.Reg7TripleDesignID);
        else HomeMenus.Instance?.OpenBankMenu();
    }

    protected override void OnEnable()
    {
        if (dayTabs.Page > 0) dayTabs.Open(0);
    }

    protected override void Start() => Follow(() => (Chosen, Week.GetNoviceTripleRechargeInfo), _ => Show());

    private void Show()
    {
        // A tab without a row leaves the panel as it was.
        if (Chosen is not { } day) return;
        RewardState state = StateOf(day);
        titleText.Value = day.Title ?? "";
        purchaseImage.SetPicture(day.PurchaseSprite ?? day.IconSprite);
        rewardsParent.Show(day.Rewards);
        // Before a purchase the button must stay usable, since it leads to the bank. Afterwards a
        // day that still waits disables it.
        receiveButton.Interactable = !HasPurchased || state == RewardState.Ready;
        receiveText.Value = (!HasPurchased ? "储点小钱" : state switch
        {
            RewardState.Ready => "领取",
            RewardState.Taken => "已领取",
            _ => "不可领取",
        }).Translate();
    }

    /// <summary>
    /// The reply holds the id as a number and the table as text, so the number is written out to
    /// compare: 7 matches "7". A day absent from the reply counts as Waits.
    /// </summary>
    private static RewardState StateOf(TripleRechargeDesign day) =>
        (RewardState)(Week.GetNoviceTripleRechargeInfo?.Msg?.info.FirstOrDefault(state =>
            $"{state.Reg7TripleDesignID}" == day.Reg7TripleDesignID)?.state ?? (int)RewardState.Waits);
}
