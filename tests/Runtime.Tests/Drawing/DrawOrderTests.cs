using System.Numerics;
using Orvane.Headless;

namespace Orvane.Runtime.Tests;

public sealed class DrawOrderTests
{
    private readonly Bench bench = Benches.WithFiles(("templates/layers.txt", "Background\nDefault\nOutside\n"u8.ToArray()));
    private Stage Stage => bench.Stage;

    private string Drawn
    {
        get
        {
            bench.Run(0.02f);
            return string.Join(' ', Stage.DrawList.Select(command => command.Target!.Name));
        }
    }

    [Fact]
    public void The_world_is_sorted_by_layer_then_order_then_distance_then_tree()
    {
        Stage.Create("camera").Add<Camera>();
        Add("first");
        Add("second");
        Add("near").Box.Depth = -5;
        Add("far").Box.Depth = 5;
        Add("high", order: 1).Box.Depth = 9;
        Add("outside", "Outside", order: -3);
        Add("sky", "Background", order: 7);
        Assert.Equal("sky far first second near high outside", Drawn);
    }

    [Fact]
    public void A_group_keeps_together_whatever_its_parts_say()
    {
        Stage.Create("camera").Add<Camera>();
        SceneObject crew = Stage.Create("crew");
        crew.Add<SortingGroup>().Order = 2;
        Add("head", "Outside", 3, crew);
        Add("body", "Outside", 1, crew);
        Add("room", order: 1);
        Add("door", order: 3);
        Assert.Equal("room body head door", Drawn);
    }

    [Fact]
    public void Canvases_lie_above_the_world_unless_a_camera_or_the_world_holds_them()
    {
        Camera camera = Stage.Create("camera").Add<Camera>();
        Add("menu", parent: AddCanvas(CanvasKind.Overlay).Object, order: -9);
        Canvas backdrop = AddCanvas(CanvasKind.Camera);
        backdrop.Camera = camera;
        backdrop.SortingLayer = "Background";
        Add("sky", parent: backdrop.Object);
        Add("bubble", parent: AddCanvas(CanvasKind.World).Object, order: 5);
        Add("ship", order: 1);
        Assert.Equal("sky bubble ship menu", Drawn);
    }

    [Fact]
    public void A_canvas_on_another_stands_out_by_its_order_but_keeps_its_place()
    {
        Canvas menu = AddCanvas(CanvasKind.Overlay);
        Canvas window = AddCanvas(CanvasKind.Overlay);
        window.Order = 1;
        Canvas raised = Stage.Create("raised", menu.Object).Add<Canvas>();
        raised.Box.Offset = new(50, 0);
        Add("lit", parent: raised.Object).Box.Depth = -5;
        Add("dark", parent: menu.Object);
        Add("window", parent: window.Object).Box.Depth = 50;
        Assert.Equal("lit dark window", Drawn);
        raised.Order = 2;
        Assert.Equal("dark window lit", Drawn);
        Assert.Equal(new Vector2(640 + 2 * 50 - 10, 360 + 10), Stage.DrawList[2].ToScreen.Translation);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Outlines_of_a_figure_lie_below_all_its_parts(bool isInMenu)
    {
        Stage.Create("camera").Add<Camera>();
        SceneObject crew = Stage.Create("crew", isInMenu ? AddCanvas(CanvasKind.Overlay).Object : null);
        crew.Add<SortingGroup>();
        Material border = new("border");
        border.Set("_PixelOutlineWidth", 1);
        foreach (string part in new[] { "legs", "head" }) Add(part, parent: crew).Get<Image>()!.Material = border;
        bench.Run(0.02f);
        Assert.Equal([DrawKind.Rim, DrawKind.Rim, DrawKind.Sprite, DrawKind.Sprite], Stage.DrawList.Select(command => command.Kind));
    }

    private Canvas AddCanvas(CanvasKind kind)
    {
        Canvas canvas = Stage.Create(kind.ToString()).Add<Canvas>();
        canvas.Kind = kind;
        return canvas;
    }

    private SceneObject Add(string name, string layer = SortingLayers.Default, int order = 0, SceneObject? parent = null)
    {
        Image image = Stage.Create(name, parent).Add<Image>();
        image.SortingLayer = layer;
        image.Order = order;
        image.Box.Size = new(10);
        return image.Object;
    }
}
