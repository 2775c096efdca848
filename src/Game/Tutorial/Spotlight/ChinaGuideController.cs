namespace Orvane.Game.Tutorial.Spotlight;

/// <summary>The spotlight of the regional edition's guide, with what is said about its target.</summary>
public sealed class ChinaGuideController : Component
{
    /// <summary>A step that only explains lets no touch through; otherwise the target can be used, or a tap anywhere passes it.</summary>
    public void Guide(Canvas canvas, Box target, ChinaGuideType guideType, TranslateType translateType, bool isClicked, string descText,
        bool isillustrate, float time, bool isLeftShow, bool isRightShow) => Pending.Note();
}
