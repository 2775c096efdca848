namespace Orvane.Game.Net.Transport;

/// <summary>What a JSON service answered: an error, or the text of its reply.</summary>
public sealed class WebServerResponse
{
    public OvServerMessage? error;
    public string message = "";
}
