using Orvane.Game.Regional.Channel.Ciphers;

namespace Orvane.Game.Tests.Regional.Channel.Ciphers;

public sealed class UrlEncodeClassTests
{
    [Fact]
    public void What_has_a_meaning_in_an_address_is_written_as_its_number()
    {
        Assert.Equal("a!(b)*-._+%2B%26%C3%A9", UrlEncodeClass.UrlEncode("a!(b)*-._ +&é"));
        byte[] plain = "ab"u8.ToArray();
        Assert.Same(plain, UrlEncodeClass.UrlEncode(plain, 0, 2, alwaysCreateNewReturnValue: false));
        Assert.NotSame(plain, UrlEncodeClass.UrlEncode(plain, 0, 2, alwaysCreateNewReturnValue: true));
    }
}
