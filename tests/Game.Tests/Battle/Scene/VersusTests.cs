using Orvane.Game.Engine.Popups;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Headless;
using Orvane.Model.Records.Battle;

namespace Orvane.Game.Tests.Battle.Scene;

public sealed class VersusTests
{
    private readonly Bench game = Player.AtHome().PlayAboard();
    private readonly List<string> heard = [];

    [Fact]
    public void Both_ships_are_there_until_the_screen_has_gone_and_each_battle_brings_its_own()
    {
        for (int battle = 0; battle < 2; battle++)
        {
            game.Game.Do(() =>
            {
                string ship = ShipManager.Instance.playerOvShip!.Serialize();
                OvBattle record = new() { AttackingShipXml = ship, DefendingShipXml = ship };
                AlertController.ToggleVSTransitionScreen(true, record, () => heard.Add("there"));
            });
            game.Run(1);
            Assert.Equal([1, 1], ShipsShown());
            game.Game.Do(() => AlertController.ToggleVSTransitionScreen(false, animationEndAction: () => heard.Add("gone")));
            game.Run(1);
            Assert.Equal([0, 0], ShipsShown());
        }
        Assert.Equal(["there", "gone", "there", "gone"], heard);
    }

    [Fact]
    public void A_screen_that_is_not_up_has_gone_at_once()
    {
        game.Game.Do(() => AlertController.ToggleVSTransitionScreen(false, animationEndAction: () => heard.Add("gone")));
        Assert.Equal(["gone"], heard);
    }

    private int[] ShipsShown() => [.. new[] { "topShip", "bottomShip" }.Select(name => game.Named($"vsTransitionScreen/{name}").Children.Count)];
}
