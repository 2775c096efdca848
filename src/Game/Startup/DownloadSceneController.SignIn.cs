using Orvane.Game.Net.Account;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.Channel.Messages;
using Orvane.Game.Regional.League;
using Orvane.Game.Settings.Account;

namespace Orvane.Game.Startup;

/// <summary>Who plays.</summary>
public sealed partial class DownloadSceneController
{
    private void DownloadUser()
    {
        Run(SharedManager.Instance.FadePanelRoutine(loadingBar, 1, animTime / 2, zeroAlpha: true));
        if (Configuration.isChinaBuild && Channel.Login((success, message) => Try(() => StartLoginUser(success, message)))) return;
        ShowStep("User");
        UserManager.Instance.FindFormerKey(Then(ended =>
        {
            // Signing in without it would begin a new captain for good.
            if (ended.Succeeded) UserManager.Instance.DownloadUserLogin(Then(CompleteUserDownload));
            else Stop("Oops", ended.Message);
        }));
    }

    /// <summary>The channel has signed the player in, or not.</summary>
    private void StartLoginUser(bool success, string? message)
    {
        if (!success)
        {
            Stop("Oops", message ?? "");
            return;
        }
        Channel.ReportPlatformUserLoginInfo(BuriedPointEnum.SDKLoginSucceeded);
        ShowStep("User");
        UserManager.Instance.DownloadPlatformUserLogin(Then(CompleteUserDownload));
    }

    private void CompleteUserDownload(Outcome ended)
    {
        UserManager.leagueLogin = false;
        if (ended.Error is { } refusal)
        {
            Refuse(refusal);
            return;
        }
        FormerGame.EndOtherSession();
        OvUser user = My.User;
        Channel.ReportPlatformUserLoginInfo(BuriedPointEnum.GSLoginSucceeded);
        OvsDebug.AdminMode = user.IsAdmin;
        GreetRegion();
        if (!Configuration.Instance.IsBattleVerificationUser && IsClosed && !user.IsAdmin)
        {
            ShowMaintenanceMessage();
            return;
        }
        if (Settings.IsFlagEnabled(SettingFlags.CheckAge) && user.IsUnderAge)
            AlertController.ShowAlert("Placeholder Underage Warning", "This is a placeholder underage warning message");
        if (Configuration.isChinaBuild) Channel.SaveToken(Channel.GetToken());
        if (FeatureManager.enableTranslationTable) DownloadTranslations();
        else CompleteTranslationsDownload(areNew: false);
    }

    /// <summary>Shows what belongs to the regional edition. The start doesn't wait for it.</summary>
    private void GreetRegion()
    {
        // All of it is for the player, not for the fleet's starbase.
        if (UserManager.stationLogin) return;
        // Other editions have no league, and no notices of an operator.
        if (Configuration.isChinaBuild)
        {
            if (!ChinaWebSocketManager.Instance.IsInitialized()) ChinaWebSocketManager.Instance.Connect();
            ChinaLeagueManager.Instance.RequestChinaLeagueInfo(ChinaLeagueDataType.RequestChinaLeagueLoginGetChallengePoint,
                static _ => { }, "0", isautoClose: true);
        }
        UserManager.Instance.RequestLoginCheck(null);
    }

    private void Refuse(OvServerMessage refusal)
    {
        string message = refusal.Message;
        Channel.ReportPlatformUserLoginInfo(BuriedPointEnum.GSLoginFailed);
        if (Configuration.isChinaBuild) Channel.SetToken("");
        switch (refusal.ErrorCode)
        {
            case ErrorCode.AuthenticationJWTFailed: HandleJWTAuth(message); break;
            case ErrorCode.TimeLimitReached: ShowTimeLimitReachedDialog(message); break;
            case ErrorCode.UserAccountBanned:
                AlertController.ShowAlert(new("Account Banned".Translate(),
                    "Your account has been banned. Please contact support via {0} if you believe to be in error.".Translate(Settings.SupportEmail),
                    OkString: "Retry".Translate().ToUpperInvariant(), CloseAction: () => ReloadScene(false)));
                break;
            case ErrorCode.TooManyAccounts: Stop("Oops", message, deletesData: false); break;
            default:
                UserManager.stationLogin = false;
                UserManager.OriginalOvUser = null;
                Stop("Oops", message);
                break;
        }
    }

    /// <summary>The player has to type their password once more; the panel leads on.</summary>
    private static void HandleJWTAuth(string email) => JWTLoginMenuPanel.Open(email);

    private void ShowTimeLimitReachedDialog(string message)
    {
        AlertOptionButton retry = new("Retry".Translate(), () => ReloadScene(true));
        AlertOptionButton other = new("Switch Account".Translate(), () => AlertController.ShowLoginPanel(() => ReloadScene(true)));
        AlertController.ShowOptionPanel("Oops".Translate(), message,
            string.IsNullOrWhiteSpace(My.User.Email) ? [retry] : [retry, other],
            cancelAction: () => ReloadScene(true), showCancelButton: false);
    }
}
