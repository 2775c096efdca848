namespace Orvane.Game.Engine.Core.Reserves;

public sealed partial class ClientReserveObjectsHandler
{
    public void RegisterClientReserveObjectDelegate(IClientReserveObjectDelegate? listener) => _handler = listener;
}
