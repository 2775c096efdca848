/*
 * Signs the player in and deals with a refusal. DownloadUser calls SignIn, which asks the channel
 * first where there is one and otherwise uses the device's key. A refusal is thrown as a DeadEnd
 * whose action is Refuse, and Refuse picks a dialog by error code. Only after success are the
 * user's rights, the regional services and the maintenance check dealt with, as they all need
 * My.User.
 */
using Orvane.Game.Net.Account;
using Orvane.Game.Regional.Channel.Messages;
using Orvane.Game.Regional.League;
using Orvane.Game.Settings.Account;

namespace Orvane.Game.Startup;

/// <summary>Who plays.</summary>
public sealed partial class DownloadSceneController
{
    private async Task DownloadUser()
    {
        Run(SharedManager.Instance.FadePanelRoutine(loadingBar, 1, animTime / 2, zeroAlpha: true));
        Outcome ended = await SignIn();
        // Cleared before the outcome is looked at, so it doesn't outlast a refused sign-in either.
        UserManager.leagueLogin = false;
        if (ended.Error is { } refusal)
        {
            GameHooks.Current.ReportStep(BuriedPointEnum.GSLoginFailed);
            // The token is emptied on a refusal and saved only at the very end, so one that was
            // refused, or met a closed server, isn't saved here.
            if (Edition.Current.HasChannel) Channel.SetToken("");
            throw new DeadEnd($"User download failed: {refusal.Message}", () => Refuse(refusal));
        }
        FormerGame.EndOtherSession();
        OvUser user = My.User;
        GameHooks.Current.ReportStep(BuriedPointEnum.GSLoginSucceeded);
        OvsDebug.AdminMode = user.IsAdmin;
        GreetRegion();
        // The second look at maintenance. It stops players whom DownloadSettings let through for
        // the sake of admins, and those for whom maintenance began in between.
        if (!Configuration.Instance.IsBattleVerificationUser && IsClosed && !user.IsAdmin) throw Maintenance();
        if (Settings.IsFlagEnabled(SettingFlags.CheckAge) && user.IsUnderAge)
            AlertController.ShowAlert("Placeholder Underage Warning", "This is a placeholder underage warning message");
        if (Edition.Current.HasChannel) Channel.SaveToken(Channel.GetToken());
    }

    /// <summary>Where a channel signs players in, it is asked first. All others sign in with the device's key.</summary>
    private async Task<Outcome> SignIn()
    {
        if (Edition.Current.HasChannel)
        {
            // Login tells by its return value whether the channel signs in at all, and by its
            // callback how that went. The variable is set inside the lambda and read after the
            // await.
            bool signsIn = true;
            (bool succeeded, string? message) = await Hear<(bool, string?)>(heard =>
            {
                signsIn = Channel.Login((succeeded, message) => heard((succeeded, message)));
                // No callback is expected when Login returns false, so the wait is ended by hand;
                // without this it could hang. The default value is never looked at, as signsIn is
                // false and the device's key is used.
                if (!signsIn) heard(default);
            });
            if (signsIn)
            {
                // A failed channel sign-in stops the start and doesn't fall back to the device's
                // key.
                if (!succeeded) throw new DeadEnd($"User download failed: {message}", () => Stop("Oops", message ?? ""));
                GameHooks.Current.ReportStep(BuriedPointEnum.SDKLoginSucceeded);
                return await Hear<Outcome>(UserManager.Instance.DownloadPlatformUserLogin);
            }
        }
        // Signing in without it would begin a new captain for good.
        await Fetch(UserManager.Instance.FindFormerKey);
        return await Hear<Outcome>(UserManager.Instance.DownloadUserLogin);
    }

    /// <summary>Shows what belongs to the regional edition. The start doesn't wait for it.</summary>
    private void GreetRegion()
    {
        // What is announced is heard at the starbase, too.
        if (Edition.Current.HasEvents && !ChinaWebSocketManager.Instance.IsInitialized()) ChinaWebSocketManager.Instance.Connect();
        // Players without a career skip both requests below, but the socket above is connected for
        // them too.
        if (!My.Place.Standing.HasCareer) return;
        if (Edition.Current.HasEvents) ChinaLeagueManager.Instance.RequestChinaLeagueInfo(
            ChinaLeagueDataType.RequestChinaLeagueLoginGetChallengePoint, static _ => { }, "0", isautoClose: true);
        UserManager.Instance.RequestLoginCheck(null);
    }

    /// <summary>
    /// Runs as the action of the DeadEnd thrown in DownloadUser. Codes without a case of their own
    /// leave the starbase first and are then told as a general failure.
    /// </summary>
    private void Refuse(OvServerMessage refusal)
    {
        string message = refusal.Message;
        switch (refusal.ErrorCode)
        {
            // For this code the message is used as the email address that the password panel opens
            // with, not as a text to show.
            case ErrorCode.AuthenticationJWTFailed: HandleJWTAuth(message); break;
            case ErrorCode.TimeLimitReached: ShowTimeLimitReachedDialog(message); break;
            case ErrorCode.UserAccountBanned: ShowBanMessage(); break;
            case ErrorCode.TooManyAccounts: Stop("Oops", message, deletesData: false); break;
            default:
                UserManager.LeaveStarbase();
                Failure(refusal).Tell();
                break;
        }
    }

    /// <summary>The player has to type their password once more; the panel leads on.</summary>
    private static void HandleJWTAuth(string email) => JWTLoginMenuPanel.Open(email);

    /// <summary>
    /// The server's own message isn't shown here. Closing the alert starts the scene over, so a
    /// lifted ban takes effect without a restart.
    /// </summary>
    private void ShowBanMessage() => AlertController.ShowAlert(new("Account Banned".Translate(),
        "Your account has been banned. Please contact support via {0} if you believe to be in error.".Translate(Settings.SupportEmail),
        OkString: "Retry".Translate().ToUpperInvariant(), CloseAction: () => ReloadScene(false)));

    /// <summary>
    /// Retrying and cancelling both reload at once, while switching accounts reloads only when the
    /// login panel calls back. That second button is offered only if the user has an email.
    /// </summary>
    private void ShowTimeLimitReachedDialog(string message)
    {
        AlertOptionButton retry = new("Retry".Translate(), () => ReloadScene(true));
        AlertOptionButton other = new("Switch Account".Translate(), () => AlertController.ShowLoginPanel(() => ReloadScene(true)));
        AlertController.ShowOptionPanel("Oops".Translate(), message,
            string.IsNullOrWhiteSpace(My.User.Email) ? [retry] : [retry, other],
            cancelAction: () => ReloadScene(true), showCancelButton: false);
    }
}
