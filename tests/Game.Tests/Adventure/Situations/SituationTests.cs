using Orvane.Game.Adventure;
using Orvane.Game.Adventure.Situations;
using Orvane.Game.Net.Account;

namespace Orvane.Game.Tests.Adventure.Situations;

/// <summary>Good times for a while, and how long they last.</summary>
public sealed class SituationTests
{
    private const int RichVein = 2, LuckyWednesday = 5;

    [Fact]
    public void What_holds_now_stands_at_home()
    {
        Player player = Player.AtHome(shipLevel: 3);
        player.Save(new Situation
        {
            SituationDesignId = RichVein,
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

    [Fact]
    public void An_open_card_stays_until_its_own_situation_ends()
    {
        Player player = Player.AtHome(shipLevel: 3);
        foreach ((int design, int minutes) in new[] { (LuckyWednesday, 1), (RichVein, 3) })
            player.Save(new Situation
            {
                SituationDesignId = design,
                UserId = player.Id,
                RemainingCount = 1,
                FromDate = player.Now.AddHours(-1),
                EndDate = player.Now.AddMinutes(minutes),
            });
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        game.Do(static () => SituationManager.Instance.DownloadSituations(null));
        game.Settle(2);
        game.Do(() => game.Stage.FindAll<SituationTimerButton>()
            .Single(static button => button.situation?.SituationDesignId == RichVein).ShowInfoButtonClicked());
        game.Run(70);
        Assert.Single(game.Stage.FindAll<SituationTimerButton>(), static button => button.Object.IsShown);
        Assert.True(game.Stage.Find<SituationInfoPanel>() is { Object.IsShown: true, situation.SituationDesignId: RichVein });
        game.Run(120);
        Assert.Null(game.Stage.Find<SituationInfoPanel>());
    }

    [Fact]
    public void Whoever_plays_hears_of_a_lucky_day_and_of_what_is_left_of_it()
    {
        Player player = Player.AtHome(shipLevel: 3);
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        game.Do(() => HeartbeatManager.Instance.InitializeHeartbeat(false));
        game.Run(1);
        player.Save(new Situation
        {
            SituationDesignId = LuckyWednesday,
            UserId = player.Id,
            FromDate = player.Now,
            EndDate = player.Now.AddHours(5),
            ResetDate = player.Now,
        });
        game.Run(62);
        Situation lucky = game.Ask(static () =>
            SituationManager.Instance.GetActiveSituations().Single(static known => known.SituationDesignId == LuckyWednesday));
        game.Do(() =>
        {
            foreach (SituationTimerButton button in game.Stage.FindAll<SituationTimerButton>()) button.ShowInfoPanel();
        });
        SituationInfoPanel card = game.Stage.FindAll<SituationInfoPanel>().Single(card => card.situation == lucky);
        foreach (int left in new[] { 5, 4 })
        {
            game.Do(() => lucky.RemainingCount = left);
            game.Run(0.2f);
            Assert.EndsWith($"\n{left}/5", card.descriptionText.Value);
        }
    }
}
