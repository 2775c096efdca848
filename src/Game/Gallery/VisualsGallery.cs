using System.Globalization;

namespace Orvane.Game.Gallery;

/// <summary>
/// Shows animations, crew figures, ships' flames, the sky and the widgets of <c>Visuals</c>, for those who look at them:
/// "tools/view VisualsGallery --click Crew" draws one page.
/// </summary>
public sealed partial class VisualsGallery : Component
{
    private SceneObject pages = null!, stage = null!;

    protected override void Start()
    {
        foreach ((string name, Action show) in new (string, Action)[]
        {
            ("Crew", ShowCrew),
            ("Animations", ShowAnimations),
            ("Ship", ShowShip),
            ("Sky", ShowSky),
            ("Widgets", ShowWidgets),
            ("Tools", ShowTools),
        })
        {
            Button button = Stage.Templates.Create("OptionButton", pages).Get<Button>()!;
            button.Object.Name = name;
            button.Object.GetBelow<Text>()!.Value = name;
            button.Click = () =>
            {
                SharedManager.Instance.DestroyAllChildObjects(stage);
                show();
            };
        }
    }

    /// <summary>A drawn picture as the game's table would have it.</summary>
    internal static SpriteDesign Picture(string name)
    {
        if (SpriteManager.GetSpriteByKey(name) is { } known) return known;
        Vector2 size = GameRun.Current.Stage.Sprites.Find(name)!.Source.Size;
        int id = 1 + SpriteManager.Instance.GetSpriteDictionaryById().Keys.Max();
        SpriteManager.Instance.ParseSprite(string.Create(CultureInfo.InvariantCulture,
            $"<Sprite SpriteId=\"{id}\" SpriteKey=\"{name}\" Width=\"{size.X}\" Height=\"{size.Y}\"/>"));
        return SpriteManager.GetSpriteByKey(name)!;
    }

    private Tiles Tiles(Vector2 tile)
    {
        SceneObject all = Stage.Create("tiles", stage);
        all.Box.AnchorMin = default;
        all.Box.AnchorMax = Vector2.One;
        all.Box.Extent = default;
        Tiles tiles = all.Add<Tiles>();
        tiles.Tile = tile;
        return tiles;
    }
}
