using System.Collections;
using System.Text.Json;
using System.Xml;

namespace Orvane.Game.Engine.Requests;

/// <summary>
/// The base of all managers: how they ask the game server and keep its tables. New requests are written with <see cref="Request"/>;
/// this is the road below it.
/// </summary>
public abstract partial class SimpleManager : Component
{
    /// <summary>Names of requests that are under way and of which there may be one at a time.</summary>
    private readonly HashSet<string> requestDictionary = [];

    /// <summary>Makes room for a manager of the same kind that knows nothing yet.</summary>
    public abstract void Retire();

    /// <summary>Starts the steps of a request. The fail action runs when they cannot even start.</summary>
    public Routine? StartRoutine(IEnumerator routine, Action? failAction = null)
    {
        try
        {
            if (Object.IsShown) return Run(routine);
            throw new InvalidOperationException($"{GetType().Name} is gone and sends no requests any more.");
        }
        catch (Exception error)
        {
            Stage.Run.Log.Error(error);
            failAction?.Invoke();
            return null;
        }
    }

    /// <summary>
    /// One request to the game server, for <see cref="StartRoutine"/>: a form is posted, none is a GET. Exactly one of the
    /// actions hears of the outcome; a reply in which the server refuses is still a reply. The web action may change the
    /// message before it leaves. Of requests that don't allow multiple calls, only one of a name runs at a time.
    /// </summary>
    /// <param name="retryLimit">So many times more when there is no connection.</param>
    /// <param name="asked">What is asked in the player's name, see <see cref="Errand"/>.</param>
    public IEnumerator ServerRequestRoutine(Dictionary<string, string>? postForm, string requestName, string url,
        Action<OvsWebRequest>? failAction, Action<OvsWebRequest>? requestAction = null, Action<HttpRequestMessage>? webAction = null,
        int retryLimit = 0, int timeout = 60, bool allowMultipleCalls = true, bool decompressData = false,
        bool useSSL = false, bool useExactURL = false, Request? asked = null)
    {
        Configuration servers = Configuration.Instance;
        string server = useExactURL ? "" : useSSL ? servers.SSLServerURL : servers.ServerUrl;
        string fallback = useSSL && !useExactURL ? servers.FallbackSSLServerURL : server;
        if (GameHooks.Current.User.UserType == UserType.Administrator)
            OvsDebug.LogWarning($"({requestName}) Url: {WithoutQuery(server + url)}");
        return Exchange(postForm, requestName, server + url, fallback + url, webAction, retryLimit, timeout,
            allowMultipleCalls, asked, failAction, requestAction, reply =>
            {
                // Tables come packed, and nothing is attached to them.
                reply.isPacked = decompressData && !reply.xmlText.StartsWith('<');
                return reply.isPacked || TakeUp(reply, requestName);
            });
    }

    /// <summary>Sends to the services that answer in JSON; their address is always a whole one.</summary>
    public IEnumerator ServerRequestJsonRoutine(Dictionary<string, string>? postForm, string requestName, string url,
        Action<OvsWebRequest>? failAction, Action<OvsWebRequest>? requestAction = null, Action<HttpRequestMessage>? webAction = null,
        int retryLimit = 0, int timeout = 60, bool allowMultipleCalls = true, Request? asked = null) =>
        Exchange(postForm, requestName, url, url, webAction, retryLimit, timeout, allowMultipleCalls, asked, failAction,
            requestAction, reply => TakeUp(reply, requestName, isJson: true));

