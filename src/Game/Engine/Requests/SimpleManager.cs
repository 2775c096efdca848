using System.Collections;
using Orvane.Model.Shared.Payloads;

namespace Orvane.Game.Engine.Requests;

/// <summary>
/// The base of all managers: how they ask the game server and keep its tables. New requests are written with <see cref="Request"/>;
/// this is the road below it.
/// </summary>
public abstract partial class SimpleManager : Component
{
    private const int MaxJsonRetries = 3;

    /// <summary>Names of requests that are under way and of which there may be one at a time.</summary>
    private readonly HashSet<string> requestDictionary = [];

    private int serverRequestRetries, chinaServerRequestRetries;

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
    public IEnumerator ServerRequestRoutine(Dictionary<string, string>? postForm, string requestName, string url,
        Action<OvsWebRequest>? failAction, Action<OvsWebRequest>? requestAction = null, Action<HttpRequestMessage>? webAction = null,
        int retryLimit = 0, int timeout = 60, bool allowMultipleCalls = true, bool allowDebugLog = false, bool decompressData = false,
        bool useSSL = false, bool useFallback = false, bool useExactURL = false)
    {
        string address = useExactURL ? url : BaseAddress(useSSL, useFallback) + url;
        if (allowDebugLog || GameHooks.Current.User.UserType == UserType.Administrator)
            OvsDebug.LogWarning($"({requestName}) Url: {WithoutQuery(address)}");
        return Exchange(postForm, requestName, address, webAction, timeout, allowMultipleCalls, Answer);

        IEnumerator? Answer(WebExchange exchange)
        {
            OvsWebRequest result = new() { url = address, xmlText = exchange.Text, responseCode = exchange.Status };
            if (exchange.IsSuccess)
            {
                serverRequestRetries = 0;
                result.error = TakeUp(result, requestName, decompressData);
                requestAction?.Invoke(result);
                return null;
            }
            if (!exchange.HasReply && serverRequestRetries < retryLimit)
            {
                serverRequestRetries++;
                return ServerRequestRoutine(postForm, requestName, url, failAction, requestAction, webAction, retryLimit,
                    decompressData: decompressData, useSSL: useSSL, useFallback: true, useExactURL: useExactURL);
            }
            if (!exchange.HasReply) serverRequestRetries = 0;
            Fail(exchange, requestName, result, failAction);
            return null;
        }
    }

    /// <summary>The same for the services that answer in JSON; their address is always a whole one.</summary>
    public IEnumerator ServerRequestJsonRoutine(Dictionary<string, string>? postForm, string requestName, string url,
        Action<OvsWebRequest>? failAction, Action<OvsWebRequest>? requestAction = null, Action<HttpRequestMessage>? webAction = null,
        bool retryNetworkError = false, int timeout = 60, bool allowMultipleCalls = true)
    {
        return Exchange(postForm, requestName, url, webAction, timeout, allowMultipleCalls, Answer);

        IEnumerator? Answer(WebExchange exchange)
        {
            OvsWebRequest result = new() { url = url, xmlText = exchange.Text, responseCode = exchange.Status };
            if (exchange.IsSuccess)
            {
                chinaServerRequestRetries = 0;
                requestAction?.Invoke(result);
                return null;
            }
            if (!exchange.HasReply && retryNetworkError && chinaServerRequestRetries < MaxJsonRetries)
            {
                chinaServerRequestRetries++;
                return ServerRequestJsonRoutine(postForm, requestName, url, failAction, requestAction, webAction, true, timeout);
            }
            if (!exchange.HasReply) chinaServerRequestRetries = 0;
            Fail(exchange, requestName, result, failAction);
            return null;
        }
    }

    /// <summary>A form that begins with what the older services expect.</summary>
    public static Dictionary<string, string> NewPostForm() => new() { ["Content-Type"] = "text/xml; charset=utf-8" };

    /// <summary>Sends the message, waits, and hands over what came of it. The answer may be to try once more.</summary>
    private IEnumerator Exchange(Dictionary<string, string>? postForm, string requestName, string address, Action<HttpRequestMessage>? webAction,
        int timeout, bool allowMultipleCalls, Func<WebExchange, IEnumerator?> answer)
    {
        if (!allowMultipleCalls && !requestDictionary.Add(requestName))
        {
            OvsDebug.LogWarning($"A duplicate api call for {requestName} was detected and prevented.");
            yield break;
        }
        WebExchange? exchange = null;
        // Also when the routine is stopped: the busy sign would stay for good.
        try
        {
            exchange = new(Message(postForm, address, webAction), timeout);
            while (!exchange.IsOver()) yield return null;
            if (answer(exchange) is { } retry) yield return retry;
        }
        finally
        {
            exchange?.Dispose();
            requestDictionary.Remove(requestName);
        }
    }

    private static HttpRequestMessage Message(Dictionary<string, string>? postForm, string address, Action<HttpRequestMessage>? webAction)
    {
        HttpRequestMessage message = new()
        {
            // An address that is none fails like a server that isn't there.
            RequestUri = Uri.TryCreate(address, UriKind.Absolute, out Uri? uri) ? uri : null,
            Method = postForm == null ? HttpMethod.Get : HttpMethod.Post,
            Content = postForm == null ? null : new FormUrlEncodedContent(postForm),
        };
        webAction?.Invoke(message);
        return message;
    }

    private static string BaseAddress(bool useSSL, bool useFallback) => !useSSL ? Configuration.Instance.ServerUrl
        : useFallback ? Configuration.Instance.FallbackSSLServerURL : Configuration.Instance.SSLServerURL;

    /// <summary>Applies what the server attaches to any reply. What it objects to, or that the reply can't be read, comes back.</summary>
    private static string? TakeUp(OvsWebRequest reply, string requestName, bool isPacked)
    {
        try
        {
            if (isPacked) reply.xmlText = GZipHelper.DecompressToStringFromBase64String(reply.xmlText, out _);
            return GameHooks.Current.ReplyTakers().Scan(reply.xmlText)?.Message;
        }
        catch (Exception error)
        {
            GameRun.Current.Log.Error($"No error message returned by server for request {requestName}.");
            GameRun.Current.Log.Error(error);
            return "An error has occurred during XML parsing.".Translate();
        }
    }

    private static void Fail(WebExchange exchange, string requestName, OvsWebRequest result, Action<OvsWebRequest>? failAction)
    {
        result.error = (exchange.IsTimedOut ? "Connection has timed out." : exchange.HasReply ? "An error has occurred." : "Connection Failure.").Translate();
        GameRun.Current.Log.Warning($"({requestName}) {WithoutQuery(result.url)}: {(exchange.HasReply ? $"status {exchange.Status}" : exchange.Fault)}");
        failAction?.Invoke(result);
    }

    /// <summary>Queries hold tokens and passwords, which no log may.</summary>
    private static string WithoutQuery(string address) => address.Split('?')[0];
}
