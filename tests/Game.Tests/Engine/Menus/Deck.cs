namespace Orvane.Game.Tests.Engine.Menus;

/// <summary>A home scene that does nothing but host menus, and notes what it is told of them.</summary>
public sealed class Deck : Component, SceneControllerInterface, UIManagerInterface
{
    private const string Scene = """<Canvas component="Deck"><Box name="menus" at="fill"/><ServerBusy name="busy"/></Canvas>""";

    public List<string> Told { get; } = [];

    /// <summary>The test's own panels beside the shipped ones, in a scene that shows them.</summary>
    public static Bench Open(params (string Name, string Xml)[] panels)
    {
        Bench bench = Benches.ShippedWith([.. panels, ("Home/Scene/MainScene", Scene)]);
        bench.LoadScene("MainScene");
        return bench;
    }

    public static Deck Of(Bench bench) => bench.Stage.Find<Deck>()!;

    public SceneObject? GetMenuPanel() => Object.Find("menus");
    public SceneObject? GetUICanvas() => Object;
    public void LoadNextScene(string scene, string message, Action<SceneObject>? tell = null) => Stage.Scenes.Load(scene);
    public View? GetCamera(CameraType cameraType) => null;
    public void PanCameraToTarget(SceneObject obj) { }

    public SceneObject? OpenMenuPanel(string templateName, Action<SceneObject?>? action = null) =>
        MenuPanelController.OpenMenuPanel(templateName, GetMenuPanel());

    public void UIMenuVisible(bool isVisible, UIMenuEvent menuEvent, MenuPanel? panel)
    {
        Told.Add($"{isVisible} {menuEvent} {panel?.titleText?.Value ?? "nothing"}");
        if (isVisible && menuEvent == UIMenuEvent.Closed) panel?.MenuReturnedCallback();
    }

    public ServerLoadIcon? GetServerLoadIcon() => Object.GetBelow<ServerLoadIcon>();
    public void HandleEscapeButtonPress() => Told.Add("Escape");
    public void HandleEnterButtonPress() => Told.Add("Enter");
    public void HandleBackspaceButtonPress() => Told.Add("Backspace");
    public void HandleTabButtonPress() => Told.Add("Tab");
    public void SetUIState(bool state) { }
}
