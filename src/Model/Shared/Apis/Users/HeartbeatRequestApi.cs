using Orvane.Model.Shared.Json;

namespace Orvane.Model.Shared.Apis.Users;

/// <summary>Tells the server every now and then that the player is still there.</summary>
public sealed class HeartbeatRequestApi : UserRequestApi
{
    /// <summary>This device's clock as "2021-05-06T07:08:09".</summary>
    public string ClientDateTime { get; set; } = "";

    public string Checksum { get; set; } = "";
    public PingPongInfo? PingPongInfo { get; set; }
}

public sealed class PingPongInfo : Jsonable
{
    public int Number { get; set; }
}
