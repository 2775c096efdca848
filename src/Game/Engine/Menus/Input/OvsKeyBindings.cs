namespace Orvane.Game.Engine.Menus.Input;

/// <summary>Which keys do what. Actions and axes are asked for by their names, such as "Pan Camera Left".</summary>
public sealed partial class OvsKeyBindings : SingletonManager<OvsKeyBindings>, IOutlivesPlayer
{
    private const string Cancel = "Quit/Cancel";

    private static readonly PerRun<float> sensitivity = new(() => 1);
    private static readonly PerRun<bool> capturing = new();

    /// <summary>How far one notch of the mouse wheel goes, in lists too.</summary>
    public static float ScrollSensitivityModifier { get => sensitivity.Value; set => sensitivity.Value = value; }

    /// <summary>The player is choosing keys: until then none of them does anything.</summary>
    public static bool IsCapturing { get => capturing.Value; internal set => capturing.Value = value; }

    /// <summary>The keys of the action are held, and the player isn't writing with them.</summary>
    public static bool GetButton(string action) => GetButtonAction(action, static (keyboard, key) => keyboard.IsDown(key));

    /// <summary>True in the frame in which the action's keys went down.</summary>
    public static bool GetButtonDown(string action) => GetButtonAction(action, static (keyboard, key) => keyboard.WasPressed(key));

    /// <summary>True in the frame in which the action's keys were let go.</summary>
    public static bool GetButtonUp(string action) => GetButtonAction(action, static (keyboard, key) => keyboard.WasReleased(key));

    /// <summary>-1, 0 or 1, for an axis with an action at each end.</summary>
    public static int GetAxis(string axis)
    {
        if (!Instance.AxisMap.TryGetValue(axis, out OvsKeyInputAxis? ends)) return 0;
        return GetButton(ends.Negative) ? -1 : GetButton(ends.Positive) ? 1 : 0;
    }

    /// <summary>Positive when the wheel turns towards the player.</summary>
    public static float GetMWheel() => -GameRun.Current.Stage.Pointer.Wheel * ScrollSensitivityModifier;

    public static string GetDescription(Key key) => KeyCodes.Describe(key);

    /// <summary>All keys of one of the action's combinations pass the test.</summary>
    private static bool GetButtonAction(string action, Func<Keyboard, Key, bool> test)
    {
        Stage stage = GameRun.Current.Stage;
        // Who writes can still leave.
        if (IsCapturing || stage.Selection.TakesLetters && action != Cancel || !Instance.Map.TryGetValue(action, out OvsKeyInput? keys))
            return false;
        return AllPass(keys.Primary) || AllPass(keys.Secondary);

        bool AllPass(Key[] combination)
        {
            foreach (Key key in combination)
                if (!test(stage.Keyboard, key)) return false;
            return combination.Length > 0;
        }
    }
}
