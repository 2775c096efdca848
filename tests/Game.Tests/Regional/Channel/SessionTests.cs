using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.Channel.Payments;

namespace Orvane.Game.Tests.Regional.Channel;

public sealed class SessionTests
{
    [Fact]
    public void What_signs_the_player_in_is_kept_enciphered_and_can_be_forgotten()
    {
        Bench game = Player.AtHome().Play();
        game.Do(() =>
        {
            BaseChannelSDK channel = BaseChannelSDK.Instance;
            Prefs keys = game.Stage.Platform.Keys;
            channel.SaveToken("open sesame");
            channel.SavePhoneNumber("13800138000");
            Assert.Equal(("open sesame", "13800138000"), (channel.LoadToken(), channel.LoadPhoneNumber()));
            Assert.DoesNotContain("sesame", keys.GetText("MvToken"));
            keys.Set("MvPhoneNumber", "13800138000");
            Assert.Equal("", channel.LoadPhoneNumber());
            channel.ClearCache();
            Assert.Equal((false, false, ""), (keys.Has("MvToken"), keys.Has("MvPhoneNumber"), channel.LoadToken()));
        });
    }

    [Theory]
    [InlineData("QQ", ExternalAccountType.QQ)]
    [InlineData("1", ExternalAccountType.QQ)]
    [InlineData("7", ExternalAccountType.Normal)]
    [InlineData(null, ExternalAccountType.Normal)]
    public void The_payment_channel_tells_its_kind_by_name_or_number(string? told, ExternalAccountType type) =>
        Assert.Equal(type, new SDKLogin(told == null ? new Dictionary<string, string>() : new() { ["loginMethod"] = told }).accountType);
}
