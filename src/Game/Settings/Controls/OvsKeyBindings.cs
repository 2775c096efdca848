namespace Orvane.Game.Settings.Controls;

/// <summary>Which keys do what.</summary>
public sealed class OvsKeyBindings : SingletonManager<OvsKeyBindings>
{
    /// <summary>A key of the action went down in this frame.</summary>
    public static bool GetButtonDown(string action) =>
        action == "Quit/Cancel" ? GameRun.Current.Stage.Keyboard.WasPressed(Key.Escape) : Pending.Noted(false);
}
