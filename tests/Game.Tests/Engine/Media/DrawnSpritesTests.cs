/*
 * Checks that every sprite key known to DrawnSprites leads to a drawn picture and not to the
 * stage's placeholder.
 */
namespace Orvane.Game.Tests.Engine.Media;

public sealed class DrawnSpritesTests
{
    [Fact]
    public void Every_sprite_that_the_game_asks_for_has_been_drawn()
    {
        Bench bench = Benches.Shipped();
        DrawnSprites sprites = new(bench.Stage);
        Assert.DoesNotContain(sprites.Keys, key => sprites.Find(key) == bench.Stage.Sprites.Missing);
        Assert.Equal("ui/icon/trophy", sprites.Find("iconTrophy")?.Name);
        Assert.Equal("badge/merge/3/48", sprites.Find(21392)?.Name);
        // An unknown number gives null, not the placeholder.
        Assert.Null(sprites.Find(0));
        Assert.Empty(bench.Log);
    }
}
