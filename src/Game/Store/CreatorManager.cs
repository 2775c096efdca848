using System.Collections;
using Orvane.Game.Net.Account;

namespace Orvane.Game.Store;

/// <summary>Asks the program of those who make something for the game whether a code is one of theirs.</summary>
public sealed class CreatorManager : SingletonManager<CreatorManager>
{
    private const int Seconds = 20;

    private static Deployment Deployment => Configuration.Deployment;

    protected override string ServiceName => nameof(UserManager);

    /// <summary>Calls back with false when there is no such creator, and when no answer comes.</summary>
    public void GetCreatorByCreatorCode(string creatorCode, Action<bool> endAction)
    {
        // Dots alone would lead up the program's folders.
        if (string.IsNullOrWhiteSpace(creatorCode) || creatorCode is "." or ".." || Deployment.CreatorProgram.Length == 0) endAction(false);
        else StartRoutine(GetMemberByCodeOrUuid(creatorCode, endAction));
    }

    public void SetCreatorCode(string code, Action<Outcome>? endAction) =>
        Send(Request.Post("/UserService/SetCreatorCode").With("creatorCode", code).Authorized(), endAction ?? AlertController.ShowFailure);

    private static IEnumerator GetMemberByCodeOrUuid(string code, Action<bool> endAction)
    {
        HttpRequestMessage message = new(HttpMethod.Get, $"{Deployment.CreatorProgram}/v1/manage/members/{Uri.EscapeDataString(code)}");
        message.Headers.Add("accept", "application/json");
        message.Headers.Add("x-shared-secret", Deployment.CreatorProgramKey);
        using WebExchange exchange = new(message, Seconds);
        yield return Wait.Until(exchange.IsOver);
        bool isKnown = exchange.IsSuccess && exchange.Text.Length > 0 && OvJsonObject.Create<NexusMemberResponse>(exchange.Text) != null;
        if (!isKnown) OvsDebug.Log($"The creator program knows no such code. ({exchange.Status})");
        endAction(isKnown);
    }

    /// <summary>All that counts is that there is one.</summary>
    private sealed class NexusMemberResponse : OvJsonObject;
}
