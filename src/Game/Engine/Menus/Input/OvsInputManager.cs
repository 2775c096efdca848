namespace Orvane.Game.Engine.Menus.Input;

/// <summary>Leads the keys of each frame to whoever is on top: a popup, a menu or the scene.</summary>
public sealed class OvsInputManager : Singleton<OvsInputManager>
{
    private static readonly PerRun<bool> backKeyTest = new();

    /// <summary>Counts as one press of the key that cancels.</summary>
    public static bool backKeyPressedTest { get => backKeyTest.Value; set => backKeyTest.Value = value; }

    public void HandleKeyInputs() => Pending.Note();

    protected override void Update() => HandleKeyInputs();
}
