using System.Net;

namespace Orvane.Game.Engine.Requests;

/// <summary>
/// One message to a server and the reply to it. The work is done beside
/// the game, whose routine asks now and then whether it is over.
/// </summary>
internal sealed class WebExchange : IDisposable
{
    /// <summary>Marks a message that nobody waits for: the busy sign stays away.</summary>
    public static readonly HttpRequestOptionsKey<bool> IsReport = new(nameof(IsReport));

    /// <summary>All games of a process share its connections, but no cookies.</summary>
    private static readonly HttpClient web = new(new SocketsHttpHandler { UseCookies = false, Proxy = NearProxy.Instance })
        { Timeout = Timeout.InfiniteTimeSpan };

    private readonly CancellationTokenSource giveUp = new();
    private readonly TimeProvider clock = GameRun.Current.Time;
    private readonly TimeSpan longest;
    private readonly Task<(HttpStatusCode Status, string Text)> work;
    private readonly IDisposable entry;
    private readonly long begin;
    private bool isShown;

    public WebExchange(HttpRequestMessage message, int seconds)
    {
        longest = TimeSpan.FromSeconds(seconds);
        begin = clock.GetTimestamp();
        work = Task.Run(() => Send(message, giveUp.Token));
        entry = GameRun.Current.UnderWay.Add(work);
        isShown = !message.Options.TryGetValue(IsReport, out _);
        if (isShown) AlertController.ShowServerLoadIcon();
    }

    /// <summary>Nobody waits for the reply any more, though it may still come.</summary>
    public bool IsTimedOut { get; private set; }

    public bool HasReply => !IsTimedOut && work.IsCompletedSuccessfully;
    public bool IsSuccess => HasReply && (int)work.Result.Status is >= 200 and < 300;
    public string Text => HasReply ? work.Result.Text : "";

    /// <summary>0 when no reply came.</summary>
    public int Status => HasReply ? (int)work.Result.Status : 0;

    /// <summary>What kept the message from its way, for the log.</summary>
    public string Fault => work.Exception?.GetBaseException().Message ?? "";

    /// <summary>True when it was answered, failed, or ran out of time.</summary>
    public bool IsOver()
    {
        bool isDone = work.IsCompleted;
        if (!isDone && clock.GetElapsedTime(begin) <= longest) return false;
        IsTimedOut = !isDone;
        HideSign();
        return true;
    }

    public void Dispose()
    {
        HideSign();
        giveUp.Cancel();
        entry.Dispose();
    }

    private void HideSign()
    {
        if (isShown) AlertController.HideServerLoadIcon();
        isShown = false;
    }

    /// <summary>The message itself, for what works beside the game anyway.</summary>
    public static async Task<(HttpStatusCode Status, string Text)> Send(HttpRequestMessage message, CancellationToken giveUp)
    {
        using HttpRequestMessage sent = message;
        using HttpResponseMessage reply = await web.SendAsync(sent, giveUp).ConfigureAwait(false);
        return (reply.StatusCode, await reply.Content.ReadAsStringAsync(giveUp).ConfigureAwait(false));
    }
}
