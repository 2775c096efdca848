namespace Orvane.Game.Tutorial.Guide;

/// <summary>The arrow that leads the player to an achievement.</summary>
public sealed class GuideController : Singleton<GuideController>
{
    /// <summary>Hides the arrow; the guide goes on.</summary>
    public void HideGuide() => Pending.Note();
}
