/*
 * Holds the settings and the player's state for offers, comment invitations and similar prompts,
 * and answers whether one of them applies. Settings are downloaded with Send, simple player state
 * goes through Fetch, and the two popup service calls share TakePopupInfo, since their replies
 * carry an error code of their own. What a popup call returns replaces giftPopupInfo, on which
 * isHaveGiftPopupKey then relies.
 */
using Orvane.Game.Regional.LiveOps.Popups;
using Orvane.Game.Regional.Novice.Crew;
using Orvane.Game.Regional.Novice.Purchases;
using Orvane.Game.Store;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Regional.LiveOps;

/// <summary>Offers and invitations that open by themselves.</summary>
public sealed partial class ActivityManager
{
    /// <summary>The keys of offers that each player sees once.</summary>
    public const string monthCardLevelReachedKey = "monthCardLevelReached", firstBattleFailureKey = "firstBattleFailure";

    /// <summary>How many groups of offers the panel has room for.</summary>
    private const int MostGroups = 3;

    /// <summary>
    /// The rules for offers, whereas giftPopupInfo below is the player's own record.
    /// </summary>
    public GiftPopUpConfigData? giftPopUpConfigData { get; private set; }
    /// <summary>
    /// PopupKeys is one string, split at commas and compared whole:
    /// "monthCardLevelReached,firstBattleFailure" holds both keys, but a space after the comma
    /// would hide the second.
    /// </summary>
    public GiftPopupInfo? giftPopupInfo { get; private set; }
    public HaoPingConfigData? haoPingConfigData { get; private set; }
    public CommentInvitationInfo? commentInvitationInfo { get; private set; }
    public GameBenefitsInfo? gameBenefitsInfo { get; private set; }

    /// <summary>The player's channel has a page for its own players.</summary>
    public bool HasGameBenefits => FeatureManager.IsTapTapEnvironment && gameBenefitsInfo?.Msg?.url is { Length: > 0 };
    public BeginnerAIListData? beginnerAIListData { get; private set; }

    public void DownloadGiftPopupData(Action<Outcome>? handler) =>
        Send(Request.Json("/php/setting/GiftRuleSetting.json"), handler,
            reply => giftPopUpConfigData = OvJsonObject.Create<GiftPopUpConfigData>(reply.Text));

    /// <summary>
    /// Asks with a signed post, unlike the plain settings request above.
    /// </summary>
    public void DownloadHaoPingData(Action<Outcome>? handler) =>
        Send(Request.JsonPost("/php/activity/DoubleFestival-GetInfo.php").With("argument", 1).Signed(), handler, reply =>
        {
            // Only Code 1 together with a Msg is taken up. With another code, or no Msg, the
            // earlier data stays.
            if (OvJsonObject.Create<HaoPingReply>(reply.Text) is { Code: 1, Msg: { } found }) haoPingConfigData = found;
        });

    public void RequestCommentInvitationData(Action<bool>? del) =>
        Fetch<CommentInvitationInfo>(ActivityService.Instance.RequestCommentInvitationData, UpdateCommentInvitation, del);

    public void RequestGameBenefitsData(Action<bool>? del) =>
        Fetch<GameBenefitsInfo>(ActivityService.Instance.RequestGameBenefitsUrl, UpdateGameBenefitsInfo, del);

    /// <summary>Tells the server that the player has seen the offer.</summary>
    public void RequestAddUserPopupKey(string argument, Action<bool>? del) =>
        ActivityService.Instance.RequestAddUserPopupKey(argument, "/WebApi/PopupService/AddUserPopupKey",
            reply => TakePopupInfo(reply, del, tellsOfErrors: true));

    /// <summary>Tells of a battle, so that defeats in a row are counted.</summary>
    public void RequestSubmitBattleForPopup(string argument, int outcomeType, Action<bool>? del) =>
        ActivityService.Instance.RequestSubmitBattleForPopup(
            argument, outcomeType, "/WebApi/PopupService/SubmitBattleForPopup", reply => TakePopupInfo(reply, del, tellsOfErrors: false));

    public void UpdateGiftPopupInfo(GiftPopupInfo info) => giftPopupInfo = info;
    public void UpdateCommentInvitation(CommentInvitationInfo info) => commentInvitationInfo = info;
    public void UpdateGameBenefitsInfo(GameBenefitsInfo info) => gameBenefitsInfo = info;
    public void UpdateBeginnerAIListData(BeginnerAIListData data) => beginnerAIListData = data;

    /// <summary>The player has seen the offer of that key.</summary>
    public bool isHaveGiftPopupKey(string key) => giftPopupInfo?.PopupKeys?.Split(',').Contains(key) == true;

    /// <summary>One of the offers that belong together can be bought now.</summary>
    public bool IsHaveGiftPackageCombination(GiftPromotionDesign[] giftPromotionDesignList) =>
        giftPromotionDesignList.Take(MostGroups).Any(static group => group.idList.Any(Till.IsReady));

    /// <summary>
    /// Takes up a popup reply only when it could be read and its errorCode is 0; otherwise the
    /// earlier record stays.
    /// </summary>
    private void TakePopupInfo(Outcome<string> reply, Action<bool>? del, bool tellsOfErrors)
    {
        GiftPopupInfo? info = reply.Succeeded ? OvJsonObject.Create<GiftPopupInfo>(reply.Value) : null;
        // A failed request and an unreadable reply both leave info null, so neither counts as
        // taken.
        bool isTaken = info is { errorCode: 0 };
        if (isTaken) giftPopupInfo = info;
        else if (tellsOfErrors || !reply.Succeeded) AlertController.ShowError(info?.errorMessage ?? reply.Message);
        // The callback hears false also where no error was shown: a battle report that arrives but
        // is answered with errorCode 5 is silent, while the same answer to a seen offer shows its
        // errorMessage.
        del?.Invoke(isTaken);
        AlertController.HideWaitPanel();
    }

    /// <summary>
    /// The envelope around the settings, used just to check the code before they are unpacked.
    /// </summary>
    private sealed class HaoPingReply : OvJsonObject
    {
        /// <summary>
        /// Stays 0 if the reply doesn't give it, which is not accepted.
        /// </summary>
        public int Code { get; set; }
        public HaoPingConfigData? Msg { get; set; }
    }
}
