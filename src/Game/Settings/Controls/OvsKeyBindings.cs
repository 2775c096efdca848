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
        ["Change Weapon Page (Previous)"] = [Key.PageUp],
        ["Change Weapon Page (Next)"] = [Key.PageDown],
        ["Weapon 1"] = [Key.Digit1],
        ["Weapon 2"] = [Key.Digit2],
        ["Weapon 3"] = [Key.Digit3],
        ["Weapon 4"] = [Key.Digit4],
        ["Weapon 5"] = [Key.Digit5],
        ["Weapon 6"] = [Key.Digit6],
        ["Weapon 7"] = [Key.Digit7],
        ["Weapon 8"] = [Key.Digit8],
        ["Weapon 9"] = [Key.Digit9],
        ["Weapon 10"] = [Key.Digit0],
        ["Camera Zoom (In)"] = [Key.Equal, Key.PadPlus],
        ["Camera Zoom (Out)"] = [Key.Minus, Key.PadMinus],
        ["Pan Camera Right"] = [Key.D, Key.Right],
        ["Pan Camera Left"] = [Key.A, Key.Left],
        ["Pan Camera Down"] = [Key.S, Key.Down],
        ["Pan Camera Up"] = [Key.W, Key.Up],
    }.ToFrozenDictionary();

    /// <summary>A key of the action is held, and the player isn't writing with it.</summary>
    public static bool GetButton(string action) => GameRun.Current.Stage.Keyboard.IsAnyDown && Is(action, static (keyboard, key) => keyboard.IsDown(key));

    /// <summary>A key of the action went down in this frame.</summary>
    public static bool GetButtonDown(string action) => action == "Quit/Cancel" ? GameRun.Current.Stage.Keyboard.WasPressed(Key.Escape)
        : Is(action, static (keyboard, key) => keyboard.WasPressed(key));

    /// <summary>-1, 0 or 1, for an axis with a key at each end.</summary>
    public static int GetAxis(string axis) => Pending.Noted(0);

    /// <summary>Positive when the wheel turns towards the player.</summary>
    public static float GetMWheel() => -GameRun.Current.Stage.Pointer.Wheel * ScrollSensitivityModifier;

    private static bool Is(string action, Func<Keyboard, Key, bool> state)
    {
        Stage stage = GameRun.Current.Stage;
        if (stage.Selection.TakesLetters || !usualKeys.TryGetValue(action, out Key[]? keys)) return false;
        foreach (Key key in keys)
            if (state(stage.Keyboard, key)) return true;
        return false;
    }
}
