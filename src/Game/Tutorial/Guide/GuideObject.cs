namespace Orvane.Game.Tutorial.Guide;

/// <summary>Something to which the guide's arrow can point.</summary>
public sealed class GuideObject : Component
{
    /// <summary>The event to which it leads. Of several objects for one event, the last counts.</summary>
    public GuideEvent GuideEvent { get; set; }
}
