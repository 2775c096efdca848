using System.Text.RegularExpressions;
using Orvane.Game.Home.Scene;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport.Changes;
using Orvane.Game.Social;
using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Net.Transport;

/// <summary>What happened on the server behind the game's back.</summary>
public sealed partial class SettingsManager
{
    /// <summary>Acts on pushed messages that concern more than the chat: a login elsewhere, a new rank, changed records.</summary>
    public static void ServerMessageReceived(OvMessage psMessage, bool isPusher)
    {
        if (!isPusher) return;
        switch (psMessage.ActivityType)
        {
            case ActivityType.MembershipChanged:
                OvUser user = My.User;
                AllianceMembership rank = AllianceManager.MembershipStringToEnum(psMessage.ActivityArgument);
                if (psMessage.ToUserId == user.Id) user.AllianceMembership = rank;
                // At the helm the player acts as themselves, by a rank that may change meanwhile.
                if (UserManager.OriginalOvUser is { } helmsman && psMessage.ToUserId == helmsman.Id) helmsman.AllianceMembership = rank;
                if (user.AllianceMembership == AllianceMembership.None) AllianceManager.Instance.ResetCurrentAlliance();
                break;
            case ActivityType.DeviceLogin when psMessage.ActivityArgument != Checksums.Md5Sum(UserManager.Instance.deviceKey)
                || psMessage.Argument.Length > 0 && psMessage.Argument != Checksums.Md5Sum(UserManager.Instance.userLogin.accessToken):
                HeartbeatManager.Instance.Rest();
                AlertController.ShowDisconnectPanel("Disconnected", psMessage.MessageString, "Reload");
                break;
            // Nobody changes records by a line in a chat.
            case ActivityType.ModelUpdate
                when psMessage is { MessageType: MessageType.System or MessageType.Task, ActivityArgument.Length: > 0 }:
                Take(Unescape(psMessage.ActivityArgument));
                break;
            case ActivityType.ReloadUserData:
                ChangeManager.Instance.Doubt();
                break;
            case ActivityType.UpdateSyncData when GameController.CurrentScene == GameSceneName.MainScene:
                AlertController.ShowError(psMessage.MessageString, static () => GameHooks.Current.StartAfresh());
                break;
            case ActivityType.UpdateSyncData:
                MainSceneController.pendingServerMessage = psMessage;
                break;
        }
    }

    /// <summary>What the game can't ask for. A fault ends it there.</summary>
    private static void Take(string records)
    {
        try
        {
            GameHooks.Current.Apply(records, isAtRest: true);
        }
        catch (Exception error)
        {
            GameRun.Current.Log.Error(error);
        }
    }

    protected override void Awake()
    {
        base.Awake();
        MessageManager.Instance.SafeRegisterNewMessageDelegate(ServerMessageReceived);
    }

    protected override void onDestroySingleton() => MessageManager.newMessageDelegate -= ServerMessageReceived;

    /// <summary>Quotes and line breaks come with a backslash; a text that isn't written so is taken as it is.</summary>
    private static string Unescape(string text)
    {
        try
        {
            return Regex.Unescape(text);
        }
        catch (ArgumentException)
        {
            return text;
        }
    }
}
