using System.Text;
using Orvane.Headless;

namespace Orvane.Runtime.Tests;

public sealed class SpriteTests
{
    private readonly Bench bench = Benches.WithFiles(("art/index.json", """
        {
          "effect/fire": {"page":"effects-1.png","area":[10,20,48,16],"frames":3,"framesPerSecond":10},
          "item/mug/16": {"page":"items-1.png","area":[0,0,16,16]},
          "item/mug/32": {"page":"items-1.png","area":[16,0,32,32]},
          "offer/mug/2": {"page":"items-1.png","area":[48,0,100,50]},
          "ui/card": {"page":"effects-1.png","area":[0,0,48,96],"frames":1,"border":8,"points":{"slices":[8,24,9,54],"tip":[3,4]}}
        }
        """u8.ToArray()));

    [Theory]
    [InlineData("effect/fire", 10)]
    [InlineData("effect/fire#1", 10)]
    [InlineData("effect/fire#3", 42)]
    [InlineData("effect/fire#4", null)]
    [InlineData("effect/fire#0", null)]
    [InlineData("effect/smoke#1", null)]
    public void A_frame_of_a_strip_is_found_by_its_number(string name, int? left) =>
        Assert.Equal(left, (int?)bench.Stage.Sprites.Find(name)?.Source.X);

    [Fact]
    public void A_strip_runs_at_its_own_speed_and_starts_again()
    {
        Sprite fire = bench.Stage.Sprites.Find("effect/fire")!;
        Assert.Equal([10, 26, 42, 10], new[] { 0, 0.15, 0.25, 0.31 }.Select(time => (int)fire.At(time).Source.X));
        Assert.Equal(new Rect(10, 20, 16, 16), fire.Source);
    }

    [Fact]
    public void A_picture_knows_its_rim_its_places_and_its_page()
    {
        Sprite card = bench.Stage.Sprites.Find("ui/card")!;
        Assert.Equal(new Insets(8, 24, 9, 54), card.Borders);
        Assert.Equal([3, 4], card.Points["tip"]);
        Assert.Same(bench.Stage.Sprites.Find("effect/fire")!.Texture, card.Texture);
    }

    [Theory]
    [InlineData("item/mug/32", 32, "item/mug/32", 32)]
    [InlineData("item/mug/32", 28, "item/mug/32", 32)]
    [InlineData("item/mug/32", 20, "item/mug/16", 16)]
    [InlineData("item/mug/16", 30, "item/mug/32", 32)]
    [InlineData("item/mug/16", 38, "item/mug/32", 32)]
    [InlineData("item/mug/16", 68, "item/mug/32", 64)]
    [InlineData("item/mug/16", 8, "item/mug/16", 8)]
    [InlineData("offer/mug/2", 90, "offer/mug/2", 90)]
    [InlineData("offer/mug/2", 96, "offer/mug/2", 100)]
    public void A_picture_in_a_place_keeps_its_pixels_whole_if_it_can(string name, float place, string shown, float size)
    {
        Image image = bench.Stage.Create("picture", bench.Stage.Create("canvas").Add<Canvas>().Object).Add<Image>();
        image.Sprite = bench.Stage.Sprites.Find(name);
        image.KeepsAspect = true;
        image.Box.Size = new(place);
        bench.Run(0.1f);
        DrawCommand command = Assert.Single(bench.Stage.DrawList, command => command.Sprite != null);
        Assert.Equal((shown, size), (command.Sprite!.Name, command.Size.X));
    }

    [Theory]
    [InlineData("{ \"a\": {\"area\":[1]} }")]
    [InlineData("{ \"a\": ")]
    public void A_broken_index_is_told_once_and_the_game_goes_on(string index)
    {
        Bench broken = Benches.WithFiles(("art/index.json", Encoding.UTF8.GetBytes(index)));
        Assert.Null(broken.Stage.Sprites.Find("a"));
        Assert.Null(broken.Stage.Sprites.Find("b"));
        Assert.Contains("art/index.json", Assert.Single(broken.Log).Text);
    }
}
