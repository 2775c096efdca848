/*
 * Builds small scenes on a bench, runs frames and inspects the resulting draw commands. Changes to
 * objects show up only in the next frame, so tests either run one themselves or read Only, which
 * does. They cover tints, masks and clipping, materials, sprite strips, failing drawables and
 * memory use. A camera is created first in the tests that expect commands.
 */
using System.Numerics;
using Orvane.Headless;

namespace Orvane.Runtime.Tests;

public sealed class DrawListTests
{
    private readonly Bench bench = Benches.With();
    private Stage Stage => bench.Stage;

    /// <summary>
    /// Reading this runs a frame of 0.02 seconds and fails unless exactly one command results. Two
    /// reads are two frames, which matters for whatever changes with time.
    /// </summary>
    private DrawCommand Only
    {
        get
        {
            bench.Run(0.02f);
            return Assert.Single(Stage.DrawList);
        }
    }

    [Fact]
    public void Tints_and_opacities_multiply_down_the_tree()
    {
        Stage.Create("camera").Add<Camera>();
        SceneObject ship = Stage.Create("ship");
        SceneObject layer = Stage.Create("layer", ship);
        SceneObject crew = Stage.Create("crew", layer);
        Image part = AddImage(crew);
        layer.Alpha = 0.5f;
        crew.Alpha = 0.4f;
        part.Color = Color.White with { A = 0.8f };
        // The layer, the crew and the image's own color multiply: 0.5 * 0.4 * 0.8 = 0.16.
        Assert.Equal(0.16f, Only.Tint.A, 0.001f);
        layer.Tint = new(1, 0, 0);
        Assert.Equal((1, 0), (Only.Tint.R, Only.Tint.G));
        // This drops what comes from above, the layer's red tint as well as its opacity, leaving
        // 0.4 * 0.8 = 0.32.
        crew.FadesAlone = true;
        Assert.Equal(0.32f, Only.Tint.A, 0.001f);
        Assert.Equal(1, Only.Tint.G);
        crew.FadesAlone = false;
        // Under the ship, which is still opaque, the layer no longer counts, so the result is 0.32
        // again.
        crew.MoveTo(ship);
        Assert.Equal(0.32f, Only.Tint.A, 0.001f);
        ship.Alpha = 0;
        bench.Run(0.02f);
        Assert.Empty(Stage.DrawList);
        // Even a parent at zero opacity doesn't hide an object that fades alone.
        crew.FadesAlone = true;
        Assert.Equal(0.32f, Only.Tint.A, 0.001f);
    }

    [Fact]
    public void What_lies_outside_its_masks_or_the_screen_is_not_drawn()
    {
        Stage.Create("camera").Add<Camera>();
        SceneObject window = Stage.Create("window");
        window.Box.Size = new(100);
        window.Add<Mask>();
        Image image = AddImage(window);
        image.Box.Offset = new(50, 0);
        // The window is centered on a screen of 1280 by 720, so its left edge is (1280 - 100) / 2
        // = 590 and its top 310. The image spans 45 to 55 from the center and still crosses the
        // mask's edge at 50.
        Assert.Equal(new Rect(590, 310, 100, 100), Only.Clip);
        // Now it spans 55 to 65, wholly outside the mask.
        image.Box.Offset = new(60, 0);
        bench.Run(0.02f);
        Assert.Empty(Stage.DrawList);
        // Out of the window, only the screen can hide it: at 655 it begins at 650, beyond the half
        // width of 640.
        image.Object.MoveTo(Stage.Scenes.Active);
        image.Box.Offset = new(655, 0);
        bench.Run(0.02f);
        Assert.Empty(Stage.DrawList);
    }

    [Fact]
    public void What_opens_above_a_list_is_not_cut_off_by_it()
    {
        Stage.Create("camera").Add<Camera>();
        SceneObject list = Stage.Create("list");
        list.Box.Size = new(100);
        list.Add<Mask>();
        Canvas note = Stage.Create("note", list).Add<Canvas>();
        note.Kind = CanvasKind.World;
        // Without this, the image at 200 would be cut off by the list, which ends at 50. The clip
        // is then the whole screen, and mask 0 stands for none.
        note.LeavesMasks = true;
        AddImage(note.Object).Box.Offset = new(200, 0);
        Assert.Equal((new Rect(0, 0, 1280, 720), 0), (Only.Clip, Only.Mask));
    }

    [Fact]
    public void Shapes_cut_off_what_is_below_them_one_within_the_other()
    {
        Stage.Create("camera").Add<Camera>();
        Sprite hull = Strip(1);
        Sprite porthole = Strip(1);
        SceneObject ship = AddMask(hull, Stage.Scenes.Active);
        SceneObject cabin = AddMask(porthole, ship);
        AddImage(cabin);
        // A command names only its innermost mask; that one names the mask around it, and so on
        // until 0. The order must be porthole, then hull.
        int inner = Only.Mask;
        int outer = Stage.DrawList.Mask(inner).Mask;
        Assert.Equal((porthole, hull, 0),
            (Stage.DrawList.Mask(inner).Sprite, Stage.DrawList.Mask(outer).Sprite, Stage.DrawList.Mask(outer).Mask));

        SceneObject AddMask(Sprite shape, SceneObject parent)
        {
            SceneObject item = Stage.Create("mask", parent);
            item.Box.Size = new(50);
            item.Add<Mask>().Shape = shape;
            return item;
        }
    }

