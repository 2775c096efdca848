/*
 * Listens for server messages while the component is enabled. A pushed system message about this
 * player has its argument scanned for a User element, which goes to Read; if the mail is verified
 * there, the panel on the same object is completed.
 */
using System.Text.RegularExpressions;
using Orvane.Game.Net.Account;
using Orvane.Game.Social;

namespace Orvane.Game.Settings.Account;

/// <summary>
/// Beside a panel that waits for the code from the mail: ends it when the server says that the address was confirmed elsewhere.
/// </summary>
public sealed class VerifyEmailMessageReceivedHelper : Component
{
    protected override void OnEnable() => MessageManager.Instance.SafeRegisterNewMessageDelegate(NewMessageReceived);
    /// <summary>
    /// Must mirror OnEnable, or the static delegate would go on calling a disabled component.
    /// </summary>
    protected override void OnDisable() => MessageManager.newMessageDelegate -= NewMessageReceived;

    private void NewMessageReceived(OvMessage message, bool isPusher)
    {
        if (!isPusher || message is not { MessageType: MessageType.System, ActivityType: ActivityType.ModelUpdate }
            || message.UserId != My.User.Id) return;
        try
        {
            new ReplyScanner().On("User", Read).Scan(Regex.Unescape(message.ActivityArgument));
        }
        catch (Exception error) when (error is WireException or ArgumentException or System.Xml.XmlException)
        {
            GameRun.Current.Log.Error(error);
        }
    }

    private void Read(string xml)
    {
        if (UserManager.Instance.ParseUser(xml).EmailStatus == EmailVerificationStatus.IsEmailVerified
            && Object.Get<FeatureLockedPanel>() is { IsCodeVerification: true } panel)
            panel.VerificationCompleted(new Outcome());
    }
}
