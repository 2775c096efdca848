namespace Orvane.Game.Tutorial;

/// <summary>Something of which the tutorial speaks, with the steps that it starts. The other lists go by the place of a step.</summary>
public sealed class TutorialObject : Component
{
    public List<TutorialStep> tutorialSteps = [];
    public List<TutorialType> types = [];

    /// <summary>The keys of what is said: first at the first step, then at the second, and so on.</summary>
    public List<string> des1 = [], des2 = [], des3 = [], des4 = [], des5 = [];

    /// <summary>Where to drag it, one for each step of that type.</summary>
    public List<SceneObject> references = [];

    /// <summary>A step that waits ends with a tap beside it.</summary>
    public bool tapBlackPass;

    /// <summary>The drag goes from the reference to this object.</summary>
    public bool reverseDrag;

    /// <summary>The scene's camera moves to it.</summary>
    public bool panToObject;

    /// <summary>Starts the first of its steps whose turn it is.</summary>
    public void runCallTutorial() => Pending.Note();
}
