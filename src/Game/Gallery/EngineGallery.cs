namespace Orvane.Game.Gallery;

/// <summary>
/// Shows every popup, panel and list of the engine's folders with believable content, for those who look at them: "tools/view
/// EngineGallery --click Question" draws one. Each folder has a file of its own here.
/// </summary>
public sealed partial class EngineGallery : Component
{
    private SceneObject pieces = null!, stage = null!;
    private Template pieceTemplate = null!;

    protected override void Start()
    {
        foreach ((string name, Action show) in ((string, Action)[])[.. Menus(), .. Popups(), .. Tools()])
        {
            Button button = pieceTemplate.Create<Button>(pieces);
            button.Object.Name = name;
            button.Object.GetBelow<Text>()!.Value = name;
            button.Click = show;
        }
    }

    private T Create<T>(string template) where T : Component => Stage.Templates.Create(template, stage).GetBelow<T>()!;
}
