using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Rules.Requests;
using Player = Orvane.Headless.Player;

namespace Orvane.ServerTests.Regional.Channel;

/// <summary>A phone number leads its owner to their account, and nobody else.</summary>
public sealed class OperatorTests : IDisposable
{
    private const string Phone = "13700137000", WrongCode = "This code is wrong or too old.",
        MustWait = "Too many wrong tries. Please wait a little.";

    private static readonly OperatorWords words = new();

    private readonly RestartingServer server = new(isRegional: true);
    private readonly Player player;

    public OperatorTests() => player = Player.New(server);

    public void Dispose() => server.Dispose();

    /// <summary>A phone without an account has nothing to lose, and its code only so many tries.</summary>
    [Theory]
    [InlineData(true, 1, MustWait, "")]
    [InlineData(true, 5, MustWait, "")]
    [InlineData(false, 1, WrongCode, WrongCode)]
    public void After_five_wrong_codes_the_right_one_has_to_wait_and_stays_good(bool hasAccount, int codes, string atOnce, string later)
    {
        if (hasAccount) Change(static (account, _) => account.IsNamed = true);
        string right = "";
        for (int guess = 0; guess < 5; guess++)
        {
            if (guess < codes) right = SendCode();
            // One that isn't whole doesn't count yet.
            foreach (string last in new[] { "", right[^1] == '0' ? "1" : "0" }) Assert.Equal(WrongCode, SignIn(right[..^1] + last));
        }
        Assert.Equal(atOnce, SignIn(right));
        player.Clock.Move(TimeSpan.FromSeconds(30));
        Assert.Equal(later, SignIn(right));
    }

    [Fact]
    public void A_phones_password_counts_in_the_games_of_all_stores()
    {
        const string Typed = "12345678";
        string digest = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(Typed)));
        Change(static (account, _) => account.IsNamed = true);
        foreach (string first in new[] { Typed, digest })
        {
            Assert.Equal("", Ask("/sdk/login/forgetPassword.php", words.NewPassword, ("code", SendCode()), ("password", first)));
            Assert.Equal(("", ""), (SignInByPassword(Typed), SignInByPassword(digest)));
        }
        // Older ones were stored as they were typed.
        Change(static (account, rounds) => (account.Salt, account.Hash) = PasswordLock.Digest(Typed, rounds));
        Assert.Equal(("", "Name or password is wrong. Please try again."), (SignInByPassword(Typed), SignInByPassword("12345679")));
    }

    /// <summary>The store knows its players by a secret, which neither a phone number nor a name is.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nobody_gets_into_the_account_of_a_phone_or_a_name_by_the_store(bool hasPhone)
    {
        Change((account, rounds) =>
        {
            account.IsNamed = true;
            account.HasPhone = hasPhone;
            if (!hasPhone) (account.Salt, account.Hash) = PasswordLock.Digest("12345678", rounds);
        });
        Assert.Equal("The store knows nobody of that name.",
            Ask($"/sdk/login/login4TapTap.php?openId={Phone}", words.SignInByStore, ("username", "")));
    }

    /// <summary>Until then everybody gets its codes.</summary>
    [Theory]
    [InlineData("stranger", "This number has no password yet. Please set one.")]
    [InlineData("owner", "")]
    public void What_a_stranger_has_of_a_phone_opens_nothing_after_its_owners_first_visit(string device, string byPassword)
    {
        Change(static (account, _) => account.IsNamed = true);
        Assert.Equal("",
            Ask($"/sdk/login/forgetPassword.php?di={device}", words.NewPassword, ("code", SendCode()), ("password", "12345678")));
        string code = SendCode();
        Change(static (account, _) => account.TokenId = World.IdOf("token"));
        Board("token", device: "owner");
        Assert.Equal((byPassword, WrongCode), (SignInByPassword("12345678"), SignIn(code)));
    }

    [Fact]
    public void Whoever_has_no_code_on_their_own_device_is_told_where_it_is_and_it_is_good_all_the_same()
    {
        Change(static (account, _) => (account.IsNamed, account.TokenId) = (true, World.IdOf("token")));
        Board("token", device: "owner");
        Assert.Equal("", Ask("/sdk/sms/getCode2.php?di=owner", words.Code));
        Assert.StartsWith("Your code is on its way to the device you last played on.", Ask("/sdk/sms/getCode2.php?di=other", words.Code));
        Assert.Equal("", SignIn(Regex.Match(TestServer.MailTo(Phone), "[0-9]{5}").Value));
    }

    private void Change(Action<ChannelAccount, int> change) => server.Running.Do(world =>
    {
        ChannelAccount account = ChannelAccount.Of(world, Phone) ?? new() { ChannelAccountId = World.IdOf(Phone), HasPhone = true };
        change(account, world.Options.PasswordRounds);
        return world.Save(account);
    }).Wait();

    private void Board(string token, string device) => server.Running.Do(world =>
    {
        ChannelAccount.Board(world, new() { DeviceKey = device, PlatformToken = token });
        return true;
    }).Wait();

    private string SendCode()
    {
        Assert.Equal("", Ask("/sdk/sms/getCode2.php", words.Code));
        return Regex.Match(TestServer.MailTo(Phone), "[0-9]{5}").Value;
    }

    private string SignIn(string code) => Ask("/sdk/login/login4SMS2.php", words.SignInByCode, ("code", code));

    private string SignInByPassword(string password) =>
        Ask("/sdk/login/login4Password.php", words.SignInByPassword, ("password", password));

    /// <summary>Why the operator says no; empty when it doesn't.</summary>
    private string Ask(string path, string word, params (string Name, string Value)[] values)
    {
        string sign = Checksums.Md5Sum(word + Phone + string.Concat(values.Select(static value => value.Value)));
        using FormUrlEncodedContent form = new(values.Append(("phone", Phone)).Append(("time", "")).Append(("sign", sign))
            .ToDictionary(static value => value.Item1, static value => value.Item2));
        JsonElement reply = JsonDocument.Parse(player.Read(path, form)).RootElement;
        return reply.GetProperty("Code").GetInt32() == OperatorCodes.Yes ? "" : reply.GetProperty("Msg").GetString()!;
    }
}
