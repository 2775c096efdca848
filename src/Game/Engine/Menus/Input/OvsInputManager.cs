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
        if (keys.WasPressed(Key.Enter)) Scene?.HandleEnterButtonPress();
        if (keys.WasPressed(Key.Backspace)) Scene?.HandleBackspaceButtonPress();
        if (keys.WasPressed(Key.Tab)) Scene?.HandleTabButtonPress();
    }

    protected override void Awake() => Stage.Templates.Create(nameof(WholeTextHint), Object);

    protected override void Update() => HandleKeyInputs();

    private static UIManagerInterface? Scene => GameController.CurrentUIManager;

    /// <summary>One press ends one thing, the topmost.</summary>
    private void GoBack()
    {
        // An open list hears of the key after all updates and closes itself.
        if (Stage.FindAll<Dropdown>().Any(static list => list.IsOpen)) return;
        bool isWriting = Stage.Selection.TakesLetters;
        // Whoever has chosen a letter for this writes it here.
        if (isWriting && !Stage.Keyboard.WasPressed(Key.Escape)) return;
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
        else if (isWriting) return;
        else if (Scene is not { } scene || scene.LetGo() || BackKey.Press(((Component)scene).Object)) return;
        else scene.HandleEscapeButtonPress();
    }
}
