namespace Orvane.Game.Home.Crew.Blending;

/// <summary>Where crew members are recycled into items.</summary>
public sealed class BlenderMenuPanel : MenuPanel
{
    private static readonly PerRun<OvMainRoom?> room = new();

    /// <summary>The room that does it: set before the menu is shown.</summary>
    public static OvMainRoom? BlenderOvRoom { get => room.Value; set => room.Value = value; }
}
