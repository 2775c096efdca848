using Orvane.Game.Net.Account;

namespace Orvane.Game.Settings.Account;

/// <summary>Popups about the player's account.</summary>
public static class AccountPopups
{
    private static readonly Popup
        loginPanel = new("LoginPanel")
        {
            AppearsAtOnce = true,
            Leave = static () => AlertController.Find<LoginPanel>(loginPanel!)?.CloseLoginPanel(),
        },
        consentDialogPanel = new("ConsentDialogPanel");

    extension(AlertController)
    {
        public static void ShowLoginPanel(Action? cancelled = null) =>
            AlertController.Host<LoginPanel>(loginPanel, dimsScreen: false).ShowLogin(cancelled);

        /// <summary>Asks for the consent to the privacy terms.</summary>
        public static void ShowConsentDialogPanel(Action<bool>? doneAction = null, float countdownTime = 0) =>
            AlertController.Host<ConsentDialogPanel>(consentDialogPanel).ShowConsentPanel(countdownTime, doneAction);

        public static void ShowEmailCodeVerificationPanel(string title, string desc, string buttonTitle, Action? action,
            bool isCodeVerification = true) =>
            AlertController.ShowFeatureLockedPanel(title, desc, buttonTitle, action, isCodeVerification,
                UserManager.Instance.VerifyEmailVerificationCode,
                OnCode(isCodeVerification, static () =>
                    AlertController.ShowAlert("Account Verification".Translate(), "Your account has been successfully verified!".Translate())));

        public static void ShowDeleteAccountCodeVerificationPanel(string title, string desc, string buttonTitle, Action? action,
            bool isCodeVerification = true) =>
            AlertController.ShowFeatureLockedPanel(title, desc, buttonTitle, action, isCodeVerification,
                UserManager.Instance.ConfirmAccountDeletionCode,
                OnCode(isCodeVerification, static () =>
                    AlertController.ShowAlert("Account Deletion".Translate(), "Your account has been successfully deleted!".Translate(),
                        closeAction: static () => GameController.ReloadGame(true))));
    }

    /// <summary>Where no code was asked for, the panel only closes because its button was pressed.</summary>
    private static Action<bool> OnCode(bool asksForCode, Action wasRight) => isForced =>
    {
        if (asksForCode && !isForced) wasRight();
    };
}
