namespace Orvane.Game.Visuals.Gallery;

/// <summary>
/// Shows animations, crew figures, ships' flames, the sky and the widgets of this folder, for those who look at them:
/// "tools/view VisualsGallery --click Crew" draws one page.
/// </summary>
public sealed partial class VisualsGallery : Component
{
    private SceneObject pages = null!, stage = null!;

    protected override void Start()
    {
        foreach ((string name, Action show) in ((string, Action)[])[("Crew", ShowCrew), ("Animations", ShowAnimations)])
        {
            Button button = Stage.Templates.Create("OptionButton", pages).Get<Button>()!;
            (button.Object.Name, button.Object.GetBelow<Text>()!.Value) = (name, name);
            button.Click = () =>
            {
                SharedManager.Instance.DestroyAllChildObjects(stage);
                show();
            };
        }
    }

    private Tiles Tiles(Vector2 tile)
    {
        SceneObject all = Stage.Create("tiles", stage);
        (all.Box.AnchorMin, all.Box.AnchorMax, all.Box.Extent) = (default, Vector2.One, default);
        Tiles tiles = all.Add<Tiles>();
        tiles.Tile = tile;
        return tiles;
    }
}
