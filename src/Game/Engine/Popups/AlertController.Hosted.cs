using Orvane.Game.Ai;
using Orvane.Game.Entities;
using Orvane.Game.Home.Menus.Repairs;
using Orvane.Game.Net.Account;
using Orvane.Game.Regional.Novice;
using Orvane.Game.Settings.Account;

namespace Orvane.Game.Engine.Popups;

/// <summary>Popups that belong to other subjects and lie on the same canvas.</summary>
public static partial class AlertController
{
    public static void ShowLoginPanel() => Host<LoginPanel>(loginPanel, dimsScreen: false)?.ShowLogin();

    /// <summary>Asks for the consent to the privacy terms.</summary>
    public static void ShowConsentDialogPanel(Action<bool>? doneAction = null, float countdownTime = 0)
    {
        if (Host<ConsentDialogPanel>(consentDialogPanel) is { } panel) panel.ShowConsentPanel(countdownTime, doneAction);
        else doneAction?.Invoke(false);
    }

    public static void ShowShipRepairsPanel()
    {
        if (!Configuration.Instance.IsBattleVerificationUser) Host<ShipRepairsPanel>(shipRepairsPanel)?.ShowShipRepairsPanel();
    }

    /// <summary>The orders of a book that the player owns, for a room or a crew member.</summary>
    public static void ShowAIItemPanel(OvItem item, GameEntity? newTargetEntity, int newTargetId, AIEntityType entityType,
        Action<bool>? closeAction)
    {
        if (Host<AIItemPanel>(aiItemPanel) is { } panel) panel.ShowAIItemPanel(item, newTargetEntity, newTargetId, entityType, ClosedBook(closeAction));
        else closeAction?.Invoke(false);
    }

    /// <summary>The orders of any book, or those for beginners by their id.</summary>
    public static void ShowAIItemPanel(ItemDesign itemDesign, GameEntity? newTargetEntity, int newTargetId, int beginnerAIId,
        AIEntityType entityType, Action<bool>? closeAction)
    {
        if (Host<AIItemPanel>(aiItemPanel) is { } panel)
            panel.ShowAIItemPanel(itemDesign, newTargetEntity, newTargetId, beginnerAIId, entityType, ClosedBook(closeAction));
        else closeAction?.Invoke(false);
    }

    public static void HideAIItemPanel() => Find<AIItemPanel>(aiItemPanel)?.HidePanel(pasted: false);

    /// <summary>Says why a feature is closed, with a field for a code when one opens it.</summary>
    public static void ShowFeatureLockedPanel(string title, string desc, string buttonTitle, Action? action,
        bool isCodeVerification = true, Action<string, Action<Outcome>>? verificationAction = null,
        Action<bool>? verificationCompleteAction = null) =>
        Host<FeatureLockedPanel>(featureLockedPanel)?.SetContent(title, desc, buttonTitle, action, verificationCompleteAction,
            isCodeVerification, verificationAction);

    public static void ShowEmailCodeVerificationPanel(string title, string desc, string buttonTitle, Action? action,
        bool isCodeVerification = true) =>
        ShowFeatureLockedPanel(title, desc, buttonTitle, action, isCodeVerification, UserManager.Instance.VerifyEmailVerificationCode,
            static isForced =>
            {
                if (!isForced) ShowAlert("Account Verification".Translate(), "Your account has been successfully verified!".Translate());
            });

    public static void ShowDeleteAccountCodeVerificationPanel(string title, string desc, string buttonTitle, Action? action,
        bool isCodeVerification = true) =>
        ShowFeatureLockedPanel(title, desc, buttonTitle, action, isCodeVerification, UserManager.Instance.ConfirmAccountDeletionCode,
            static isForced =>
            {
                if (!isForced)
                    ShowAlert("Account Deletion".Translate(), "Your account has been successfully deleted!".Translate(),
                        closeAction: static () => ForceDisconnect(true));
            });

    public static void HideFeatureLockPanel() => Find<FeatureLockedPanel>(featureLockedPanel)?.ForceClosePanel();

    /// <summary>The banner comes by itself, so it neither closes the browser nor covers what the player reads.</summary>
    public static void ShowChinaBroadcastMainPanel() =>
        chinaBroadcastMainPanel.On(Canvas.Object, dimsScreen: false)?.Get<ChinaBroadcastMainPanel>()?.ShowMsg();

    public static void HideChinaBroadcastMainPanel() =>
        Find<ChinaBroadcastMainPanel>(chinaBroadcastMainPanel)?.HideChinaBroadcastMainPanel();

    private static Action<bool> ClosedBook(Action<bool>? closeAction) => pasted =>
    {
        closeAction?.Invoke(pasted);
        SoundManager.Click();
    };
}
