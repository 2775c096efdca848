/*
 * Collects a star rating and opens the phone number panel only when all stars are given. The shown
 * state of the star objects is the rating itself, with no separate count: OnClickXingXing sets it
 * and ConfirmCode reads it. The reward cells and the confirm button follow the invitation data
 * held by the activity manager.
 */
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.Novice.Purchases;
using Orvane.Game.Settings.Account;
using Orvane.Game.Store.Offers;

namespace Orvane.Game.Regional.Novice.Offers;

/// <summary>Rewards a player for a good word. After all the stars come the player's phone number and the reward.</summary>
public sealed class BindPhoneNumberPanel : MenuPanel
{
    /// <summary>The stars, in their order. Those that are shown are given.</summary>
    private readonly List<SceneObject> xxSceneObjects = [];

    private SceneObject cellContainer = null!;
    private Template promoBonusCellTemplate = null!;
    private Button confirmButton = null!;
    private Text confirmButtonText = null!;

    private static HaoPingConfigData? Invitation => ActivityManager.Instance.haoPingConfigData;

    public void OnClickXingXing(int stars)
    {
        // A click on the third star passes 3, which shows indexes 0 to 2 and hides the rest, so a
        // rating can also be lowered.
        for (int i = 0; i < xxSceneObjects.Count; i++) xxSceneObjects[i].Active = i < stars;
    }

    public void ConfirmCode()
    {
        int stars = xxSceneObjects.Count(static star => star.Active);
        if (stars < xxSceneObjects.Count)
        {
            AlertController.ShowAlert("提示".Translate(), (stars == 0 ? "请选择星星后再领取奖励" : "给五星好评才可以领取哦").Translate());
            return;
        }
        SoundManager.Click();
        if (PhoneNumberAndCodePanel.Open() is { } code) code.SetActionDel(_ => code.CloseMenu());
    }

    protected internal override void TakeSample() => ActivityManager.Instance.DownloadHaoPingData(null);

    protected override void Start()
    {
        Follow(static () => Invitation?.Rewards ?? [], rewards =>
            promoBonusCellTemplate.Fill(cellContainer, rewards,
                static (PromoBonusCell cell, OvResourceGroup reward) =>
                    cell.UpdateResourceGroup(reward, showsQuantity: reward.quantity > 1)));
        // Missing data counts as not yet taken, so the button stays enabled until IsRewarded is
        // known to be 1.
        Follow(static () => Invitation is { IsRewarded: 1 }, isTaken =>
        {
            confirmButton.Interactable = !isTaken;
            confirmButtonText.Value = (isTaken ? "已领取" : "领取").Translate();
        });
    }
}
