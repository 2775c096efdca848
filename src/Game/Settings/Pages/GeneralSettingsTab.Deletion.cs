using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.Channel.SignIn;
using Orvane.Game.Regional.Channel.Switches;
using Orvane.Game.Settings.Account;

namespace Orvane.Game.Settings.Pages;

/// <summary>The end of an account, once the player has confirmed it.</summary>
public sealed partial class GeneralSettingsTab
{
    private const int ChannelWithDeletion = 24;

    private static string DeletionTitle => "Account Deletion".Translate();

    public void DeleteAccount()
    {
        SoundManager.Click();
        Users.DeleteAccount(AlertController.WaitForAnswer<string>(static asked =>
        {
            if (!asked.Succeeded) TellFailure(asked.Message);
            else if (string.IsNullOrWhiteSpace(My.User.Email))
                AlertController.ShowOptionPanel(DeletionTitle,
                    "Please enter the following confirmation code to delete your account:".Translate(),
                    static text => Users.ConfirmAccountDeletionCode(text, DeleteAccountCodeVerified), "Yes".Translate(),
                    "No".Translate(), "", asked.Value, loses: true);
            else
                AlertController.ShowDeleteAccountCodeVerificationPanel("Account Deletion Requested".Translate(),
                    "Please check your e-mail to confirm the request to delete your account.".Translate(),
                    "Resend".Translate(), AskAgain);
        }));
    }

    /// <summary>Deletes the account in the regional edition's way.</summary>
    public void DeleteUserAccount()
    {
        SoundManager.Click();
        AlertController.ShowOptionPanel(DeletionTitle, "确认要注销该账号信息吗".Translate(),
            static () => Users.DeleteChinaAccount(AlertController.WaitForAnswer<string>(ChinaAccountDeleteResult)), loses: true);
    }

    /// <summary>Each edition has its own way.</summary>
    private void AskToDelete()
    {
        if (Edition.Current.HasChannel) DeleteUserAccount();
        else DeleteAccount();
    }

    private void BeginRegional()
    {
        bool mayDelete = ActivityConfigManager.Instance.GetConfigData()?.announcementInfo?.bDelUser == 1
            && (BaseChannelSDK.Instance.GetChannelID() == ChannelWithDeletion
                || BaseChannelSDK.Instance.GetPlatformType() == PlatformType.ChinaGame_iOS);
        if (Object.Find("DeleteAccountContainer") is { } deletion) deletion.Active = mayDelete;
        if (Object.Find("EnhancedSecurityContainer") is { } security) security.Active = false;
        SceneObject[] parts = [serverChangeContainer, forceQuizContainer, showBankOffersContainer, adsToggleContainer];
        foreach (SceneObject part in parts) part.Active = false;
    }

    private static void AskAgain() => Users.DeleteAccount(static asked =>
    {
        if (!asked.Succeeded) TellFailure(asked.Message);
    });

    private static void DeleteAccountCodeVerified(Outcome ended)
    {
        if (!ended.Succeeded) TellFailure(ended.Message);
        else AlertController.TellOfDeletion();
    }

    private static void ChinaAccountDeleteResult(Outcome<string> ended)
    {
        OperatorReply reply = OperatorReply.Read(ended);
        if (reply.IsYes) AlertController.TellOfDeletion(static () => BaseChannelSDK.Instance.Logout());
        else TellFailure(reply.Msg);
    }

    private static void TellFailure(string message) => AlertController.ShowError(message);
}
