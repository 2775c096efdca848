using Orvane.Game.Net.Transport;

namespace Orvane.Game.Tests.Net.Transport;

public sealed class DeviceKeyTests
{
    [Theory]
    [InlineData("", false)]
    [InlineData("000000000000000", false)]
    [InlineData("0000000000000000", true)]
    [InlineData("a1", true)]
    public void An_installation_makes_its_own_key_and_keeps_it(string stored, bool isUsable) => Benches.Shipped().Game.Do(() =>
    {
        DeviceKeyHelper.SetDeviceKey(stored);
        string key = DeviceKeyHelper.GetDeviceKey();
        Assert.Equal(isUsable, key == stored);
        Assert.Equal(isUsable, !Guid.TryParse(key, out _));
        Assert.Equal(key, DeviceKeyHelper.GetDeviceKey());
    });
}
