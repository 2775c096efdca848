namespace Orvane.Game.Tutorial;

/// <summary>
/// Something of the world of which the tutorial speaks, with the steps that it starts. The other lists go by the place of a step.
/// </summary>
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

    /// <summary>There is something to say that hasn't been offered yet.</summary>
    internal bool IsNew { get; private set; } = true;

    /// <summary>Starts the first of its steps whose turn it is, as soon as the scene is ready.</summary>
    public void runCallTutorial() => IsNew = true;

    /// <summary>True when one of its steps has begun.</summary>
    internal bool Begin()
    {
        IsNew = false;
        int drags = 0;
        for (int i = 0; i < tutorialSteps.Count; i++)
        {
            SceneObject? goal = types[i] == TutorialType.Drag ? references.ElementAtOrDefault(drags++) : null;
            Explanation explanation = new(Object, types[i], [.. Words(i)])
                { Goal = goal, EndsWithTap = tapBlackPass, IsReversed = reverseDrag, Pans = panToObject };
            if (TutorialManager.Instance.RunTutorial(tutorialSteps[i], explanation)) return true;
        }
        return false;
    }

    protected override void OnEnable() => IsNew = true;

    private List<string> Words(int place) => place switch { 0 => des1, 1 => des2, 2 => des3, 3 => des4, _ => des5 };
}
