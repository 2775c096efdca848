using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Home.Menus.Repairs;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Home.Menus.Repairs;

public sealed class ShipRepairsTests
{
    private readonly HomeVisit visit = new(shipLevel: 3);

    [Fact]
    public void The_first_repair_of_a_day_is_free_and_the_next_one_costs_as_much_as_is_missing()
    {
        int ridudiv = visit.Player.Get<OvUser>().Credits;
        Repair("freeRepairButton");
        Assert.Equal(ridudiv, visit.Player.Get<OvUser>().Credits);

        Open();
        Assert.False(visit.Game.Named("freeRepairButton").Get<Button>()!.Interactable);
        int price = int.Parse(visit.Game.TextOf("ridudivRepairCostText"), System.Globalization.CultureInfo.InvariantCulture);
        visit.Game.ClickThrough("ridudivRepairButton", "okButton");
        Assert.Equal(ridudiv - price, visit.Player.Get<OvUser>().Credits);
        Assert.Equal(ridudiv - price, visit.Ask(() => My.Purse.Ridudiv));
    }

    [Fact]
    public void Whoever_pays_for_a_repair_keeps_the_free_one()
    {
        int ridudiv = visit.Player.Get<OvUser>().Credits;
        Repair("ridudivRepairButton");
        Assert.InRange(visit.Player.Get<OvUser>().Credits, 0, ridudiv - 1);
        Repair("freeRepairButton");
    }

    [Fact]
    public void A_kit_mends_the_hull_and_is_used_up()
    {
        const int SecondOpinion = 3681;
        OvMainItem kits = visit.Player.Save(new OvMainItem
            { ItemDesignId = SecondOpinion, Quantity = 2, ShipId = visit.Player.Get<OvShip>().ShipId });
        visit.Do(() => My.Ship.AddItemToShip(kits.Copy()));
        Open();
        Assert.Equal("x1 (2)", visit.Game.TextOf("repairKitCostText"));
        Repair("repairKitButton");
        Assert.Equal((1, 1), (visit.Player.Get<OvMainItem>(kits.ItemId).Quantity, visit.Aboard(SecondOpinion)));
    }

    [Fact]
    public void A_question_about_a_repair_goes_when_the_hull_has_mended_itself_and_one_about_a_fight_waits_for_its_answer()
    {
        bool isFighting = false;
        Open();
        visit.Game.Click("freeRepairButton");
        Mend();
        Assert.False(visit.Game.IsShown("OptionPanel(Clone)") || visit.Game.IsShown("ShipRepairsPanel(Clone)"));

        Open();
        visit.Do(() =>
        {
            AlertController.HideAllAlerts();
            HullCheck.Then(() => isFighting = true);
        });
        Mend();
        Assert.False(isFighting);
        visit.Game.Click("okButton");
        Assert.True(isFighting);

        void Mend()
        {
            visit.Game.Run(0.6f);
            Assert.True(visit.Game.IsShown("OptionPanel(Clone)"));
            visit.Game.Skip(TimeSpan.FromDays(1));
            visit.Game.Run(1);
        }
    }

    /// <summary>It does so when the answer to a repair got lost.</summary>
    [Fact]
    public void The_panel_goes_with_the_ship_when_the_game_loads_again()
    {
        Open();
        visit.Do(static () => GameController.ReloadGame());
        visit.Game.Run(1);
        Assert.False(visit.Game.IsShown("ShipRepairsPanel(Clone)"));
        Assert.DoesNotContain(visit.Game.Log, static line => line.Level > LogLevel.Info);
    }

    private void Repair(string button)
    {
        Open();
        visit.Game.ClickThrough(button, "okButton");
        Assert.False(visit.Game.IsShown("ridudivRepairButton"));
        Assert.Equal(visit.Player.See(owner => owner.Ship.MaxHp / 100), visit.Player.Get<OvShip>().Hp);
        Assert.Equal(visit.Player.Get<OvShip>().Hp, visit.Ask(() => My.Ship.ShipCurrentHP));
        visit.Game.Press(Key.Escape);
        visit.Game.Run(0.6f);
    }

    private void Open()
    {
        OvShip ship = visit.Player.Get<OvShip>();
        ship.Hp = 1;
        ship.UpdateDate = visit.Player.Now;
        visit.Player.Save(ship);
        visit.Do(() =>
        {
            OvMainShip own = My.Ship;
            own.Hp = 1;
            own.InitialHP = 100;
            own.ConvertedHp = 100;
            own.UpdateDate = ship.UpdateDate;
            AlertController.ShowShipRepairsPanel();
        });
        visit.Game.Run(0.6f);
    }
}
