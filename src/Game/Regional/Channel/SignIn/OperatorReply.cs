using System.Text.Json;
using System.Text.Json.Nodes;

namespace Orvane.Game.Regional.Channel.SignIn;

/// <summary>What one of the operator's services says. One that says nothing that can be read has refused.</summary>
internal readonly record struct OperatorReply(int Code, string Msg, string Token)
{
    /// <summary>Signed in, but the player still has to say who they are.</summary>
    private const int Unnamed = 2;

    /// <summary>There is no password yet.</summary>
    private const int Passwordless = -9;

    private const int Yes = 1;

    public bool IsYes => Code == Yes;
    public bool SignsIn => IsYes && Token.Length > 0;
    public bool WantsName => Code == Unnamed;
    public bool WantsPassword => Code == Passwordless;

    /// <summary>Where no reply came, its text is why.</summary>
    public static OperatorReply Read(Outcome<string> ended) => ended.Succeeded ? Read(ended.Value) : new(0, ended.Message, "");

    private static OperatorReply Read(string text)
    {
        JsonObject? reply = null;
        try
        {
            reply = JsonNode.Parse(text) as JsonObject;
        }
        catch (JsonException)
        {
            // No is the answer then.
        }
        return new(int.TryParse($"{reply?[nameof(Code)]}", out int code) ? code : 0,
            reply?[nameof(Msg)]?.ToString() ?? "An error has occurred. Please try again.".Translate(), $"{reply?["token"]}");
    }
}
