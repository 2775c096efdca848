using System.Runtime.CompilerServices;

namespace Orvane.Game.Engine.Requests;

/// <summary>
/// The short way of a <see cref="Request"/>. It goes by the name of the method that sends it; another one may stand with its service,
/// "RewardManager:BuyReward".
/// </summary>
public abstract partial class SimpleManager
{
    /// <summary>Whose requests they are, in the log and in what a player reads of one without an answer.</summary>
    protected virtual string ServiceName => GetType().Name;

    /// <summary>Sends a request that is answered with yes or no.</summary>
    protected Routine? Send(Request request, Action<Outcome>? done = null, Action<Reply>? apply = null,
        [CallerMemberName] string name = "") =>
        Send<Reply>(request, ended => done?.Invoke(ended), reply =>
        {
            apply?.Invoke(reply);
            return reply;
        }, name);

    /// <summary>Sends a request that brings something.</summary>
    protected Routine? Send<T>(Request request, Action<Outcome<T>>? done, Func<Reply, T?> read,
        [CallerMemberName] string name = "") where T : notnull
    {
        string requestName = name.Contains(':') ? name : $"{ServiceName}:{name}";
        if (request.Thing != null) Errand.Begin(request.Thing);
        return StartRoutine(request.IsJson
            ? ServerRequestJsonRoutine(request.Form(), requestName,
                Configuration.Instance.ServerUrl + request.Address, Fail, Read, request.Fill,
                timeout: request.Seconds, allowMultipleCalls: !request.IsSingle, asked: request.IsErrand ? request : null)
            : ServerRequestRoutine(request.Form(), requestName, request.Address, Fail, Read, request.Fill,
                timeout: request.Seconds, allowMultipleCalls: !request.IsSingle, useSSL: request.IsSecure,
                asked: request.IsErrand ? request : null));

        // Whoever asks for help can say which request it was.
        void Fail(OvsWebRequest failed) => done?.Invoke(new OvServerMessage(
            $"({requestName}) {(request.TellsStatus ? $"({failed.responseCode}) " : "")}{failed.error}"));

        void Read(OvsWebRequest answered)
        {
            Reply reply = answered.Reply;
            T? value = default;
            OvServerMessage? error;
            try
            {
                // Some of the services that answer in JSON refuse in XML.
                error = request.IsJson && !reply.Text.StartsWith('<') ? null : reply.Refusal;
                value = read(reply);
                if (value is null) error ??= Misread("What was asked for isn't in it.");
            }
            catch (Exception fault)
            {
                error = Misread($"{fault}");
            }
            if (error is { ErrorCode: ErrorCode.CriticalError }) GameHooks.Current.SessionMayBeOver();
            GameHooks.Current.TakeUpChanges(request);
            done?.Invoke(new(value, error));
        }

        OvServerMessage Misread(string why)
        {
            GameRun.Current.Log.Error($"({requestName}) {Unreadable} {why}");
            return new(request.ParseFault.Translate());
        }
    }

    /// <summary>
    /// Ends a request whose result the player sees already: shows the error, and then begins anew with what the server knows.
    /// </summary>
    public static void ReloadAfter(Outcome outcome)
    {
        if (outcome.Error is { } error) AlertController.ShowError(error.Message, static () => GameHooks.Current.StartAfresh());
    }
}
