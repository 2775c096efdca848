using System.Text.RegularExpressions;
using Orvane.Game.Net.Account;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Settings.Account;
using Orvane.Game.Tests.Startup;
using Orvane.LocalServer;

namespace Orvane.Game.Tests.Regional.Channel.SignIn;

public sealed class OperatorSignInTests : Starts
{
    private const string SignIn = "MvPhoneLoginPanel(Clone)", NameCheck = "MvAuthenticationPanel(Clone)",
        Greeting = "AutoLoginPanel(Clone)", FirstScene = "CreateRoleScene";
    private const string Phone = "13800138000", Adult = "11010119900307001x", Child = "110101202003070013";

    [Fact]
    public async Task A_phone_signs_in_by_a_code_and_the_next_start_renews_that()
    {
        Bench game = await Start(SignIn);
        game.Run(1);
        Type(game, "loginPhoneNumberTextField", Phone);
        game.Press(Key.Escape);
        string code = ReadCode(game);
        // As long as no other code is to be had, the key asks whether that was all.
        game.Press(Key.Escape);
        game.Run(1);
        game.Click("OptionPanel(Clone)/noButton");
        game.Run(1);
        Type(game, "loginVerificationCodeTextField", "wrong");
        Confirm(game, SignIn);
        AssertTold(game, "This code is wrong");
        Type(game, "loginVerificationCodeTextField", code);
        Confirm(game, SignIn);
        Await(game, NameCheck);
        // It can be put away, but not passed by.
        game.Run(0.6f);
        ClickBeside(game);
        game.Run(5);
        Assert.False(game.IsShown(NameCheck));
        Assert.Equal(0, game.Named(SignIn).Alpha);
        // Where nothing is to be seen, the key asks.
        game.Press(Key.Escape);
        game.Run(1);
        game.Click("OptionPanel(Clone)/noButton");
        game.Run(1);
        game.Click("accountButton");
        Await(game, NameCheck);
        Type(game, "authenticationNameTextField", "Una Wick");
        // Digits alone are no day of birth, and whoever makes them up learns that.
        Type(game, "authenticationIDTextField", "123456789012345678");
        Confirm(game, NameCheck);
        AssertTold(game, "from the seventh digit on");
        Type(game, "authenticationIDTextField", Child);
        Confirm(game, NameCheck);
        AssertTold(game, "18");
        Type(game, "authenticationIDTextField", Adult);
        Confirm(game, NameCheck);
        Await(game, FirstScene);
        int una = PlayerOf(game);

        game = Begin(Greeting);
        Assert.Contains("138****8000", game.TextOf("phoneNumberText"));
        Await(game, FirstScene);
        Assert.Equal(una, PlayerOf(game));

        game.Do(static () =>
        {
            BaseChannelSDK.Instance.Logout();
            GameController.ReloadGame(true);
        });
        Await(game, SignIn);
        // Whoever sits there next has to know who they are.
        game = Begin(SignIn);

        // A token that has lost its worth.
        game.Do(static () => BaseChannelSDK.Instance.SaveToken("another"));
        game = Begin(Greeting);
        game.Run(3.5f);
        AssertTold(game, "You have been signed out.");
        Await(game, SignIn);
        Assert.Equal(Phone, game.Named("loginPhoneNumberTextField").Get<TextField>()!.Value);
        // Whoever has begun another number gets the old one back from the list.
        game.Run(0.6f);
        Type(game, "loginPhoneNumberTextField", "139");
        game.Click("_cachePanel");
        game.Run(0.5f);
        game.Click("DropdownRow(Clone)");
        Assert.Equal(Phone, game.Named("loginPhoneNumberTextField").Get<TextField>()!.Value);
    }

    /// <summary>The device is the same, the player isn't.</summary>
    [Fact]
    public async Task Each_phone_has_its_own_player_and_a_password_brings_back_the_first()
    {
        const string Other = "13900139000", Password = "12345678";
        Bench game = await Start(SignIn);
        Type(game, "loginPhoneNumberTextField", Phone);
        AskForCode(game);
        game.Click("byPasswordButton");
        // The wait for another code goes on meanwhile.
        game.Run(60);
        Type(game, "_passwordInputField", "1234567");
        Confirm(game, SignIn);
        AssertTold(game, "8 to 18");
        Type(game, "_passwordInputField", Password);
        game.Press(Key.Enter);
        game.Settle(0.6f);
        AssertTold(game, "no password yet");
        string code = AskForCode(game);
        Type(game, "loginVerificationCodeTextField", code);
        Type(game, "_passwordInputField", Password);
        Confirm(game, SignIn);
        AssertTold(game, "Please type a password.");
        Type(game, "_cPassword2InputField", Password);
        Confirm(game, SignIn);
        int first = Name(game);

        Leave(game);
        SignInByCode(game, Other);
        Assert.NotEqual(first, Name(game));

        // The device is another player's now. The host's shows the code all the same, after the hint where it is.
        Leave(game);
        Type(game, "loginPhoneNumberTextField", Phone);
        game.Click("loginGetCodeButton");
        game.Settle();
        game.Do(static () => Letters.Deliver(new() { Address = Phone, Text = "12345" }));
        game.Run(2);
        AssertTold(game, "on its way");
        game.Run(2);
        AssertTold(game, "12345");

        // It counts in the game of any store, which may tell it in another way.
        game = Begin(SignIn, PlatformType.TapTap);
        game.Click("byPasswordButton");
        Type(game, "loginPhoneNumberTextField", Phone);
        Type(game, "_passwordInputField", Password);
        Confirm(game, SignIn);
        Await(game, FirstScene);
        Assert.Equal(first, PlayerOf(game));
    }

