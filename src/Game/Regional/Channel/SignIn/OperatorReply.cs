using System.Text.Json;
using System.Text.Json.Nodes;
using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Regional.Channel.SignIn;

/// <summary>What one of the operator's services says. One that says nothing that can be read has refused.</summary>
internal sealed class OperatorReply
{
    private readonly JsonObject? content;
    private readonly int code;

    private OperatorReply(JsonObject? content, string? failure)
    {
        this.content = content;
        code = this["Code"].ToNumber();
        Msg = failure ?? (this[nameof(Msg)] is { Length: > 0 } reason ? reason : "An error has occurred. Please try again.".Translate());
    }

    public string Msg { get; }
    public string Token => this["token"];
    public bool IsYes => code == OperatorCodes.Yes;
    public bool SignsIn => IsYes && Token.Length > 0;
    public bool WantsName => code == OperatorCodes.Unnamed;
    public bool WantsNewSignIn => code == OperatorCodes.SignedOut;
    public bool WantsPassword => code == OperatorCodes.Passwordless;

    /// <summary>A value of the reply; empty when it doesn't have it.</summary>
    public string this[string name] => $"{content?[name]}";

    /// <summary>A value within one of the reply's parts.</summary>
    public string In(string part, string name) => $"{(content?[part] as JsonObject)?[name]}";

    /// <summary>Where no reply came, its text is why.</summary>
    public static OperatorReply Read(Outcome<string> ended) => ended.Succeeded ? new(Parse(ended.Value), null) : new(null, ended.Message);

    private static JsonObject? Parse(string text)
    {
        try
        {
            return JsonNode.Parse(text) as JsonObject;
        }
        catch (JsonException)
        {
            // No is the answer then.
            return null;
        }
    }
}
