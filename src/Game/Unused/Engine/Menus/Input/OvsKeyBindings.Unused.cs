namespace Orvane.Game.Engine.Menus.Input;

public sealed partial class OvsKeyBindings
{
    /// <summary>True in the frame in which the first of the action's keys was let go.</summary>
    public static bool GetButtonUp(string action) => GetButtonAction(action, static (keyboard, key) => keyboard.WasReleased(key),
        static (keyboard, key) => keyboard.IsDown(key));
}