    /// <summary>Otherwise whoever came in before would read the next code, and set a password of their own.</summary>
    [Fact]
    public async Task A_new_password_takes_all_devices_from_the_account_and_gives_one_back_to_whoever_knows_it()
    {
        Bench game = await Start(SignIn);
        SignInByCode(game);
        int player = Name(game);
        await Server.Server.Admit(player, "another");
        // Nor does a way stay open that only the usual edition has.
        string refusal = "";
        game.Do(() => UserManager.Instance.RegisterAccount("una@meridian.example", "12345678", emailNotificationEnabled: false,
            ended => refusal = ended.Message));
        game.Settle();
        Assert.Equal("This can't be done here.", refusal);
        Leave(game);
        Type(game, "loginPhoneNumberTextField", Phone);
        game.Click("changeButton");
        Type(game, "loginVerificationCodeTextField", AskForCode(game));
        foreach (string field in new[] { "_passwordInputField", "_cPassword2InputField" }) Type(game, field, "12345678");
        Confirm(game, SignIn);
        Await(game, FirstScene);
        Assert.Equal(player, PlayerOf(game));
        Assert.Single(await Server.Server.Do(world => world.Player(player).All<Device>()));

        Leave(game);
        SignInByCode(game);
        Await(game, FirstScene);
        Assert.Equal(player, PlayerOf(game));
    }

    [Fact]
    public async Task Whoever_takes_long_to_say_who_they_are_signs_in_once_more()
    {
        Bench game = await Start(SignIn);
        SignInByCode(game);
        Await(game, NameCheck);
        game.Skip(TimeSpan.FromMinutes(20));
        Type(game, "authenticationNameTextField", "Una Wick");
        Type(game, "authenticationIDTextField", Adult);
        Confirm(game, NameCheck);
        AssertTold(game, "Please sign in again.");
        game.Run(1);
        SignInByCode(game);
        Name(game);
    }

    [Fact]
    public async Task Whoever_deletes_their_account_is_somebody_new_with_the_same_phone()
    {
        Bench game = await Start(SignIn);
        SignInByCode(game);
        int first = Name(game);
        string? answer = null;
        game.Do(() => UserManager.Instance.DeleteChinaAccount(ended => answer = ended.Value));
        game.Settle();
        Assert.Equal("""{"Code":1}""", answer);

        Leave(game);
        SignInByCode(game);
        Assert.NotEqual(first, Name(game));
    }

    [Fact]
    public async Task The_stores_players_can_come_without_a_phone()
    {
        Bench game = await Start(SignIn, PlatformType.TapTap);
        // Somebody who would rather not tell their phone's operator who they are.
        SignInByCode(game);
        Await(game, NameCheck);
        game.Run(0.6f);
        game.Press(Key.Escape);
        Assert.True(game.Ask(static () => GameRun.Current.IsEnding));
        game = Begin(SignIn, PlatformType.TapTap);
        game.Run(0.6f);
        game.Click("tapLoginButton");
        game.Settle();
        Await(game, FirstScene);
        int player = PlayerOf(game);
        game = Begin(Greeting, PlatformType.TapTap);
        Assert.Contains("TapTap", game.TextOf("phoneNumberText"));
        Await(game, FirstScene);
        Assert.Equal(player, PlayerOf(game));
        // Once there is a captain, the next start knows their name.
        game.Do(static () =>
        {
            My.User.Name = "Una Wick";
            BaseChannelSDK.Instance.ReportRoleInfo(ReportRoleType.CreateRole);
        });
        Assert.Contains("Una", Begin(Greeting, PlatformType.TapTap).TextOf("phoneNumberText"));

        // Whoever tells their phone later keeps their captain.
        Leave(game);
        SignInByCode(game);
        Assert.Equal(player, Name(game));

        // The publisher's build asks nobody.
        game = Begin(FirstScene, PlatformType.TapTap_HaoYou);
        Assert.Equal(player, PlayerOf(game));
    }

