using System.Text.RegularExpressions;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport;
using Orvane.Game.Net.Transport.Realtime;
using Orvane.Game.Settings.Account;
using Orvane.Game.Social;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Net.Account;

[TakesLong]
public sealed class AccountTests
{
    private const string Password = "correct horse";

    private readonly string email = $"{Guid.NewGuid():N}@doorstep.example";
    private readonly Player player = Player.AtHome();
    private readonly Bench game;
    private readonly List<string> heard = [];

    public AccountTests()
    {
        game = player.Play();
        Do(user => user.RegisterAccount(email, Password, emailNotificationEnabled: true, Hear));
        Assert.Equal([""], heard);
        heard.Clear();
    }

    [Fact]
    public void With_address_and_password_a_player_comes_back_on_another_device()
    {
        Player guest = Player.New();
        Bench other = guest.Play();
        Do(other, user => user.LoginExistingAccount(email.ToUpperInvariant(), Password, Hear));
        Assert.Equal([""], heard);
        guest.Play();
        Assert.Equal(player.Id, guest.Id);
    }

    [Fact]
    public void On_a_new_computer_nobody_has_to_take_a_second_ship_first()
    {
        Bench other = Player.New().Start();
        other.Run(16);
        other.Click("loginButton");
        other.Run(1);
        other.Named("emailField").Get<TextField>()!.Value = email;
        other.Named("passwordField").Get<TextField>()!.Value = Password;
        other.Click("loginConfirmButton");
        other.Run(20);
        Assert.Equal("MainScene", other.Stage.Scenes.Active.Name);
        other.Do(() => Assert.Equal(player.Id, My.User.Id));
    }

    /// <summary>Also while the clock ran ahead, and is put right.</summary>
    [Theory]
    [InlineData(30)]
    [InlineData(-3600)]
    public void Wrong_passwords_lead_nowhere_and_soon_have_to_wait(int seconds)
    {
        for (int i = 0; i < 6; i++) Do(user => user.LoginExistingAccount(email, "guess", Hear));
        Do(user => user.LoginExistingAccount(email, Password, Hear));
        Assert.Equal([.. Enumerable.Repeat("Address or password is wrong. Please try again.", 5),
            .. Enumerable.Repeat("Too many wrong tries. Please wait a little.", 2)], heard);
        game.Skip(TimeSpan.FromSeconds(seconds));
        Do(user => user.LoginExistingAccount(email, Password, Hear));
        Assert.Equal("", heard[^1]);
    }

    [Fact]
    public void Only_whoever_has_to_wait_for_their_next_try_reads_that_below_the_password()
    {
        Bench home = player.PlayAboard();
        home.ShowPanel("JWTLoginMenuPanel");
        Assert.Equal([.. Enumerable.Repeat("Login Failed. Please try again.", 5), "Login Failed. Too many wrong tries. Please wait a little."],
            Enumerable.Range(0, 6).Select(tries =>
            {
                home.Named("passwordField").Get<TextField>()!.Value = tries < 5 ? "guess" : Password;
                home.Click("loginButton");
                home.Settle();
                return home.TextOf("loginPasswordErrorText");
            }));
    }

    [Fact]
    public void A_careful_player_is_asked_for_the_password_where_the_refresh_token_is_missing()
    {
        Do(user => user.SetAuthenticationTypeOnServer(AuthenticationType.JWT, Hear));
        Do(user => user.DownloadUserLogin(Hear));
        Do(user => user.refreshToken = "stolen");
        Do(user => user.DownloadUserLogin(ended => heard.Add($"{ended.Message} {ended.Error?.ErrorCode}")));
        Do(user => user.UserKeyPasswordAuthorize(user.deviceKey, Password, Hear));
        Do(user => user.DownloadUserLogin(Hear));
        Assert.Equal(["", "", $"{email} AuthenticationJWTFailed", "", ""], heard);

        // The same after a long time away.
        game.Skip(TimeSpan.FromDays(40));
        Do(user => user.DownloadUserLogin(ended => heard.Add($"{ended.Error?.ErrorCode}")));
        Do(user => user.UserKeyPasswordAuthorize(user.deviceKey, Password, Hear));
        Do(user => user.DownloadUserLogin(Hear));
        Assert.Equal(["AuthenticationJWTFailed", "", ""], heard[5..]);
    }

