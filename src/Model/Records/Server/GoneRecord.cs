namespace Orvane.Model.Records.Server;

/// <summary>A record that the player had, or could see, is no longer there.</summary>
[Wire("Gone")]
public sealed class GoneRecord : OvObject
{
    /// <summary>The name of the element in which it traveled.</summary>
    [Wire] public string Kind { get; set; } = "";

    [Wire] public int Id { get; set; }
}
