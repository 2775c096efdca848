using Orvane.Game.Tutorial.Spotlight;

namespace Orvane.Game.Regional.Events;

/// <summary>A step of the guide: what it leads to, and what it says.</summary>
public sealed class ChinaGuideStepObject
{
    /// <summary>Its turn.</summary>
    public int stepId { get; init; }

    public required SceneObject stepGameObje { get; init; }
    public ChinaGuideType chinaGuideType { get; init; }

    /// <summary>Empty for a step without words.</summary>
    public string descText { get; init; } = "";

    /// <summary>The player only reads.</summary>
    public bool isillustrate { get; init; }

    /// <summary>A button leads to the next step.</summary>
    public bool isCanClick { get; init; }

    /// <summary>The speaker stands on the left.</summary>
    public bool isLeftShow { get; init; }

    /// <summary>The arrow stands on the right.</summary>
    public bool isRightShow { get; init; }
}
