namespace Orvane.Game.Engine.Core.Reserves;

/// <summary>Amounts that are released together.</summary>
public sealed class ClientReserveObjects(string key, ClientReserveObjects.ReleaseMode mode, List<ClientReserveObjectElement> elements)
{
    /// <summary>When a request should release them: as it leaves, when it went well, or in any case.</summary>
    public enum ReleaseMode { None = 0, OnAPIRequest = 1, OnAPISuccess = 2, OnAnyAPIState = 3 }

    public string Key => key;
    public ReleaseMode CurrentReleaseMode { get; set; } = mode;
    public List<ClientReserveObjectElement> ClientReserveObjectElements => elements;
}
