namespace Orvane.Game.Adventure.Story;

/// <summary>A mission told as a story with choices.</summary>
public sealed class StorySceneController : TempSingleton<StorySceneController>, SceneControllerInterface, UIManagerInterface
{
    private static readonly PerRun<Request> next = new(() => new());

    /// <summary>What the scene plays when it is loaded.</summary>
    public static MissionDesign? currentMission { get => next.Value.Mission; set => next.Value.Mission = value; }

    /// <summary>The message that brought the mission.</summary>
    public static int? currentMissionMessageId { get => next.Value.MessageId; set => next.Value.MessageId = value; }

    /// <summary>The mission came by surprise, and looks so.</summary>
    public static bool isSurpriseMission { get => next.Value.IsSurprise; set => next.Value.IsSurprise = value; }

    /// <summary>A developer plays a single event of any mission instead.</summary>
    public static bool testMission { get => next.Value.IsTest; set => next.Value.IsTest = value; }

    public static int testMissionDesignId { get => next.Value.TestDesignId; set => next.Value.TestDesignId = value; }
    public static int testMissionEventId { get => next.Value.TestEventId; set => next.Value.TestEventId = value; }

    public SceneObject? GetMenuPanel() => Pending.Noted<SceneObject?>(null);
    public SceneObject? GetUICanvas() => Pending.Noted<SceneObject?>(null);

    public void LoadNextScene(string scene, string message, SceneLoad? operation = null)
    {
        Pending.Note();
        SharedManager.Instance.GoToSceneAsync(scene, message, operation: operation);
    }

    public View? GetCamera(CameraType cameraType) => Pending.Noted<View?>(null);
    public void PanCameraToTarget(SceneObject obj) => Pending.Note();

    public void UpdateUI() => Pending.Note();
    public SceneObject? OpenMenuPanel(string templateName, Action<SceneObject?>? action = null) => Pending.Noted<SceneObject?>(null);
    public void UIMenuVisible(bool isVisible, UIMenuEvent menuEvent, MenuPanel? panel) => Pending.Note();

    public ServerLoadIcon? GetServerLoadIcon() => Pending.Noted<ServerLoadIcon?>(null);
    public void UpdateAllResourcePanels() => Pending.Note();
    public void HandleEscapeButtonPress() => Pending.Note();
    public void HandleEnterButtonPress() => Pending.Note();
    public void HandleBackspaceButtonPress() => Pending.Note();
    public void HandleTabButtonPress() => Pending.Note();
    public void BattlePassProgressUpdate() => Pending.Note();
    public void SetUIState(bool state) => Pending.Note();

    private sealed class Request
    {
        public MissionDesign? Mission;
        public int? MessageId;
        public bool IsSurprise, IsTest;
        public int TestDesignId, TestEventId;
    }
}
