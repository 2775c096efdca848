using System.Collections.Frozen;

namespace Orvane.Game.Settings.Controls;

/// <summary>Which keys do what. Actions and axes are asked for by their names, such as "Pan Camera Left".</summary>
public sealed class OvsKeyBindings : SingletonManager<OvsKeyBindings>
{
    private static readonly PerRun<float> sensitivity = new(() => 1);

    /// <summary>How far one notch of the mouse wheel goes, in lists too.</summary>
    public static float ScrollSensitivityModifier { get => sensitivity.Value; set => sensitivity.Value = value; }

    /// <summary>The keys of each action, as long as the player has not chosen others.</summary>
    private static readonly FrozenDictionary<string, Key[]> usualKeys = new Dictionary<string, Key[]>
    {
        ["Camera Zoom (In)"] = [Key.Equal, Key.PadPlus],
        ["Camera Zoom (Out)"] = [Key.Minus, Key.PadMinus],
        ["Pan Camera Right"] = [Key.D, Key.Right],
        ["Pan Camera Left"] = [Key.A, Key.Left],
        ["Pan Camera Down"] = [Key.S, Key.Down],
        ["Pan Camera Up"] = [Key.W, Key.Up],
    }.ToFrozenDictionary();

    /// <summary>A key of the action is held, and the player isn't writing with it.</summary>
    public static bool GetButton(string action)
    {
        Stage stage = GameRun.Current.Stage;
        Keyboard keyboard = stage.Keyboard;
        if (!keyboard.IsAnyDown || stage.Selection.TakesLetters || !usualKeys.TryGetValue(action, out Key[]? keys)) return false;
        foreach (Key key in keys)
            if (keyboard.IsDown(key)) return true;
        return false;
    }

    /// <summary>A key of the action went down in this frame.</summary>
    public static bool GetButtonDown(string action) =>
        action == "Quit/Cancel" ? GameRun.Current.Stage.Keyboard.WasPressed(Key.Escape) : Pending.Noted(false);

    /// <summary>-1, 0 or 1, for an axis with a key at each end.</summary>
    public static int GetAxis(string axis) => Pending.Noted(0);

    /// <summary>Positive when the wheel turns towards the player.</summary>
    public static float GetMWheel() => -GameRun.Current.Stage.Pointer.Wheel * ScrollSensitivityModifier;
}
