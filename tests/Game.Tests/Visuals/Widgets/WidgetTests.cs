using System.Numerics;
using Orvane.Game.Engine.Media.Widgets;
using Orvane.Game.Home.Scene.Inventory;
using Orvane.Game.Visuals.Widgets.Bars;
using Orvane.Headless;
using Orvane.Model.Designs.Pictures;

namespace Orvane.Game.Tests.Visuals.Widgets;

public sealed class WidgetTests
{
    private readonly Bench bench = Benches.ShippedWith(
        ("Bar", """
            <Image component="OvsProgressBar" block="Block" size="100 20" marginLeft="2" marginRight="2" spacing="4" value="4" percent="0.5"
              lossColor="#ff0000"/>
            """),
        ("Block", "<Image/>"),
        ("Inventory", """
            <Box component="FullInventoryController">
              <Box id="horizontalViewPort"/><Box id="verticalViewPort" active="false"/><Box id="inventoryFrame" size="100 60"/>
              <Box id="inventoryButtonContainer"/><Button id="openInventoryButton" click="OpenFullInventoryClick"/><Box id="arrowSprite"/>
              <Box id="inventoryGridScrollController" component="InventoryGridScrollController"><ScrollList id="list" row="Block"/></Box>
            </Box>
            """));

    [Fact]
    public void A_bar_of_blocks_fills_its_picture()
    {
        OvsProgressBar bar = bench.Open("Bar").Get<OvsProgressBar>()!;
        Assert.Equal([-37.5f, -12.5f, 12.5f, 37.5f], bar.blocks.Select(block => block.Box.Position.X));
        Assert.All(bar.blocks, block => Assert.Equal(21, block.Box.Size.X));
        Assert.Equal([1f, 1f, 0f, 1f], bar.blocks.Select(block => block.Color.A));
        Assert.Equal(bar.LossColor, bar.blocks[3].Color);
    }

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
