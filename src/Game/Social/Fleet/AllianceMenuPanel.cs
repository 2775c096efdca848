namespace Orvane.Game.Social.Fleet;

/// <summary>A fleet: who belongs to it and what it does.</summary>
public sealed class AllianceMenuPanel : MenuPanel
{
    private static readonly PerRun<Shown> shown = new(() => new());

    /// <summary>The panel that is open.</summary>
    public static SceneObject? singletonObject { get => shown.Value.Panel; set => shown.Value.Panel = value; }

    /// <summary>The fleet that the panel shows.</summary>
    public static OvAlliance? OvAlliance { get => shown.Value.Alliance; set => shown.Value.Alliance = value; }

    /// <summary>The fleet that it looks up when it is given none.</summary>
    public static int searchAllianceId { get => shown.Value.SearchId; set => shown.Value.SearchId = value; }

    private sealed class Shown
    {
        public SceneObject? Panel;
        public OvAlliance? Alliance;
        public int SearchId;
    }
}
