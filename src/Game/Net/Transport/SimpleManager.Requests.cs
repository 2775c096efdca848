using System.Runtime.CompilerServices;

namespace Orvane.Game.Net.Transport;

/// <summary>The short way of a <see cref="Request"/>, one for each kind of handler. The request goes by the name of the method that sends it.</summary>
public abstract partial class SimpleManager
{
    protected Routine? Send(Request request, Action<Reply>? apply = null, [CallerMemberName] string name = "") =>
        Ask(request, apply, static (_, _) => { }, name);

    protected Routine? Send(Request request, Action<Reply>? apply, Action<OvServerMessage?>? done, [CallerMemberName] string name = "") =>
        Ask(request, apply, (_, error) => done?.Invoke(error), name);

    /// <summary>A refusal that no one else hears of is shown, and then the game starts anew.</summary>
    protected Routine? Send(Request request, Action<Reply>? apply, Action<OvServerMessage?, ErrorCode>? done, [CallerMemberName] string name = "") =>
        Ask(request, apply, (reply, error) =>
        {
            if (done != null) done(error, error?.ErrorCode ?? ErrorCode.NoError);
            else if (reply != null) ReloadAfter(error);
        }, name);

    protected Routine? Send(Request request, Action<Reply>? apply, OvsTypedActionCompletionHandler<OvServerMessage>? done,
        [CallerMemberName] string name = "") => Ask(request, apply, (_, error) => done?.Invoke(error), name);

    protected Routine? Send(Request request, Action<Reply>? apply, OvsTypedActionCompletionHandler<ServerPurchase>? done,
        [CallerMemberName] string name = "") =>
        Ask(request, apply, (reply, error) => done?.Invoke(new() { error = error, message = reply?.Text ?? "" }), name);

    protected Routine? Send(Request request, Action<Reply>? apply, DownloadDelegate? done, [CallerMemberName] string name = "") =>
        Ask(request, apply, (_, error) => done?.Invoke(error?.Message ?? $"{name} Success", error == null, error?.ErrorCode ?? ErrorCode.NoError), name);

    protected Routine? Send(Request request, Action<Reply>? apply, OvsDownloadCompletionHandler? done, [CallerMemberName] string name = "") =>
        Ask(request, apply, (_, error) => done?.Invoke(error?.Message ?? $"{name} Success", error == null, error?.ErrorCode ?? ErrorCode.NoError), name);

    /// <summary>For requests that the game can't go on without: shows the error, and then the game starts anew.</summary>
    public static void ReloadAfter(OvServerMessage? error)
    {
        if (error != null) AlertController.ShowAlert("Oops".Translate(), error.Message, true, static () => AlertController.ForceDisconnect());
    }

    /// <summary>For those who must know more of the end than the error: without a reply, none came.</summary>
    protected Routine? Ask(Request request, Action<Reply>? apply, Action<Reply?, OvServerMessage?> done, [CallerMemberName] string name = "")
    {
        string requestName = $"{GetType().Name}:{name}";
        return StartRoutine(request.IsJson
            ? ServerRequestJsonRoutine(request.Form(), requestName, Configuration.Instance.ServerUrl + request.Address, Fail, Read, request.Fill,
                timeout: request.Seconds, allowMultipleCalls: !request.IsSingle)
            : ServerRequestRoutine(request.Form(), requestName, request.Address, Fail, Read, request.Fill,
                request.Retries, request.Seconds, !request.IsSingle, useSSL: request.IsSecure));

        void Fail(OvsWebRequest failed) =>
            done(null, new($"({requestName}) {(request.TellsStatus ? $"({failed.responseCode}) " : "")}{failed.error}"));

        void Read(OvsWebRequest answered)
        {
            Reply reply = new(answered.xmlText);
            OvServerMessage? error;
            try
            {
                error = request.IsJson ? null : new ReplyScanner().Scan(reply.Text);
                apply?.Invoke(reply);
            }
            catch (Exception fault)
            {
                SharedManager.Instance.LogException(reply.Text, fault);
                error = new(ParseFault.Translate());
            }
            done(reply, error);
        }
    }
}
