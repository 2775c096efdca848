using Orvane.Game.Settings.Account;

namespace Orvane.Game.Tests.Settings.Account;

public sealed class TestEmailTests
{
    [Theory]
    [InlineData("una@meridian.example", true)]
    [InlineData(".@", true)]
    [InlineData("una@meridian", false)]
    [InlineData("meridian.example", false)]
    [InlineData(null, false)]
    public void An_address_has_an_at_sign_and_a_dot(string? text, bool isRight) => Assert.Equal(isRight, TestEmail.IsEmail(text));

    [Theory]
    [InlineData("13800138000", true)]
    [InlineData("12800138000", false)]
    [InlineData("1380013800", false)]
    [InlineData("+8613800138000", false)]
    [InlineData("", false)]
    public void A_phone_number_has_eleven_digits(string text, bool isRight) => Assert.Equal(isRight, TestEmail.IsPhoneNumber(text));

    [Theory]
    [InlineData("12345678901234567x", true)]
    [InlineData("12345678901234567", false)]
    [InlineData("1234567890123456789", false)]
    [InlineData("1234A678901234567X", false)]
    [InlineData(null, false)]
    public void An_identity_card_has_seventeen_digits_and_a_check(string? text, bool isRight) =>
        Assert.Equal(isRight, TestEmail.IsIdCardNumber(text));
}
