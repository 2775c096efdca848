using System.Runtime.CompilerServices;
using System.Xml;
using System.Xml.Linq;

namespace Orvane.Game.Net.Account;

public sealed partial class UserManager
{
    public OvUser ParseUser(string xml) => Read<OvUser>(xml);
    public List<OvUser> ParseUsers(string xml) => new Reply(xml).All<OvUser>();
    public void ParseUserLogin(string xml) => userLogin = Read<UserLogin>(xml);
    public OvUserRanking ParseUserRanking(string xml) => Read<OvUserRanking>(xml);
    public OvHeartBeat ParseHeartBeat(string xml) => Read<OvHeartBeat>(xml);
    public OvQuiz ParseQuiz(string xml) => Read<OvQuiz>(xml);
    public AuthorizationCodeResult ParseAuthorizationCodeResult(string xml) => Read<AuthorizationCodeResult>(xml);

    /// <summary>The last record of that element name in a text; null when there is none or the text is broken.</summary>
    public OvUser? ReadUser(string text, string name)
    {
        OvUser? found = null;
        try
        {
            new ReplyScanner().On(name, xml => found = ParseUser(xml)).Scan(text);
            return found;
        }
        catch (Exception error) when (error is XmlException or WireException)
        {
            Stage.Run.Log.Error(error);
            return null;
        }
    }

    /// <summary>The end action gets whether the game has to start anew.</summary>
    public void UserGooglePlayAuthorize(string authorizationCode, string googlePlayerId, Action<Outcome<bool>>? endAction) =>
        Link(Request.Post("/UserService/UserGooglePlayAuthorize").With("deviceKey", deviceKey).With("googlePlayerId", googlePlayerId)
            .With("authorizationCode", authorizationCode).Signed("clientDateTime accessToken key", knowsNewScheme: false), endAction);

    public void UserNowGGAuthorize(string token, Action<Outcome<bool>>? endAction) =>
        Link(Request.Post("/UserService/UserNowGGAuthorize").With("deviceKey", deviceKey).With("token", token).Authorized(), endAction);

    public void FacebookAuthorize(DateTime FacebookExpiry, string FacebookToken) =>
        Send(Request.Post("/UserService/UserFacebookAuthorize").With("facebookToken", FacebookToken).With("expires", FacebookExpiry)
            .With("deviceKey", deviceKey).Authorized().Secure());

    public void GameCenterAuthorize(string gameCenterId, string gameCenterName, Action<Outcome<bool>>? handler) =>
        Link(Request.Post("/UserService/UserGameCenterAuthorize").With("gameCenterId", gameCenterId).With("gameCenterName", gameCenterName)
            .With("deviceKey", deviceKey).Authorized().Secure(), handler);

    /// <summary>Lets the server send notices to this device.</summary>
    public void AuthorizeFirebaseToken(string firebaseToken) =>
        Send(Request.Post("/UserService/AuthorizeFirebaseToken").With("deviceKey", deviceKey)
            .With("firebaseToken", firebaseToken).Authorized().Secure());

    /// <summary>Binds an account elsewhere to the player's. Whoever had bound it before signs in as the player of that time.</summary>
    private void Link(Request request, Action<Outcome<bool>>? endAction, [CallerMemberName] string name = "") =>
        Send(request, endAction, reply =>
        {
            new ReplyScanner().On("AuthorizationCodeResult", xml =>
            {
                OvUser linked = ParseUser(new XElement(XElement.Parse(xml)) { Name = "User" }.ToString());
                if (linked.Id == 0) throw new WireException("The account that was linked has no id.");
                Replace(linked);
            }).Scan(reply.Text);
            return bool.TryParse(reply["RequireReload"], out bool reloads) && reloads;
        }, name);

    /// <summary>Takes a newer record of the player. The clock and the fleet stay as they were.</summary>
    internal void Replace(OvUser newer)
    {
        newer.serverTimeDiff = user.serverTimeDiff;
        newer.Alliance ??= user.Alliance;
        user = newer;
    }

    private static T Read<T>(string xml) where T : OvObject, new() =>
        OvObject.Deserialize<T>(xml) ?? throw new WireException($"{typeof(T).Name}: the text is empty.");
}
