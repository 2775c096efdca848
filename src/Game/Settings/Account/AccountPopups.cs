using Orvane.Game.Net.Account;
using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Settings.Account;

/// <summary>Popups about the player's account.</summary>
public static class AccountPopups
{
    private const float SecondsToThink = 4;

    private static readonly Popup
        loginPanel = new("LoginPanel")
        {
            AppearsAtOnce = true,
            Leave = static () => AlertController.Find<LoginPanel>(loginPanel!)?.CloseLoginPanel(),
        },
        consentDialogPanel = new("ConsentDialogPanel")
        {
            LeaveUnasked = static () => AlertController.Find<ConsentDialogPanel>(consentDialogPanel!)?.ConsentConfirmed(false),
        };

    extension(AlertController)
    {
        public static void ShowLoginPanel(Action? cancelled = null) =>
            AlertController.Host<LoginPanel>(loginPanel, dimsScreen: false).ShowLogin(cancelled);

        /// <summary>Before somebody leaves their ship. They may have mistyped their address when they registered.</summary>
        public static void AskForNewJourney(string email, Action begin) => AlertController.ShowOptionPanel("New Account".Translate(),
            $"{"Are you sure you want to start a new journey?".Translate()}\n\n"
                + "You come back to your ship with {0} and your password.".Translate(email.WithoutMarks()),
            begin, countdownTime: SecondsToThink);

        /// <summary>For somebody who has forgotten the last one. A code that comes by mail shows that the address is theirs.</summary>
        /// <param name="email">Where the code goes.</param>
        /// <param name="field">Where the last one may still stand.</param>
        public static void AskForNewPassword(string email, TextField field)
        {
            field.Value = "";
            if (WebPages.Has(WebPage.ForgottenPassword))
            {
                SoundManager.Instance.PlaySound("menuOpen.ogg");
                WebPages.Open(WebPage.ForgottenPassword);
                return;
            }
            SendPasswordCode(email);
            AskForPasswordCode(email);
        }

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
                OnCode(isCodeVerification, static () => AlertController.TellOfDeletion()));

        /// <summary>The session has ended with the account, so nothing more is asked in it.</summary>
        /// <param name="leave">What the channel has to do before the game starts anew.</param>
        public static void TellOfDeletion(Action? leave = null)
        {
            HeartbeatManager.Instance.Rest();
            // Whoever closes the game now begins as somebody new, and isn't asked which of the others they are.
            UserManager.Instance.refreshToken = "";
            AlertController.ShowAlert("Account Deletion".Translate(), "Your account has been successfully deleted!".Translate(),
                closeAction: () =>
                {
                    leave?.Invoke();
                    AccountChange.AfterAccountChange(clearCache: true);
                });
        }
    }

    private static void SendPasswordCode(string email) => UserManager.Instance.SendPasswordCode(email, AlertController.ShowFailure);

    private static void AskForPasswordCode(string email)
    {
        string typed = "";
        // A letter for a guest whose own game isn't running only reaches whoever runs the server.
        string news = Configuration.Deployment.Name.Length == 0 ? "A letter with a code is on its way to {0}."
            : "A letter with a code is on its way to {0}. If it doesn't come, ask whoever runs the server: they can read it, too.";
        AlertController.ShowFeatureLockedPanel("Forgot Password".Translate(), news.Translate(email),
            "Resend".Translate(), () => SendPasswordCode(email), isCodeVerification: true, (code, accept) =>
            {
                typed = code;
                accept(default);
            }, OnCode(true, () => AskForPassword(email, typed)));
    }

    private static void AskForPassword(string email, string code) => AlertController.ShowOptionPanel("Forgot Password".Translate(),
        "Choose a new password. It has at least {0} letters.".Translate(Registration.ShortestPassword), (string password) =>
        {
            if (password.Trim().Length < Registration.ShortestPassword) AskForPassword(email, code);
            else UserManager.Instance.SetPassword(email, code, password, AlertController.WaitThen(
                static () => AlertController.ShowAlert("Forgot Password".Translate(), "From now on your new password counts.".Translate()),
                // Mostly the code was mistyped.
                () => AskForPasswordCode(email)));
        }, "Ok".Translate(), "Cancel".Translate(), "Password".Translate());

    /// <summary>Where no code was asked for, the panel only closes because its button was pressed.</summary>
    private static Action<bool> OnCode(bool asksForCode, Action wasRight) => isForced =>
    {
        if (asksForCode && !isForced) wasRight();
    };
}
