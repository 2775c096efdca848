using System.Security.Cryptography;
using System.Text;
using Orvane.LocalServer;

namespace Orvane.ServerTests.Net.Account;

public sealed class PasswordLockTests
{
    /// <summary>A password that is pasted often brings one along.</summary>
    [Fact]
    public void Blanks_around_a_password_do_not_count_when_it_is_set_or_typed()
    {
        Credential made = Credential.Make("", "red kettle ", 1);
        Assert.All(["red kettle", " red kettle  "], typed => Assert.True(made.Accepts(typed, 1)));
        Assert.All(["redkettle", "red", ""], typed => Assert.False(made.Accepts(typed, 1)));
    }

    /// <summary>It was kept as it came.</summary>
    [Theory]
    [InlineData("kettle ", "kettle")]
    [InlineData("kettle ", "kettle ")]
    [InlineData("  kettle  ", "  kettle  ")]
    [InlineData("kettle", "kettle ")]
    public void An_older_password_opens_as_before(string kept, string typed)
    {
        byte[] salt = [1], hash = Rfc2898DeriveBytes.Pbkdf2(Encoding.UTF8.GetBytes(kept), salt, 1, HashAlgorithmName.SHA512, 32);
        Credential old = new() { Salt = Convert.ToBase64String(salt), Hash = Convert.ToBase64String(hash) };
        Assert.True(old.Accepts(typed, 1));
    }
}
