namespace Orvane.Game.Tutorial;

/// <summary>Leads new players through their first hours, step by step, and gives one-time tips.</summary>
public sealed partial class TutorialManager : SingletonManager<TutorialManager>
{
    /// <summary>Keys are left to the scene, because they would lead around the step.</summary>
    public bool ShortcutsDisabled => Pending.Noted(false);

    /// <summary>The player has done what a step asks for. Nothing happens on any other step.</summary>
    public void StepComplete(int step) => Pending.Note();
}
