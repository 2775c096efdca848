namespace Orvane.Model.Shared.Payloads;

/// <summary>What payloads are enciphered with. Game and server must be started with the same; each is a setting of the environment.</summary>
internal static class PayloadKeys
{
    public static readonly string SharedSecret = Setting("ORVANE_PAYLOAD_SECRET", "The;Lanterns.Of,Ashfall?Burn!Until;The,Last.Convoy!Docks?");

    /// <summary>For payloads that only look real.</summary>
    public static readonly string Decoy = Setting("ORVANE_PAYLOAD_DECOY", "Driftis");

    /// <summary>13 bytes as hexadecimal digits.</summary>
    public static readonly byte[] Salt = Convert.FromHexString(Setting("ORVANE_PAYLOAD_SALT", "4F1D9A3C7720E6B85D0B64C2A9"));

    private static string Setting(string name, string usual) => Environment.GetEnvironmentVariable(name) is { Length: > 0 } value ? value : usual;
}
