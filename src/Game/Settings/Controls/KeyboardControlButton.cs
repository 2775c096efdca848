using System.Collections;
using System.Collections.Frozen;

namespace Orvane.Game.Settings.Controls;

/// <summary>Takes the keys that the player presses for one place of an action: a modifier, another key, or both.</summary>
public sealed class KeyboardControlButton : Component
{
    private static readonly FrozenSet<Key> bannedKeys = [Key.Escape, Key.Enter, Key.System, Key.RightSystem];

    /// <summary>No action has one of them: pressed alone, they leave the place empty as the banned keys do.</summary>
    private static readonly PointerButton[] mouseButtons = Enum.GetValues<PointerButton>();

    private static readonly FrozenSet<Key> modifierKeys =
        [Key.CapsLock, Key.Tab, Key.Control, Key.Alt, Key.Shift, Key.RightControl, Key.RightAlt, Key.RightShift];

    /// <summary>Gets the combination; an empty one when only keys were pressed that cannot be chosen.</summary>
    public Action<Key[]>? OnKeyCapture;

    public string ActionName = "";

    /// <summary>The first of the action's two places.</summary>
    public bool Primary;

    private bool listeningForKey;

    public void ListenKeyPresses()
    {
        if (!listeningForKey) Run(StartKeyListen());
    }

    protected override void OnDisable() => Listen(false);

    private IEnumerator StartKeyListen()
    {
        Listen(true);
        AlertController.ShowWaitPanel("{0}\r\nPrimary Key: {1}\r\nPress your desired new key(s).".Translate(ActionName.Translate(),
            $"{Primary}".Translate()), showLoadIcon: false);
        List<Key> pressedKeys = [];
        Key? keyCodeModifier = null, keyCodeAction = null;
        for (bool waitingForKey = true; waitingForKey || pressedKeys.Count > 0 || mouseButtons.Any(Stage.Pointer.IsDown);)
        {
            yield return null;
            if (mouseButtons.Any(Stage.Pointer.WasPressed)) waitingForKey = false;
            foreach (Key key in KeyCodes.Keys)
            {
                if (Stage.Keyboard.WasPressed(key))
                {
                    pressedKeys.Add(key);
                    waitingForKey = false;
                }
                if (!Stage.Keyboard.WasReleased(key) || !pressedKeys.Remove(key) || bannedKeys.Contains(key)) continue;
                if (modifierKeys.Contains(key)) keyCodeModifier = key;
                else keyCodeAction = key;
            }
        }
        Listen(false);
        OnKeyCapture?.Invoke([.. new[] { keyCodeModifier, keyCodeAction }.OfType<Key>()]);
    }

    private void Listen(bool isOn)
    {
        if (listeningForKey == isOn) return;
        listeningForKey = isOn;
        OvsKeyBindings.IsCapturing = isOn;
        if (!isOn) AlertController.HideWaitPanel();
    }
}
