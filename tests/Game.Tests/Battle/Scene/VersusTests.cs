using Orvane.Game.Battle.Scene;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Battle.Scene;

public sealed class VersusTests(SharedGame shared) : IClassFixture<SharedGame>
{
    private readonly Bench game = shared.Aboard;
    private readonly List<string> heard = [];

    [Theory]
    [InlineData(BattleType.PVP, "VSTransitionScreen(Clone)", true)]
    [InlineData(BattleType.NewLeague, "NewVSTransitionScreen(Clone)", false)]
    [InlineData(BattleType.NewLeagueBrawl, "VSTransitionScreen(Clone)", true)]
    public void Both_ships_are_there_until_the_screen_has_gone_and_each_battle_brings_its_own(BattleType type, string screen, bool isWhole)
    {
        for (int battle = 0; battle < 2; battle++)
        {
            game.Do(() =>
            {
                string ship = My.Ship.Serialize();
                OvBattle record = new()
                    { BattleType = type, AttackingShipName = "Heron", AttackingShipXml = ship, DefendingShipXml = ship };
                AlertController.ToggleVSTransitionScreen(true, record, () => heard.Add("there"));
            });
            game.Run(1);
            Assert.Equal(isWhole ? [1, 1] : [0, 0], ShipsShown(screen));
            Assert.NotEqual(isWhole, game.Named($"{screen}/topShip").Get<Image>()!.Enabled);
            Assert.Equal("Heron", game.TextOf($"{screen}/_lhsUsernameText"));
            game.Do(() => AlertController.ToggleVSTransitionScreen(false, animationEndAction: () => heard.Add("gone")));
            game.Run(1);
            Assert.Equal([0, 0], ShipsShown(screen));
        }
        Assert.Equal(["there", "gone", "there", "gone"], heard);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(3, false)]
    public void It_waits_for_its_pictures_but_not_for_ever_and_no_click_goes_past_it(int seconds, bool arePicturesThere)
    {
        game.Stage.LacksPictures = true;
        game.Do(() => AlertController.ToggleVSTransitionScreen(true, new(), () => heard.Add("there")));
        game.Run(seconds);
        Assert.Empty(heard);
        Vector2 middle = new Vector2(game.Stage.Screen.Width, game.Stage.Screen.Height) / 2;
        Assert.NotNull(game.Stage.DrawList.Pick(middle)?.GetAbove<VersusScreen>());
        game.Stage.LacksPictures = !arePicturesThere;
        game.Run(1);
        Assert.Equal(["there"], heard);
        game.Stage.LacksPictures = false;
        game.Do(static () => AlertController.ToggleVSTransitionScreen(false));
        game.Run(1);
    }

    [Fact]
    public void A_screen_that_is_not_up_has_gone_at_once()
    {
        game.Do(() => AlertController.ToggleVSTransitionScreen(false, animationEndAction: () => heard.Add("gone")));
        Assert.Equal(["gone"], heard);
    }

    private int[] ShipsShown(string screen) =>
        [.. new[] { "topShip", "bottomShip" }.Select(name => game.Named($"{screen}/{name}").Children.Count)];
}
