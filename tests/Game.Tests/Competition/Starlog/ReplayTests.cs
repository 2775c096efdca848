using Orvane.Game.Battle.Service;

namespace Orvane.Game.Tests.Competition.Starlog;

/// <summary>Somebody was there while the player was away.</summary>
public sealed class ReplayTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_attack_while_the_captain_was_away_is_watched_from_the_cup_aboard(bool isStarbase)
    {
        using RestartingServer server = new(judge: new BattleJudge());
        Player player = Player.AtHome(shipLevel: isStarbase ? 5 : 3, server);
        if (isStarbase) player.FoundStarbase("Wet Paint");
        player.Clock.Move(TimeSpan.FromDays(isStarbase ? 8 : 2));
        Bench game = player.Start();
        game.Run(20);
        if (isStarbase) player.TakeHelm(game, AllianceMembership.ViceAdmiral);
        Assert.Equal("MainScene", game.Stage.Scenes.Active.Name);
        game.Do(() => Assert.NotEmpty(BattleManager.Instance.pvpBattles));

        game.ShowPanel("LadderMenuPanel");
        game.Run(1);
        // Of the attacks on their own ship they read at home.
        Assert.Equal(isStarbase, game.Stage.Platform.Prefs.GetText("starlogLastSeenDate") == "");
        Assert.Equal(0, game.Ask(static () => BattleManager.Instance.CountUnseenStarlogBattles()));
        game.PutGiftAside();
        game.Click("replayButton");
        game.Run(15);
        Assert.Contains(game.Stage.Scenes.Active.Name, new[] { "InspectScene", "BattleScene" });
        game.Do(() => Assert.NotNull(BattleManager.Instance.currentBattle));
    }
}
