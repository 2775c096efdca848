using Orvane.Game.Adventure;
using Orvane.Game.Adventure.Situations;
using Orvane.Headless;
using Orvane.Model.Records.Missions;

namespace Orvane.Game.Tests.Adventure.Situations;

/// <summary>Good times for a while, and how long they last.</summary>
public sealed class SituationTests
{
    [Fact]
    public void What_holds_now_stands_at_home()
    {
        Player player = Player.AtHome(shipLevel: 3);
        player.Save(new Situation
        {
            SituationDesignId = 2,
            UserId = player.Id,
            RemainingCount = 1,
            FromDate = player.Now.AddHours(-1),
            EndDate = player.Now.AddHours(5),
        });
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        game.Do(() => SituationManager.Instance.DownloadSituations(null));
        game.Settle(1);
        game.Do(() => Assert.Single(SituationManager.Instance.GetActiveSituations()));
        Assert.NotNull(game.Stage.Find<SituationTimerPanel>());
        Assert.True(game.Stage.Find<SituationTimerButton>() is { Object.IsShown: true });
    }
}
