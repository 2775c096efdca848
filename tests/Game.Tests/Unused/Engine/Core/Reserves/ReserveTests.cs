using Orvane.Game.Engine.Core.Reserves;

namespace Orvane.Game.Tests.Engine.Core.Reserves;

public sealed class ReserveTests
{
    [Fact]
    public void What_is_promised_is_counted_until_it_is_released()
    {
        ClientReserveObjectsHandler handler = new();
        Stock gas = new("gas");
        Stock crate = new("crate") { HasExisted = false };
        handler.ReserveOutgoingObjectValue(gas, "buy", 30, ClientReserveObjects.ReleaseMode.None, replaceIfExists: false);
        handler.ReserveIncomingObjectValue(gas, "sell", 10, ClientReserveObjects.ReleaseMode.None, replaceIfExists: false);
        Assert.Equal(-20, handler.GetReservedObjectValue(gas));
        handler.ReserveOutgoingObjectValue(gas, "buy", 5, ClientReserveObjects.ReleaseMode.None, replaceIfExists: true);
        Assert.Equal(5, handler.GetReservedObjectValue(gas));
        handler.ReleaseClientReserveObject("buy");
        Assert.Equal((10, 4), (handler.GetReservedObjectValue(gas), gas.Updates));
        for (int i = 0; i < 2; i++)
            handler.ReserveIncomingObjectValue(crate, "find", 1, ClientReserveObjects.ReleaseMode.None, replaceIfExists: true);
        Assert.Equal(2, handler.GetReservedObjectValue(crate));
    }

    private sealed class Stock(string id) : IReserveObject
    {
        public string ObjectId => id;
        public bool HasExisted { get; init; } = true;
        public int Updates { get; private set; }
        public void OnReserveObjectUpdate() => Updates++;
    }
}
