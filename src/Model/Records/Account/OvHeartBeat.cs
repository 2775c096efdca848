namespace Orvane.Model.Records.Account;

public sealed class OvHeartBeat : OvObject
{
    [Wire] public string number { get; set; } = "";
    [Wire] public string success { get; set; } = "";

    /// <summary>The server's, since the game's own clock may be put right in between.</summary>
    [Wire] public DateTime time { get; set; }
}
