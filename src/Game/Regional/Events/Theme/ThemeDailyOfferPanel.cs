/*
 * Shows today's parcel and the one step that is open to the player: buy something, receive the
 * parcel, or see that it was received. Start follows the offer together with the player's state,
 * and Show draws both. The reply to a taken reward goes to the activity manager, from which the
 * followed state is read.
 */
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.LiveOps.Pass;
using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Events.Theme;

/// <summary>What everybody gets who buys something today.</summary>
public sealed class ThemeDailyOfferPanel : Component
{
    private const string Waits = "0", Ready = "1", Taken = "2";

    private Template gridTemplate = null!;
    private SceneObject gridContainer = null!, purchaseBtn = null!, receiveBtn = null!, receivedImg = null!;

    private static ActivityManager Activities => ActivityManager.Instance;

    private static ThemeDailyOfferDesign? Offer => Activities.themeDailyOfferData.Rows().FirstOrDefault();

    public void GotoBank() => HomeMenus.Instance?.OpenBankMenu();

    public void RequestRewardOnClick()
    {
        ActivityManager.Take<ThemeDailyOfferInfo>(static ended =>
            ActivityService.Instance.ReceiveThemeDailyOffer((Offer?.ThemeDailyGiftDesignID).ToNumber(), ended),
            Activities.UpdateThemeDailyOfferInfoData);
    }

    /// <summary>
    /// Offer and state are followed as a pair, so that a change of either draws the whole panel
    /// again.
    /// </summary>
    protected override void Start() =>
        Follow(static () => (Offer, Activities.themeDailyOfferInfo?.Msg?.state), today => Show(today.Offer, today.state));

    /// <summary>
    /// Before a state is known it is null and equals none of the three constants, so neither button
    /// nor the received mark is active.
    /// </summary>
    private void Show(ThemeDailyOfferDesign? offer, string? state)
    {
        gridTemplate.Fill(gridContainer, offer?.Rewards ?? [],
            (PassRewardCell cell, OvResourceGroup reward) => cell.Show(new(reward, state != Waits, state == Taken), null));
        purchaseBtn.Active = state == Waits;
        // Without an offer there is no id to ask with, so the button stays hidden even when the
        // state is Ready.
        receiveBtn.Active = state == Ready && offer != null;
        receivedImg.Active = state == Taken;
    }
}
