using System.Text.RegularExpressions;
using System.Xml.Linq;
using Orvane.Game.Battle.Service;
using Orvane.Game.Galaxy;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Home.Scene;
using Orvane.Game.Net.Account;
using Orvane.Game.Settings.Account;
using Orvane.Game.Social;
using Orvane.Model.Records.Account;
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
                HeartbeatManager.Instance.StopHeartbeatCheck();
                AlertController.ShowDisconnectPanel("Disconnected", psMessage.MessageString, "Reload");
                break;
            case ActivityType.ModelUpdate when psMessage is { MessageType: MessageType.System, ActivityArgument.Length: > 0 }:
                ParseMessageXML(Unescape(psMessage.ActivityArgument));
                break;
            case ActivityType.ReloadUserData:
                UserManager.Instance.GetCurrentUser(null);
                break;
            case ActivityType.UpdateSyncData when GameController.CurrentScene == GameSceneName.MainScene:
                AlertController.ShowError(psMessage.MessageString, static () => GameHooks.Current.StartAfresh());
                break;
            case ActivityType.UpdateSyncData:
                MainSceneController.pendingServerMessage = psMessage;
                break;
        }
    }

    /// <summary>Takes over what has changed, in its order. A fault ends it there.</summary>
    public static void ParseMessageXML(string xml)
    {
        try
        {
            new ReplyScanner().On<OvMainRoom>(Update).On<OvUser>(Update).On<OvMainShip>(Update).On<OvMainItem>(Update)
                .On<Letter>(Letters.Deliver)
                .On("UpdateBattleStarlog", UpdateStarlog)
                .On("StarSystemMarkers", GalaxyManager.Instance.ParseSystemMarkers)
                .On("UserMarkers", GalaxyManager.Instance.ParseUserMarkers).Scan(xml);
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

    private static void Update(OvMainRoom changed)
    {
        if (My.ShipIfAny?.Rooms.FirstOrDefault(room => room.RoomId == changed.RoomId) is { } room)
            room.ConstructionStartDate = changed.ConstructionStartDate;
    }

    internal static void Update(OvUser changed)
    {
        if (changed.UserType == UserType.UserTypeDisabled)
        {
            // There is no session any more that could be refused.
            HeartbeatManager.Instance.Rest();
            AlertController.ShowAlert("Account Deletion".Translate(), "Your account has been successfully deleted!".Translate(),
                closeAction: static () => GameController.ReloadGame(true));
            return;
        }
        My.User.MapAllDataFromUser(changed);
    }

    private static void Update(OvMainShip changed) => My.ShipIfAny?.MapUpdateDateFrom(changed);

    /// <summary>Takes up an item that somebody has sent, or that comes back from the market.</summary>
    internal static void Update(OvMainItem changed)
    {
        if (My.ShipIfAny is { } ship && (ship.ShipId == changed.ShipId || !My.Place.TakesDeliveries && ShipManager.IsHere(changed)))
            ship.AddItemToShip(changed);
    }

    /// <summary>A battle in which the player was attacked has ended; with it may come what that did to them.</summary>
    private static void UpdateStarlog(string xml)
    {
        XElement log = XElement.Parse(xml);
        int id = SafeParse.IntParse((string?)log.Attribute("BattleId") ?? "");
        OutcomeType outcome = Enum.Parse<OutcomeType>((string?)log.Attribute("OutcomeType") ?? "");
        foreach (OvBattle battle in BattleManager.Instance.GetPvPBattleList().Where(battle => battle.BattleId == id))
            battle.OutcomeType = outcome;
        if (log.Elements().FirstOrDefault() is not { } element || OvObject.Deserialize<OvUser>(element.ToString()) is not { } changed)
            return;
        OvUser user = My.User;
        user.Trophy = changed.Trophy;
        user.AllianceScore = changed.AllianceScore;
        user.TakeUpdateDate(changed);
    }
}
