using Orvane.Game.Regional.Guide;
using Orvane.Game.Regional.League;

namespace Orvane.Game.Tests.Regional.Guide;

/// <summary>Somebody at home who could go to the league.</summary>
public sealed class LeagueGuideTests : IClassFixture<SharedRegion>
{
    private const string League = "newLeagueButton", Missions = "missionsButton";

    private readonly Bench game;

    public LeagueGuideTests(SharedRegion region)
    {
        game = Player.AtHome(shipLevel: 4, region.Server).PlayAboard();
        game.Do(static () =>
            ChinaLeagueManager.Instance.RequestChinaLeagueInfo(ChinaLeagueDataType.ChinaLeagueMainData,
                static _ => { }, "0", isautoClose: true));
        game.Settle();
        game.Show("MainScene");
        game.Run(2);
        game.Settle(1);
        // An offer has opened by itself.
        game.Do(MenuPanelController.CloseAllMenuPanels);
        game.Run(1);
    }

    [Fact]
    public void Nobody_is_shown_around_although_nothing_is_stored()
    {
        Assert.Equal((1, true, false, false), game.Ask(static () => (ChinaGuideManager.Instance.CurrentStep,
            ChinaGuideManager.Instance.isCompleteGuide, ChinaGuideManager.Instance.IsExistGuide(), ChinaGuideManager.Instance.isGuideing)));
        Assert.False(game.IsShown("guideDescText"));
    }

    [Fact]
    public void A_step_says_what_it_is_about_and_lets_nothing_else_be_touched()
    {
        game.Do(() =>
        {
            ChinaGuideStep step = game.Named(League).Add<ChinaGuideStep>();
            step.descText = "CLICK to have a look.";
            game.Stage.Templates.Create("ChinaGuideCanvas", game.Stage.Scenes.Lasting).GetBelow<ChinaGuideController>()!
                .Guide(step, TranslateType.Direct, 1);
        });
        game.Run(1);
        Assert.Equal("CLICK to have a look.", game.TextOf("guideDescText"));
        Assert.Throws<BenchException>(() => game.Click(Missions));
        game.Click(League);
    }
}
