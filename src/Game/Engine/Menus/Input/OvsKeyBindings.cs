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

    /// <summary>True in the frame in which the last of the action's keys went down.</summary>
    public static bool GetButtonDown(string action) => GetButtonAction(action, static (keyboard, key) => keyboard.WasPressed(key),
        static (keyboard, key) => keyboard.IsDown(key));

    /// <summary>-1, 0 or 1, for an axis with an action at each end.</summary>
    public static int GetAxis(string axis)
    {
        if (!Instance.AxisMap.TryGetValue(axis, out OvsKeyInputAxis? ends)) return 0;
        return GetButton(ends.Negative) ? -1 : GetButton(ends.Positive) ? 1 : 0;
    }

    /// <summary>Positive when the wheel turns towards the player.</summary>
    public static float GetMWheel() => AlertController.CoversScreen ? 0 : -GameRun.Current.Stage.Pointer.Wheel * ScrollSensitivityModifier;

    public static string GetDescription(Key key) => KeyCodes.Describe(key);

    /// <summary>The key of the action, where it has a single one.</summary>
    public static string GetSingleKey(string action) =>
        Instance.Map.TryGetValue(action, out OvsKeyInput? keys) && keys.Primary is [var key] ? GetDescription(key) : "";

    /// <summary>One key of one of the action's combinations passes the test, and all others do so too or are held.</summary>
    private static bool GetButtonAction(string action, Func<Keyboard, Key, bool> test, Func<Keyboard, Key, bool>? held = null)
    {
        Stage stage = GameRun.Current.Stage;
        // A player who writes or reads a message can still leave.
        if (IsCapturing || (stage.Selection.TakesLetters || AlertController.CoversScreen) && action != Cancel
            || !Instance.Map.TryGetValue(action, out OvsKeyInput? keys))
            return false;
        return Passes(keys.Primary) || Passes(keys.Secondary);

        bool Passes(Key[] combination)
        {
            bool passes = false;
            foreach (Key key in combination)
                if (test(stage.Keyboard, key)) passes = true;
                else if (held?.Invoke(stage.Keyboard, key) != true) return false;
            return passes && !IsPartOfAnother(stage.Keyboard, combination);
        }
    }

    /// <summary>Shift and 3 together aren't the 3 alone, if they have an action of their own.</summary>
    private static bool IsPartOfAnother(Keyboard keyboard, Key[] combination)
    {
        foreach (OvsKeyInput other in Instance.Map.Values)
            if (Covers(other.Primary) || Covers(other.Secondary)) return true;
        return false;

        bool Covers(Key[] longer)
        {
            if (longer.Length <= combination.Length) return false;
            foreach (Key key in longer)
                if (!keyboard.IsDown(key)) return false;
            foreach (Key key in combination)
                if (!longer.Contains(key)) return false;
            return true;
        }
    }
}
