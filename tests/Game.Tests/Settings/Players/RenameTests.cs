using Orvane.Game.Settings.Players;

namespace Orvane.Game.Tests.Settings.Players;

public sealed class RenameTests
{
    [Fact]
    public void A_captain_can_have_two_names_also_later()
    {
        const string Name = "Nova of Doorstep";
        Player player = Player.AtHome();
        Bench game = player.PlayAboard();
        game.ShowPanel("RenamePanel");
        game.Named("nameField").Get<TextField>()!.Value = Name;
        game.Click("confirmButton");
        game.Settle();
        Assert.Equal(Name, player.Get<OvUser>().Name);

        // The second change costs a lot. Who asks for the same name once more has changed nothing.
        int ridudiv = player.Get<OvUser>().Credits;
        player.Ask("/WebApi/UserService/ChangeUserName", ("userName", Name));
        Assert.Equal((ridudiv, 1), (player.Get<OvUser>().Credits, player.Get<OvUser>().ChangeNameTimes));
    }

    /// <summary>The first one is free.</summary>
    [Fact]
    public void The_next_name_waits_until_its_price_is_known()
    {
        Player player = Player.AtHome();
        Bench game = player.PlayAboard();
        game.ShowPanel("RenamePanel");
        game.WaitsForAnswers = false;
        using (player.HoldAnswers())
        {
            game.Named("nameField").Get<TextField>()!.Value = $"Nova {player.Id}";
            game.Click("confirmButton");
            game.Do(static () => RenamePanel.Shown!.CloseMenu());
            game.Run(1);
            game.ShowPanel("RenamePanel");
            Assert.False(game.Named("confirmButton").Get<Button>()!.IsUsable);
        }
        game.WaitsForAnswers = true;
        game.Settle(1);
        Assert.True(game.Named("confirmButton").Get<Button>()!.IsUsable);
        Assert.Contains("1,000", game.TextOf("confirmButton"), StringComparison.Ordinal);
    }

    /// <summary>In the region, few Chinese letters are enough.</summary>
    [Theory]
    [InlineData("en", "Ilo-Wen 2")]
    [InlineData("zh-Hans", "Ilo-We 2")]
    public void A_name_that_is_proposed_in_place_of_a_taken_one_can_be_had(string language, string proposed)
    {
        using RestartingServer server = new(isRegional: true);
        Player player = Player.AtHome(server: server);
        player.Change<OvUser>(user => user.LanguageKey = language);
        string refusal = player.Ask("/WebApi/UserService/ChangeUserName", ("userName", "Ilo-Wen")).Refusal()!;
        Assert.Equal($"Somebody else is called Ilo-Wen. {proposed} is free.", refusal);
    }
}
