namespace Orvane.Game.Tests.Engine.Core.Web;

public sealed class NearProxyTests
{
    /// <summary>Otherwise a player behind a proxy could not play at all.</summary>
    [Theory]
    [InlineData("http://127.0.0.1:4711/realtime")]
    [InlineData("http://localhost/")]
    [InlineData("http://[::1]/")]
    public void The_game_reaches_its_own_server_past_any_proxy(string address) => Assert.True(NearProxy.Instance.IsBypassed(new(address)));
}
