/*
 * Checks how SceneViewManager picks a background and gathers the sprites that float over it. The
 * tests read a small table into the shared manager, choose a background by kind and time, by a
 * forced id or directly, and look at what the manager then holds.
 */
using Orvane.Game.Net.Transport;

namespace Orvane.Game.Tests.Engine.Media;

public sealed class SceneViewManagerTests
{
    private const string Backgrounds = """
        <Backgrounds>
          <Background BackgroundId="1" BackgroundType="Main"/>
          <Background BackgroundId="2" BackgroundType="Battle"/>
          <Background BackgroundId="3" BackgroundType="Both"/>
          <Background BackgroundId="4" BackgroundType="Main" CloseObjectSpriteId="5,0,99999"/>
          <Background BackgroundId="3" BackgroundType="Special"/>
        </Backgrounds>
        """;

    public SceneViewManagerTests() => Benches.With();

    private static SceneViewManager Views => SceneViewManager.Instance;

    /// <summary>
    /// With 0 forced, kind and time decide, and a background for Both serves Main and Battle alike.
    /// A forced 3 is in the table twice and the Special row wins; 12 is in no row and leaves no
    /// background.
    /// </summary>
    [Theory]
    [InlineData(0, BackgroundType.Main, 35.9, 1, BackgroundType.Main)]
    [InlineData(0, BackgroundType.Main, 44, 3, BackgroundType.Both)]
    [InlineData(0, BackgroundType.Battle, 0, 3, BackgroundType.Both)]
    [InlineData(3, BackgroundType.Main, 0, 3, BackgroundType.Special)]
    [InlineData(12, BackgroundType.Main, 0, null, null)]
    public void A_scene_has_the_same_background_at_the_same_time(int forced, BackgroundType type, double interval,
        int? id, BackgroundType? chosen)
    {
        Views.Read(Backgrounds);
        // Reading the table again changes nothing.
        Views.Read(Backgrounds);
        SettingsManager.Instance.settings.BackgroundDesignId = forced;
        Views.SetRandomBackground(type, interval);
        Assert.Equal((id, chosen), (Views.CurrentOvBackground?.BackgroundDesignId, Views.CurrentOvBackground?.BackgroundType));
        // The table has five rows, and reading it twice makes ten entries.
        Assert.Equal(10, Views.GetBackgroundList().Count);
    }

    [Fact]
    public void What_floats_by_has_a_gap_where_a_picture_is_missing()
    {
        SpriteManager.Instance.Read("""<Sprites><Sprite SpriteId="5"/></Sprites>""");
        Views.Read(Backgrounds);
        Views.CurrentOvBackground = Views.GetBackgroundById(4);
        Views.PopulateSprites();
        Views.PopulateSprites();
        // Only sprite 5 was read in. The 0 and the 99999 keep their places as null, and filling
        // the lists twice does not double them.
        Assert.Equal([5, null, null], Views.closeSprites.Select(sprite => sprite?.SpriteId));
        Assert.Empty(Views.farSprites);
    }
}
