using Orvane.Game.Home.Scene.Inventory;
using Orvane.Headless;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Ship;

namespace Orvane.Game.Tests.Home.Scene;

public sealed class InventoryBarTests
{
    private const int Stapler = 1401, Blaster = 1411, Trampoline = 2381, FishingSign = 3662, Sticker = 3746;

    private readonly HomeVisit visit = new(prepare: static player =>
    {
        foreach (int design in (int[])[Sticker, Trampoline, FishingSign, Blaster, Stapler])
            player.Save(new OvMainItem { ItemDesignId = design, Quantity = 1, ShipId = player.Get<OvShip>().ShipId });
    });

    private Bench Game => visit.Game;

    [Fact]
    public void Filters_pick_items_and_the_order_turns_round_and_both_are_there_next_time()
    {
        Press("equipmentInventoryButton");
        Assert.Equal(5, Shown.Length);
        Press("itemFilterButton", "Gear");
        Assert.Equal([Stapler, Blaster], Shown);
        Press("orderButton");
        Assert.Equal([Blaster, Stapler], Shown);
        Press("itemFilterButton", "Legs");
        Assert.Empty(Shown);
        Assert.Equal("There are no available items matching the current filter.", Game.TextOf("inventoryNotificationText"));

        Game.Show("MainScene");
        Press("equipmentInventoryButton");
        Assert.Equal(("Legs", "DSC"), (Game.TextOf("itemFilterButton"), Game.TextOf("orderButton")));
        Press("itemFilterButton", "Weapons");
        Assert.Equal([Blaster, Stapler], Shown);
    }

    private int[] Shown => [.. visit.Home.uiManager.Object.GetBelow<InventoryBar>()!.inventoryEquipmentList.Children.Where(card => card.Active).Select(card => card.Get<EquipmentInventoryItem>()!.item!.ItemDesignId)];

    /// <summary>Buttons by their names, choices of an open list by their words.</summary>
    private void Press(params string[] buttons)
    {
        foreach (string button in buttons)
        {
            Game.Click(button);
            Game.Run(0.5f);
        }
    }
}
