using Orvane.Game.Home.Scene.Inventory;

namespace Orvane.Game.Tests.Visuals.Widgets;

public sealed class WidgetTests
{
    private readonly Bench bench = Benches.ShippedWith(
        ("Block", "<Image/>"),
        ("Inventory", """
            <Box component="FullInventoryController">
              <Box id="horizontalViewPort"/><Box id="verticalViewPort" active="false"/><Box id="inventoryFrame" size="100 60"/>
              <Box id="inventoryButtonContainer"/><Button id="openInventoryButton" click="OpenFullInventoryClick"/><Box id="arrowSprite"/>
              <Box id="inventoryGridScrollController" component="InventoryGridScrollController"><ScrollList id="list" row="Block"/></Box>
            </Box>
            """));

    /// <summary>Several designs may share a key, or have none.</summary>
    [Fact]
    public void The_design_that_was_given_is_shown()
    {
        SceneObject item = bench.Stage.Create("item");
        Image picture = item.Add<Image>();
        StableSpriteRenderScript script = item.Add<StableSpriteRenderScript>();
        SpriteDesign design = new() { SpriteId = 8028, Width = 16, Height = 9 };
        script.SetSprite(design);
        Assert.Equal(("effect/missing", new Vector2(16, 9)), (picture.Sprite!.Name, item.Box.Size));
        script.SetSpriteKey("iconCash");
        script.SetSpriteKey("nobody drew this");
        Assert.Equal("item/currency/ridudiv/16", picture.Sprite!.Name);
    }

    [Fact]
    public void The_inventory_grows_by_the_same_each_time_and_the_newest_one_counts()
    {
        FullInventoryController old = bench.Open("Inventory").Get<FullInventoryController>()!;
        FullInventoryController current = bench.Open("Inventory").Get<FullInventoryController>()!;
        Assert.Equal((true, current), (old.IsDestroyed, FullInventoryController.instance));
        for (int i = 0; i < 5; i++) current.OpenFullInventoryClick();
        Assert.Equal((true, 160f, true), (current.IsOn, current.inventoryFrame.Box.Size.Y, current.verticalViewPort.Active));
        current.Close();
        current.Close();
        Assert.Equal((60f, false), (current.inventoryFrame.Box.Size.Y, current.verticalViewPort.Active));
    }
}