    /// <summary>After a month the game asks for the password. Whoever doesn't know it any more still gets back to their ship.</summary>
    [Fact]
    public void A_forgotten_password_is_replaced_by_a_mailed_code()
    {
        const string Next = "battery staple";
        Bench home = player.PlayAboard();
        home.Show("MainScene");
        home.Do(() =>
        {
            _ = OvsInputManager.Instance;
            JWTLoginMenuPanel.Open(email);
        });
        home.Run(1);
        // Leaving the ship takes a second thought.
        home.Press(Key.Escape);
        home.Run(1);
        home.Click("OptionPanel(Clone)/noButton");
        home.Run(1);

        home.Named("passwordField").Get<TextField>()!.Value = "guess";
        home.Click("forgotPasswordButton");
        home.Settle(1);
        string code = Regex.Match(TestServer.MailTo(email), "[0-9]{5}").Value;
        // Whoever mistypes the code, or chooses too short a password, is asked again and needs no other letter.
        TypeCode(code[1..] + (code[0] == '0' ? '1' : '0'));
        Choose(Next);
        home.Press(Key.Escape);
        home.Settle(1);
        TypeCode(code);
        Choose("abc");
        Choose(Next);
        Assert.Equal("", home.Named("passwordField").Get<TextField>()!.Value);
        void TypeCode(string digits)
        {
            foreach (char digit in digits) home.Press(Key.Digit0 + (digit - '0'));
            home.Press(Key.Enter);
            home.Settle(1);
        }
        void Choose(string password)
        {
            home.Named("OptionPanel(Clone)/inputField").Get<TextField>()!.Value = password;
            home.Click("OptionPanel(Clone)/okButton");
            home.Settle(1);
        }
        Do(user => user.UserKeyPasswordAuthorize(user.deviceKey, Password, Hear));
        Do(user => user.UserKeyPasswordAuthorize(user.deviceKey, Next, Hear));
        Assert.Equal(["Address or password is wrong. Please try again.", ""], heard);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_came_in_with_the_last_password_has_to_know_the_new_one(bool isCarefulBefore)
    {
        if (isCarefulBefore) BeCareful();
        Do(user => user.SendPasswordCode(email, Hear));
        Do(user => user.SetPassword(email, Regex.Match(TestServer.MailTo(email), "[0-9]{5}").Value, "battery staple", Hear));
        if (!isCarefulBefore) BeCareful();
        Do(user => user.DownloadUserLogin(ended => heard.Add($"{ended.Error?.ErrorCode}")));
        Assert.Equal(["", "", "", "AuthenticationJWTFailed"], heard);

        void BeCareful() => Do(user => user.SetAuthenticationTypeOnServer(AuthenticationType.JWT, Hear));
    }

    [Fact]
    public void Whoever_has_a_new_password_and_wants_to_be_less_careful_starts_the_game_anew()
    {
        const string Next = "battery staple";
        Do(user => user.SetAuthenticationTypeOnServer(AuthenticationType.JWT, Hear));
        Do(user => user.SendPasswordCode(email, Hear));
        Do(user => user.SetPassword(email, Regex.Match(TestServer.MailTo(email), "[0-9]{5}").Value, Next, Hear));
        Do(user => user.SetAuthenticationTypeOnServer(AuthenticationType.Basic, Hear));
        Assert.Equal("Please start the game anew, and sign in with your password.", heard[^1]);
        Do(user => user.DownloadUserLogin(ended => heard.Add($"{ended.Error?.ErrorCode}")));
        Assert.Equal("AuthenticationJWTFailed", heard[^1]);
        Do(user => user.UserKeyPasswordAuthorize(user.deviceKey, Next, Hear));
        Do(user => user.DownloadUserLogin(Hear));
        Do(user => user.SetAuthenticationTypeOnServer(AuthenticationType.Basic, Hear));
        Assert.Equal(["", "", ""], heard[^3..]);
    }

    /// <summary>Until then each device is trusted when it starts, whoever has it.</summary>
    [Fact]
    public void Whoever_begins_to_be_careful_ends_the_trust_in_all_other_devices()
    {
        Bench other = Player.New().Play();
        Do(other, user => user.LoginExistingAccount(email, Password, Hear));
        foreach (Bench device in new[] { other, game }) Do(device, user => user.DownloadUserLogin(Hear));
        Do(user => user.SetAuthenticationTypeOnServer(AuthenticationType.JWT, Hear));
        foreach (Bench device in new[] { game, other })
            Do(device, user => user.DownloadUserLogin(ended => heard.Add($"{ended.Error?.ErrorCode}")));
        Assert.Equal(["", "", "", "", "", "AuthenticationJWTFailed"], heard);
    }

    [Fact]
    public void Nobody_guesses_the_code_for_a_new_password()
    {
        Do(user => user.SendPasswordCode(email, Hear));
        for (int i = 0; i < 6; i++) Do(user => user.SetPassword(email, "wrong", "battery staple", Hear));
        Do(user => user.SendPasswordCode($"nobody-{email}", Hear));
        Do(user => user.SetPassword($"nobody-{email}", "wrong", "battery staple", Hear));
        Assert.Equal(["", .. Enumerable.Repeat("This code is wrong or too old.", 5), "Too many wrong tries. Please wait a little.",
            "", "This code is wrong or too old."], heard);
    }

    [Fact]
    public async Task A_letter_is_read_where_its_player_is()
    {
        HomeVisit visit = new(shipLevel: 1);
        string own = $"guest-{email}", host = visit.Ask(static () => UserManager.Instance.deviceKey);
        Do(visit.Game, user => user.RegisterAccount(own, Password, emailNotificationEnabled: false, Hear));
        // Until their game runs, only the host could show it to them.
        Assert.False(await TestServer.Instance.Deliver(own, "Hello.", "another device"));
        visit.Game.Do(static () =>
        {
            _ = SettingsManager.Instance;
            PusherManager.Instance.SetupPusher();
        });
        visit.Game.Await(() => visit.Ask(() => PusherManager.Instance.IsSubscribed($"private-user-{visit.Player.Id}")));
        bool isThere = false;
        visit.Do(() => MessageManager.Instance.SafeRegisterNewMessageDelegate((_, _) => isThere = true));
        Assert.False(await TestServer.Instance.Deliver(own, "Hello.", host));
        Assert.False(await TestServer.Instance.Deliver("13800000000", "Hello.", host));
        Assert.True(await TestServer.Instance.Deliver(own, "Hello \"you\".", "another device"));
        visit.Game.Await(() => isThere);
        visit.Game.Run(2);
        Assert.Equal("Hello \"you\".", visit.Game.TextOf("AlertPanel(Clone)/message"));

        // Its page may delete the account at once, so no key opens it.
        visit.Game.Press(Key.Escape);
        isThere = false;
        Assert.True(await TestServer.Instance.Deliver(own, "Really? http://127.0.0.1:1/", "another device"));
        visit.Game.Await(() => isThere);
        visit.Game.Run(2);
        visit.Game.Press(Key.Enter);
        visit.Game.Run(1);
        Assert.True(visit.Game.IsShown("OptionPanel(Clone)"));
        visit.Game.Press(Key.Escape);
        visit.Game.Run(1);
        Assert.False(visit.Game.IsShown("OptionPanel(Clone)"));
    }

    [Fact]
    public void A_new_account_takes_the_device_and_leaves_the_old_one_to_its_address()
    {
        int first = player.Id;
        Do(user => user.NewAccount(Hear));
        player.Play();
        Assert.NotEqual(first, player.Id);
        Do(user => user.LoginExistingAccount(email, Password, Hear));
        player.Play();
        Assert.Equal(first, player.Id);
    }

    [Fact]
    public void A_new_device_key_belongs_to_nobody()
    {
        string last = "", next = "";
        Do(user => last = user.deviceKey);
        Do(user => user.GenerateNewDeviceKeyFromServer(done => heard.Add($"{done}")));
        Do(user => next = user.deviceKey);
        Do(user => user.DownloadUserLogin(Hear));
        Assert.Equal(["True", ""], heard);
        Assert.NotEqual(last, next);
        game.Do(() => Assert.NotEqual(player.Id, My.User.Id));
    }

    [Fact]
    public void A_mailed_code_verifies_the_address_and_another_one_deletes_the_account()
    {
        Assert.Equal(UserType.Verified, player.Get<OvUser>().UserType);
        Do(user => user.VerifyEmail(Hear));
        string code = Regex.Match(TestServer.MailTo(email), "[0-9]{5}").Value;
        Do(user => user.VerifyEmailVerificationCode("none", Hear));
        Do(user => user.VerifyEmailVerificationCode(code, Hear));
        Assert.Equal(["", "This code is wrong or too old.", ""], heard);
        Assert.Equal(EmailVerificationStatus.IsEmailVerified, player.Get<OvUser>().EmailStatus);

        Do(user => user.DeleteAccount(ended => code = ended.Value!));
        Do(user => user.ConfirmAccountDeletionCode(code, Hear));
        Do(user => user.LoginExistingAccount(email, Password, Hear));
        Assert.Equal("Address or password is wrong. Please try again.", heard[^1]);
        Assert.Empty(player.All<OvUser>());
    }

    [Fact]
    public void The_panel_takes_the_whole_code()
    {
        string own = $"third-{email}";
        HomeVisit visit = new(shipLevel: 1);
        Do(visit.Game, user => user.RegisterAccount(own, Password, emailNotificationEnabled: false, Hear));
        visit.Do(SupportDesk.RequestVerificationEmail);
        visit.Game.Settle(1);
        foreach (char digit in Regex.Match(TestServer.MailTo(own), "[0-9]{5}").Value) visit.Game.Press(Key.Digit0 + (digit - '0'));
        visit.Game.Press(Key.Enter);
        visit.Game.Settle(1);
        Assert.Equal(EmailVerificationStatus.IsEmailVerified, visit.Player.Get<OvUser>().EmailStatus);
    }

    [Fact]
    public void The_address_in_the_letter_deletes_the_account_and_the_game_hears_of_it()
    {
        string own = $"second-{email}";
        HomeVisit visit = new(shipLevel: 1);
        Bench home = visit.Game;
        Do(home, user => user.RegisterAccount(own, Password, emailNotificationEnabled: false, Hear));
        home.Do(static () =>
        {
            _ = SettingsManager.Instance;
            PusherManager.Instance.SetupPusher();
        });
        home.Await(() => visit.Ask(() => PusherManager.Instance.IsSubscribed($"private-user-{visit.Player.Id}")));
        home.ShowPanel("SettingsMenuPanel");
        home.Run(1);
        home.Drag("enhancedSecurityButton", new(0, -300));
        home.Settle(1);
        home.Click("deleteAccountButton");
        home.Settle(1);
        // Another letter is not a deleted account.
        home.Click("FeatureLockedPanel(Clone)/actionButton");
        home.Settle(1);
        Assert.False(home.IsShown("AlertPanel(Clone)"));
        // Under the player's own address, the server goes by their clock.
        string letter = TestServer.MailTo(own).Replace(TestServer.Instance.Address, visit.Player.Address, StringComparison.Ordinal);
        string page = letter[letter.IndexOf("http", StringComparison.Ordinal)..];
        using HttpClient browser = new();
        string Open(string address, string site)
        {
            using HttpRequestMessage request = new(HttpMethod.Get, address) { Headers = { { "Sec-Fetch-Site", site } } };
            using HttpResponseMessage reply = browser.Send(request);
            return $"{(int)reply.StatusCode} {new StreamReader(reply.Content.ReadAsStream()).ReadToEnd()}";
        }
        Assert.StartsWith("403", Open(page, "cross-site"));
        Assert.Contains("wrong or too old", Open(page[..^5] + "no", "none"));
        Assert.Contains("deleted", Open(page, "none"));
        home.Await(() => home.IsShown("AlertPanel(Clone)"));
        // Nobody asks them at the next start which of the others they are.
        Assert.True(home.Ask(() => DeviceKeyHelper.OpensNothing(home.Stage.Platform.Keys)));
        Do(user => user.LoginExistingAccount(own, Password, Hear));
        Assert.Equal("Address or password is wrong. Please try again.", heard[^1]);
        // The next captain hears nothing about this one's crew.
        home.Do(static () => NotificationController.Instance()
            .SendNotification("Training", "Una is ready.", My.DeviceTime.AddDays(1), NotificationType.Training, 7));
        home.ClickThrough("AlertPanel(Clone)/button");
        home.Do(static () =>
            Assert.Empty(((NotificationSchedule)NotificationController.Instance().currentNotificationHandler!).Reminders));
    }

    [Fact]
    public void Nobody_registers_an_address_twice()
    {
        Do(Player.AtHome().Play(), user => user.RegisterAccount(email, Password, emailNotificationEnabled: false, Hear));
        Do(user => user.RegisterAccount("second@doorstep.example", Password, emailNotificationEnabled: false, Hear));
        Assert.Equal(["Another account has this mail address.", "Your account has a mail address already."], heard);
    }

    private void Do(Action<UserManager> action) => Do(game, action);

    private static void Do(Bench bench, Action<UserManager> action)
    {
        bench.Do(() => action(UserManager.Instance));
        bench.Settle();
    }

    private void Hear(Outcome outcome) => heard.Add(outcome.Message);
}
