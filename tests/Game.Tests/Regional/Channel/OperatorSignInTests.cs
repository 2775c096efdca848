using Orvane.Game.Engine.Config;
using Orvane.Game.Engine.Core.SceneRegistry;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Tests.Startup;
using Orvane.Headless;

namespace Orvane.Game.Tests.Regional.Channel;

public sealed class OperatorSignInTests : Starts
{
    private const string SignIn = "MvPhoneLoginPanel(Clone)", NameCheck = "MvAuthenticationPanel(Clone)", Greeting = "AutoLoginPanel(Clone)", FirstScene = "CreateRoleScene";

    [Fact]
    public async Task A_phone_signs_in_by_a_code_and_the_next_start_renews_that()
    {
        await Server.Close();
        await Server.Open(isRegional: true);
        Bench game = Start(SignIn);
        Type(game, "phoneField", Operator.Phone);
        game.Click("codeButton");
        Type(game, "codeField", "wrong");
        Confirm(game, SignIn);
        AssertTold(game, "The code is wrong.");
        Type(game, "codeField", Operator.Code);
        Confirm(game, SignIn);
        Await(game, NameCheck);
        // It can be put away, but not passed by.
        game.Run(0.6f);
        game.Click($"{NameCheck}/closeButton");
        game.Run(5);
        Assert.False(game.IsShown(NameCheck));
        game.Click("accountButton");
        Await(game, NameCheck);
        Type(game, "nameField", "Una Wick");
        Type(game, "idField", "11010119900307001x");
        Confirm(game, NameCheck);
        Await(game, FirstScene);

        game = Start(Greeting);
        Assert.Contains("138****8000", game.TextOf("phoneNumberText"));
        Await(game, FirstScene);
        game.Game.Do(static () => Assert.Equal("next token", BaseChannelSDK.Instance.LoadToken()));

        game.Game.Do(static () =>
        {
            BaseChannelSDK.Instance.Logout();
            GameController.ReloadGame(true);
        });
        Await(game, SignIn);

        // The operator doesn't know that one.
        game = Start(Greeting);
        game.Run(3.5f);
        AssertTold(game, "That was long ago.");
        Await(game, SignIn);
        Assert.Equal(Operator.Phone, game.Named("phoneField").Get<TextField>()!.Value);
    }

    [Fact]
    public void Who_has_no_password_yet_sets_one()
    {
        Bench game = Start(SignIn);
        game.Click("byPasswordButton");
        Type(game, "phoneField", Operator.Phone);
        Type(game, "passwordField", "1234567");
        Confirm(game, SignIn);
        AssertTold(game, "8 to 18");
        Type(game, "passwordField", "12345678");
        game.Press(Key.Enter);
        game.Settle();
        game.Run(0.6f);
        AssertTold(game, "no password yet");
        Assert.True(game.IsShown("confirmationField"));
    }

    /// <summary>An answer that can't be read lets nobody in.</summary>
    [Fact]
    public async Task Where_phones_get_no_codes_accounts_have_names()
    {
        await Server.Close();
        await Server.Open(isRegional: true);
        const string Account = "MvLoginPanel(Clone)", Registration = "MvRegisterLoginPanel(Clone)";
        Bench game = Start(Account, hasMessages: false);
        Type(game, "accountField", "una@meridian.example");
        Confirm(game, Account);
        AssertTold(game, "An error has occurred");
        game.Click("registerButton");
        Confirm(game, Registration);
        Assert.Equal(4, game.TextOf($"{Registration}/errorText").Split('\n').Length);
        foreach ((string field, string text) in ((string, string)[])[("accountField", "una"), ("phoneField", Operator.Phone), ("emailField", "una@meridian.example"), ("passwordField", "x"), ("confirmationField", "x")])
            Type(game, $"{Registration}/{field}", text);
        Confirm(game, Registration);
        Await(game, FirstScene);
    }

    private Bench Start(string until, bool hasMessages = true)
    {
        string address = Server.Address;
        Bench game = Begin(Deployment.At(address, isRegional: true) with { OperatorAccounts = address, OperatorMessages = hasMessages ? address : "", OperatorNameChecks = address });
        Await(game, until);
        return game;
    }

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
        game.Settle();
        game.Run(0.6f);
    }

    private static void AssertTold(Bench game, string words)
    {
        Assert.Contains(words, game.TextOf($"{Alert}/message"));
        game.Click($"{Alert}/button");
        game.Run(0.6f);
    }
}
