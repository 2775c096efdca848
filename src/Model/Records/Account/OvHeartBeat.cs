namespace Orvane.Model.Records.Account;

public sealed class OvHeartBeat : OvObject
{
    [Wire] public string number { get; set; } = "";
    [Wire] public string success { get; set; } = "";
}