    /// <summary>Sends the message, waits, and hands over what came of it. Further tries go to the other address.</summary>
    private IEnumerator Exchange(Dictionary<string, string>? postForm, string requestName, string address, string otherAddress,
        Action<HttpRequestMessage>? webAction, int retryLimit, int timeout, bool allowMultipleCalls, Request? asked,
        Action<OvsWebRequest>? failAction, Action<OvsWebRequest>? requestAction, Func<OvsWebRequest, bool> takeUp)
    {
        if (!allowMultipleCalls && !requestDictionary.Add(requestName))
        {
            OvsDebug.LogWarning($"A duplicate api call for {requestName} was detected and prevented.");
            yield break;
        }
        Announce(address, postForm);
        HttpRequestMessage message = Message(postForm, address, webAction);
        // Some plain reads change what they are about.
        using Errand? errand = asked != null ? new(asked, isPost: message.Method == HttpMethod.Post || asked.Thing != null) : null;
        try
        {
            while (true)
            {
                while (errand is { MayGo: false }) yield return null;
                errand?.Sign(message);
                OvsWebRequest result;
                // It ends with the routine: the busy sign would stay for good.
                using (WebExchange exchange = new(message, timeout))
                {
                    yield return Wait.Until(exchange.IsOver);
                    result = new() { url = address, xmlText = exchange.Text, responseCode = exchange.Status };
                    if (exchange.IsSuccess && takeUp(result))
                    {
                        errand?.End();
                        requestAction?.Invoke(result);
                        yield break;
                    }
                    if (!exchange.IsSuccess) Note(exchange, requestName, result);
                    if (errand?.IsGivenUp ?? (exchange.HasReply || retryLimit-- <= 0))
                    {
                        failAction?.Invoke(result);
                        yield break;
                    }
                }
                if (errand != null) yield return errand.Doubt();
                address = otherAddress;
                message = Message(postForm, address, webAction);
            }
        }
        finally
        {
            if (!allowMultipleCalls) requestDictionary.Remove(requestName);
        }
    }

    /// <summary>Only what is asked in the player's name needs a right.</summary>
    private static void Announce(string address, Dictionary<string, string>? postForm)
    {
        Configuration servers = Configuration.Instance;
        if (!address.Contains("accessToken=", StringComparison.Ordinal) && postForm?.ContainsKey("accessToken") != true) return;
        foreach (string server in new[] { servers.ServerUrl, servers.SSLServerURL }.Distinct())
            if (address.StartsWith(server, StringComparison.Ordinal))
                GameHooks.Current.RequestLeaves(WithoutQuery(address)[server.Length..]);
    }

    private static HttpRequestMessage Message(Dictionary<string, string>? postForm, string address, Action<HttpRequestMessage>? webAction)
    {
        HttpRequestMessage message = new()
        {
            // A malformed address fails like a server that isn't there.
            RequestUri = Uri.TryCreate(address, UriKind.Absolute, out Uri? uri) ? uri : null,
            Method = postForm == null ? HttpMethod.Get : HttpMethod.Post,
            Content = postForm == null ? null : new FormUrlEncodedContent(postForm),
        };
        // Whoever hasn't signed in yet reads refusals, too.
        message.Headers.TryAddWithoutValidation("Accept-Language", LocalizationManager.Instance.CurrentServerLanguage);
        webAction?.Invoke(message);
        return message;
    }

    /// <summary>
    /// Applies what the server attaches to any reply, and notes what it objects to. False for what is no reply at all: half of one, or
    /// the page on which a network wants its guests to sign in.
    /// </summary>
    private static bool TakeUp(OvsWebRequest reply, string requestName, bool isJson = false)
    {
        try
        {
            reply.xmlText = reply.Reply.TellOfChanges();
            // Some of the services that answer in JSON refuse in XML.
            if (!isJson || reply.xmlText.StartsWith('<')) reply.error = reply.Reply.Refusal?.Message;
        }
        catch (Exception fault) when (fault is XmlException or JsonException)
        {
            GameRun.Current.Log.Warning($"({requestName}) {WithoutQuery(reply.url)}: {Unreadable} {fault.Message}");
            reply.error = "An error has occurred during XML parsing.".Translate();
            return false;
        }
        catch (Exception fault)
        {
            // What is attached is damaged, not what was asked for.
            GameRun.Current.Log.Error(fault);
        }
        return true;
    }

    private static void Note(WebExchange exchange, string requestName, OvsWebRequest result)
    {
        result.error = (exchange.IsTimedOut ? "Connection has timed out." : exchange.HasReply ? "An error has occurred."
            : "Connection Failure.").Translate();
        GameRun.Current.Log.Warning($"({requestName}) {WithoutQuery(result.url)}: "
            + $"{(exchange.HasReply ? $"status {exchange.Status}" : exchange.Fault)}");
    }

    /// <summary>Queries hold tokens and passwords, which no log may.</summary>
    private static string WithoutQuery(string address) => address.Split('?')[0];
}
