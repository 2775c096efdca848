namespace Orvane.Game.Engine.Core.SceneRegistry;

/// <summary>What panels, popups and keys may ask of the display of the current scene. Most displays answer only a few of these.</summary>
public interface UIManagerInterface : IScenePart
{
    /// <summary>Told of each change of the panel stack, with the panel that was shown, closed or came back to the top.</summary>
    void UIMenuVisible(bool isVisible, UIMenuEvent menuEvent, MenuPanel? panel) { }

    /// <summary>Destroys the object of a closed panel, then runs the end action.</summary>
    void DestroyMenu(SceneObject menu, Action? endAction)
    {
        menu.Destroy();
        endAction?.Invoke();
    }

    /// <summary>The sign that a request is under way, in scenes that have one.</summary>
    ServerLoadIcon? GetServerLoadIcon() => null;

    /// <summary>
    /// Lets go of what the player has chosen or carries: that lies above all else. False when there is nothing.
    /// </summary>
    bool LetGo() => false;

    /// <summary>Nothing lies open any more: the player wants to leave the scene.</summary>
    void HandleEscapeButtonPress() { }
    void HandleEnterButtonPress() { }
    void HandleBackspaceButtonPress() { }
    void HandleTabButtonPress() { }

    /// <summary>
    /// Asked after a battle, before its season points are shown over the scene. True when the display shows them in its own time.
    /// </summary>
    bool BattlePassProgressUpdate() => false;

    void SetUIState(bool state) { }

    /// <summary>Something has happened there that the player should see.</summary>
    void LookAt(SceneObject item) { }

    /// <summary>Something has struck hard.</summary>
    void Shake() { }

    /// <summary>What the pointer does on a module in a room.</summary>
    void ModuleInputEvent(SceneObject module, PointerMoment type, PointerEvent data) { }

    /// <summary>The sign beside a crew member was pressed that offers their power.</summary>
    void CrewSignPressed(SceneObject crew) { }
}