    [Fact]
    public void A_sprite_has_its_own_values_before_those_it_shares()
    {
        Stage.Create("camera").Add<Camera>();
        Image part = AddImage(Stage.Scenes.Active);
        part.Values.Set("_PixelOutlineWidth", 2);
        // With no material set, an outline width alone has no effect.
        Assert.True(Effect().IsPlain);
        part.Material = new("border");
        part.Material.Set("_PixelOutlineWidth", 1);
        part.Material.Set("_PixelOutlineColor", new Color(1, 0.5f, 0));
        SpriteEffect effect = Effect();
        // The image's own width of 2 wins over the material's 1, while the color, which only the
        // material has, still comes through.
        Assert.Equal((2, 0.5f), (effect.OutlineWidth, effect.OutlineColor.G));

        SpriteEffect Effect() => new(Only.Material, Only.Values);
    }

    [Fact]
    public void Materials_are_described_in_one_file_and_shared_by_name()
    {
        // This needs a bench of its own, as materials are read from a template file named
        // "materials".
        Stage stage = Benches.With(("T", "<Image material=\"Gold\"/>"), ("Bad", "<Image material=\"Silver\"/>"),
            ("materials", "<Materials><Material name=\"Gold\" adds=\"true\" _MetalFade=\"0.25\" _Color=\"#ff0000\"/></Materials>")).Stage;
        Material gold = stage.Templates.Create("T").Get<Image>()!.Material!;
        SpriteEffect effect = new(gold, null);
        Assert.Equal((true, 0.25f, new Color(1, 0, 0)), (gold.Adds, effect.Metal, effect.Tint));
        // Only the last piece of a path counts, and the shared instance is returned, not a copy.
        Assert.Same(gold, stage.Templates.FindMaterial("Texture/UltimateMaterial/Gold"));
        Assert.Equal(["templates/Bad.xml(1): material=\"Silver\": no such material"], stage.Templates.Check());
    }

    [Fact]
    public void A_strip_shows_the_frame_asked_for_or_runs_by_itself()
    {
        Stage.Create("camera").Add<Camera>();
        Image fire = AddImage(Stage.Scenes.Active);
        fire.Sprite = Strip(4);
        fire.KeepsSize = true;
        // Frames lie side by side, so frame 2 starts at 2 * 8 = 16. Keeping its size, the sprite
        // is drawn at 8 by 6 and not at the image's 10 by 10.
        fire.Frame = 2;
        Assert.Equal((new Rect(16, 0, 8, 6), new Vector2(8, 6)), (Only.Sprite!.Source, Only.Size));
        fire.Plays = true;
        // Sixty reads take 1.2 seconds, about 12 steps at 10 frames per second, enough to go round
        // the four frames several times.
        Assert.Equal(4, Enumerable.Range(0, 60).Select(_ => Only.Sprite).Distinct().Count());
    }

    [Fact]
    public void One_that_fails_to_draw_itself_leaves_the_others_alone()
    {
        List<string> errors = [];
        Stage.OnError = error => errors.Add(error.Message);
        Stage.Create("camera").Add<Camera>();
        Stage.Create("broken").Add<Broken>();
        AddImage(Stage.Scenes.Active);
        // The image must still be drawn after the failure. This is the only read, so one frame
        // runs and one error is expected.
        Assert.Equal(DrawKind.Sprite, Only.Kind);
        Assert.Equal("broken", Assert.Single(errors));
    }

    private sealed class Broken : Drawable
    {
        protected override void Draw(in Brush brush) => throw new InvalidOperationException("broken");
    }

    [Fact]
    public void A_quiet_frame_allocates_nothing()
    {
        Stage.Create("camera").Add<Camera>();
        SceneObject panel = Stage.Create("panel", Stage.Create("canvas").Add<Canvas>().Object);
        // Mixes canvas and scene parents, reversed sorting, nested images and masks, so that
        // sorting and clipping have real work in the measured frames.
        for (int i = 0; i < 50; i++)
        {
            SceneObject item = AddImage(i % 2 == 0 ? panel : Stage.Scenes.Active).Object;
            item.Add<SortingGroup>().Order = -i;
            item.Add<Mask>().Shape = Strip(1);
            AddImage(item).Order = i % 3;
        }
        // Of up to ten measured seconds, one without any allocation is enough.
        bench.AssertQuiet();
    }

    /// <summary>
    /// Gives an image of 10 by 10, the size the edge positions in the tests are worked out from.
    /// </summary>
    private Image AddImage(SceneObject parent)
    {
        Image image = Stage.Create("image", parent).Add<Image>();
        image.Box.Size = new(10);
        return image;
    }

    /// <summary>
    /// The rectangle is the first frame only; the others follow from the count.
    /// </summary>
    private static Sprite Strip(int frames) =>
        new("strip", new Texture("strip.png"), new(0, 0, 8, 6)) { FrameCount = frames, FramesPerSecond = 10 };
}
