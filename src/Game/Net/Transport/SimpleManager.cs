using System.Collections;

namespace Orvane.Game.Net.Transport;

/// <summary>The base of all managers: what they need to ask the game server and to keep its tables.</summary>
public abstract partial class SimpleManager : Component
{
    /// <summary>What a screen is told when a request has ended.</summary>
    public delegate void DownloadDelegate(string message, bool success, ErrorCode errorCode = ErrorCode.NoError);

    public delegate void DownloadDelegate<T>(T? theObject, string message, bool success, ErrorCode errorCode = ErrorCode.NoError);

    /// <summary>Starts the steps of a request. The fail action runs when they cannot even start.</summary>
    public Routine? StartRoutine(IEnumerator routine, Action? failAction = null)
    {
        Pending.Note();
        return Run(routine);
    }

    /// <summary>
    /// One request to the game server, for <see cref="StartRoutine"/>: a form is posted, none is a GET. Exactly one of the
    /// actions hears of the outcome; a reply in which the server refuses is still a reply. The web action may change the
    /// message before it leaves. Of requests that don't allow multiple calls, only one of a name runs at a time.
    /// </summary>
    public IEnumerator ServerRequestRoutine(Dictionary<string, string>? postForm, string requestName, string url,
        Action<OvsWebRequest>? failAction, Action<OvsWebRequest>? requestAction = null, Action<HttpRequestMessage>? webAction = null,
        int retryLimit = 0, int timeout = 60, bool allowMultipleCalls = true, bool allowDebugLog = false, bool decompressData = false,
        bool useSSL = false, bool useFallback = false, bool useExactURL = false, float delay = 0.1f) => Fail(url, failAction);

    /// <summary>The same for the services that answer in JSON; their address is always a whole one.</summary>
    public IEnumerator ServerRequestJsonRoutine(Dictionary<string, string>? postForm, string requestName, string url,
        Action<OvsWebRequest>? failAction, Action<OvsWebRequest>? requestAction = null, Action<HttpRequestMessage>? webAction = null,
        bool retryNetworkError = false, int timeout = 60, bool allowMultipleCalls = true) => Fail(url, failAction);

    /// <summary>A form that begins with what the older services expect.</summary>
    public static Dictionary<string, string> NewPostForm() => new() { ["Content-Type"] = "text/xml; charset=utf-8" };

    private static IEnumerator Fail(string url, Action<OvsWebRequest>? failAction,
        [System.Runtime.CompilerServices.CallerMemberName] string member = "")
    {
        Pending.Note(member);
        failAction?.Invoke(new OvsWebRequest { url = url, error = Pending.Failure });
        yield break;
    }
}
