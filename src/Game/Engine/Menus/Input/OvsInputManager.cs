namespace Orvane.Game.Engine.Menus.Input;

/// <summary>Leads the keys of each frame to whoever is on top: a popup, a menu or the scene.</summary>
public sealed class OvsInputManager : Singleton<OvsInputManager>
{
    private static readonly PerRun<bool> backKeyTest = new();

    /// <summary>Counts as one press of the key that cancels.</summary>
    public static bool backKeyPressedTest { get => backKeyTest.Value; set => backKeyTest.Value = value; }

    public void HandleKeyInputs()
    {
        if (AlertController.GetTransitionProgress() > 0 || OvsKeyBindings.IsCapturing) return;
        if (backKeyPressedTest || OvsKeyBindings.GetButtonDown("Quit/Cancel"))
        {
            backKeyPressedTest = false;
            GoBack();
        }
        Keyboard keys = Stage.Keyboard;
        bool isEnter = keys.WasPressed(Key.Enter) || keys.WasPressed(Key.PadEnter);
        if (keys.WasPressed(Key.F11) || isEnter && (keys.IsDown(Key.Alt) || keys.IsDown(Key.RightAlt)))
        {
            PCConfiguration.Instance.ToggleFullScreen();
            keys.UsePresses();
            return;
        }
        if ((isEnter || keys.WasPressed(Key.Space)) && !GoOn(isSpace: !isEnter) && keys.WasPressed(Key.Enter))
            Scene?.HandleEnterButtonPress();
        if (keys.WasPressed(Key.Backspace)) Scene?.HandleBackspaceButtonPress();
        if (keys.WasPressed(Key.Tab)) Scene?.HandleTabButtonPress();
    }

    protected override void Awake() => Stage.Templates.Create(nameof(WholeTextHint), Object);

    protected override void Update() => HandleKeyInputs();

    private static UIManagerInterface? Scene => GameController.CurrentUIManager;

    /// <summary>Popups hear of the key themselves, and so does whoever writes.</summary>
    private bool GoOn(bool isSpace)
    {
        if (AlertController.CoversScreen || Stage.Selection.TakesLetters) return false;
        if (GameHooks.Current.TurnPage()) return true;
        return EnterKey.Press(MenuPanelController.GetVisibleMenuPanel()?.Object ?? Stage.Scenes.Active, isSpace);
    }

    /// <summary>One press ends one thing, the topmost.</summary>
    private void GoBack()
    {
        bool isEscape = Stage.Keyboard.WasPressed(Key.Escape), isWriting = Stage.Selection.TakesLetters;
        if (Stage.FindAll<Dropdown>().FirstOrDefault(static list => list.IsOpen) is { } open)
        {
            // Of Escape an open list hears after all updates, and closes itself.
            if (!isEscape) open.Hide();
            return;
        }
        // Whoever has chosen a letter for this writes it here.
        if (isWriting && !isEscape && KeyCodes.Keys.Any(key => IsForText(key) && Stage.Keyboard.WasPressed(key))) return;
        if (AlertController.IsOptionalAlertOpen()) AlertController.CloseOptionalAlert();
        else if (AlertController.IsEnforcedAlertOpen() || AlertController.CloseUnaskedAlert()) return;
        else if (GameHooks.Current.EndTip()) return;
        else if (MenuPanelController.IsMenuPanelOpen)
        {
            if (GameHooks.Current.AreShortcutsDisabled) MenuPanelController.LeaveMenu();
            else MenuPanelController.GoBack();
        }
        else if (UIHierarchyController.NumberOfElementsInHierarchy() > 0) UIHierarchyController.RemoveTopHierarchyElement();
        // The field leaves itself: on a screen that is all.
        else if (isWriting && isEscape) return;
        else if (Scene is not { } scene || scene.LetGo() || BackKey.Press(((Component)scene).Object)) return;
        else scene.HandleEscapeButtonPress();
    }

    private static bool IsForText(Key key) => key is < Key.Escape or > Key.Escape and <= Key.End or >= Key.Pad0 and <= Key.PadEqual;
}
