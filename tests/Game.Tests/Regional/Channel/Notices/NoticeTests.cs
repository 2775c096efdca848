using Orvane.Game.Regional.Channel.Notices;
using Orvane.Game.Tests.Startup;

namespace Orvane.Game.Tests.Regional.Channel.Notices;

public sealed class NoticeTests : Starts
{
    [Fact]
    public void Nobody_plays_without_having_agreed_to_the_terms_once()
    {
        Bench game = Begin();
        game.Click("cancelButton");
        Assert.True(game.Game.IsEnding);

        game = Begin();
        game.Click("confirmButton");
        game.Run(1);
        Assert.Equal(nameof(GameSceneName.LoadingScene), game.Stage.Scenes.Active.Name);

        game = Begin();
        Assert.Equal(nameof(GameSceneName.LoadingScene), game.Stage.Scenes.Active.Name);
    }

    [Fact]
    public async Task The_game_waits_for_who_reads_a_notice()
    {
        await Server.Close();
        await Server.Open(isRegional: true);
        Bench game = Begin(Deployment.At(Server.Address, isRegional: true));
        game.Do(static () => AgeAppropriateMenuPanel.Open());
        game.Run(30);
        Assert.Equal(nameof(GameSceneName.LoadingScene), game.Stage.Scenes.Active.Name);
        game.Click("AgeAppropriateMenuPanel(Clone)/closeButton");
        Wait(game);
        Assert.Equal(nameof(GameSceneName.CreateRoleScene), game.Stage.Scenes.Active.Name);
    }

    private Bench Begin()
    {
        Bench game = Begin(Deployment.At(Server.Address, isRegional: true), nameof(GameSceneName.StartingScene));
        game.Run(1);
        return game;
    }
}