    [Fact]
    public async Task Where_phones_get_no_codes_accounts_have_names()
    {
        const string Account = "MvLoginPanel(Clone)", Registration = "MvRegisterLoginPanel(Clone)", Email = "una@meridian.example";
        Bench game = await Start(Account, hasMessages: false);
        Type(game, "loginEmailTextField", Email);
        Type(game, "loginPasswordTextField", "kettle");
        Confirm(game, Account);
        AssertTold(game, "Name or password is wrong");
        game.Click("registerButton");
        Confirm(game, Registration);
        Assert.Equal(4, game.TextOf($"{Registration}/loginErrorText").Split('\n').Length);
        Register();
        Await(game, FirstScene);
        int player = PlayerOf(game);

        game = Begin(Account, hasMessages: false);
        game.Click("registerButton");
        Register();
        AssertTold(game, "Somebody has this name");

        game = Begin(Account, hasMessages: false);
        Type(game, "loginEmailTextField", Email);
        Type(game, "loginPasswordTextField", "kettle");
        Confirm(game, Account);
        Await(game, FirstScene);
        Assert.Equal(player, PlayerOf(game));

        void Register()
        {
            foreach ((string field, string text) in new[]
            {
                ("loginAccountTextField", "una"),
                ("loginNumberTextField", Phone),
                ("loginEmailTextField", Email),
                ("loginPasswordTextField", "kettle"),
                ("loginPasswordConfirmTextField", "kettle"),
            })
                Type(game, $"{Registration}/{field}", text);
            Confirm(game, Registration);
        }
    }

    /// <summary>No phone rings on a computer: the game that asks shows the letter, also a guest's.</summary>
    private static string AskForCode(Bench game)
    {
        game.Click("loginGetCodeButton");
        return ReadCode(game);
    }

    private static string ReadCode(Bench game)
    {
        game.RunUntilShown(Alert);
        string letter = game.TextOf($"{Alert}/message");
        AssertTold(game, "Your code");
        return Regex.Match(letter, "[0-9]{5}").Value;
    }

    private async Task<Bench> Start(string until, PlatformType channel = PlatformType.ChinaGame_PC, bool hasMessages = true)
    {
        await Server.Close();
        await Server.Open(isRegional: true);
        return Begin(until, channel, hasMessages);
    }

    private Bench Begin(string until, PlatformType channel = PlatformType.ChinaGame_PC, bool hasMessages = true)
    {
        Deployment site = Deployment.At(Server.Address, isRegional: true) with { Channel = channel };
        Bench game = Begin(hasMessages ? site : site with { OperatorMessages = "" });
        Await(game, until);
        return game;
    }

    private static void SignInByCode(Bench game, string phone = Phone)
    {
        Type(game, "loginPhoneNumberTextField", phone);
        Type(game, "loginVerificationCodeTextField", AskForCode(game));
        Confirm(game, SignIn);
    }

    [Fact]
    public async Task Whoever_cant_sign_in_reads_why_in_the_language_of_their_game()
    {
        Bench game = await Start(SignIn);
        game.Do(() => game.Stage.Platform.Prefs.Set("LastServerLanguage", "de"));
        Type(game, "loginPhoneNumberTextField", Phone);
        Type(game, "loginVerificationCodeTextField", "wrong");
        Confirm(game, SignIn);
        AssertTold(game, "Dieser Code ist falsch");
    }

    /// <summary>Says who plays, and gives the player's id.</summary>
    private static int Name(Bench game)
    {
        Await(game, NameCheck);
        Type(game, "authenticationNameTextField", "Una Wick");
        Type(game, "authenticationIDTextField", Adult);
        Confirm(game, NameCheck);
        Await(game, FirstScene);
        return PlayerOf(game);
    }

    private static void Leave(Bench game)
    {
        game.Do(static () =>
        {
            BaseChannelSDK.Instance.Logout();
            GameController.ReloadGame(true);
        });
        Await(game, SignIn);
    }

    private static int PlayerOf(Bench game) => game.Ask(() => UserManager.Instance.userLogin.UserId);

    private static void Await(Bench game, string name)
    {
        for (float left = 60; left > 0; left -= 0.1f)
        {
            game.Run(0.1f);
            if (game.Stage.Scenes.Active.Name == name || game.IsShown(name)) return;
        }
        Assert.Fail($"{name} does not appear. {(game.IsShown(Alert) ? game.TextOf($"{Alert}/message") : "")}");
    }

    private static void Type(Bench game, string field, string text) => game.Named(field).Get<TextField>()!.Value = text;

    private static void Confirm(Bench game, string panel)
    {
        game.Run(0.6f);
        game.Click($"{panel}/confirmButton");
        game.Settle(0.6f);
    }

    private static void ClickBeside(Bench game)
    {
        foreach (bool isDown in new[] { true, false })
        {
            game.Stage.Pointer.Set(new(100, 360), isDown);
            game.Run(0.1f);
        }
    }

    private static void AssertTold(Bench game, string words)
    {
        Assert.Contains(words, game.TextOf($"{Alert}/message"));
        game.Click($"{Alert}/button");
        game.Run(0.6f);
    }
}
