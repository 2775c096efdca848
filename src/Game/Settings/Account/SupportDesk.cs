using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport;
using Orvane.Game.Settings.Options;

namespace Orvane.Game.Settings.Account;

/// <summary>What a guest is asked before they go on, and the way to the support.</summary>
public static class SupportDesk
{
    private static readonly string[] letterTypes = ["Bug Report", "Game Feedback", "Account Support"];

    /// <summary>Asks a guest to say who they are, where accounts can be checked.</summary>
    public static bool KnowsPlayer()
    {
        OvUser user = My.User;
        if (user.IsVerifiedAccount || !Configuration.Deployment.VerifiesAccounts) return true;
        if (user is { HasUserRegisterAccount: true, EmailStatus: not EmailVerificationStatus.IsEmailVerified }) RequestVerificationEmail();
        else RequestRegisterAccount();
        return false;
    }

    public static void RequestRegisterAccount() => AlertController.ShowFeatureLockedPanel("Feature Locked".Translate(),
        "Please register your account to unlock all features.".Translate(), "Register".Translate(),
        static () => OptionsMenuPanel.Open()?.ShowRegisterMenu(), isCodeVerification: false);

    public static void RequestVerificationEmail()
    {
        RequestVerificationEmailCompletion();
        AlertController.ShowEmailCodeVerificationPanel("Feature Locked".Translate(),
            "A verification email has been sent to your email address.".Translate(), "Resend".Translate(),
            RequestVerificationEmailCompletion);
    }

    /// <summary>The player only hears of it when no mail could be sent.</summary>
    public static void RequestVerificationEmailCompletion() => UserManager.Instance.VerifyEmail(static sent =>
    {
        if (!sent.Succeeded) AlertController.ShowAlert("Account Verification".Translate(), sent.Message, isError: true);
    });

    /// <summary>Opens a letter to the support: a bug report (0), feedback (1) or a question about the account (2).</summary>
    public static void UserSendEmail(int type) =>
        WriteToSupport($"Orvane V{BuildInfo.Version} {letterTypes.ElementAtOrDefault(type)} ({BuildInfo.BUILD_NUMBER})",
            $"Username: {My.ShipIfAny?.ShipName}");

    /// <summary>Opens a letter to the support that says who it is about.</summary>
    public static void WriteToSupport(string subject, string about)
    {
        IDevice device = GameRun.Current.Stage.Platform.Device;
        string body = $"""
            Please Enter your message here and attach relevant screenshots if possible



            ________

            Please Do Not Modify This

            {about}

            Model: {device.Model}

            OS: {device.System}

            ________
            """;
        // The address may come from the server.
        string address = EmailEscapeURL(SettingsManager.Instance.settings.SupportEmail).Replace("%40", "@", StringComparison.Ordinal);
        WebPages.Open($"mailto:{address}?subject={EmailEscapeURL(subject)}&body={EmailEscapeURL(body)}");
    }

    public static string EmailEscapeURL(string url) => Uri.EscapeDataString(url);
}
