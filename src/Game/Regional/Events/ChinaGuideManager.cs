namespace Orvane.Game.Regional.Events;

/// <summary>Leads new players of the regional edition through their first steps.</summary>
public sealed partial class ChinaGuideManager : SingletonManager<ChinaGuideManager>
{
    /// <summary>A step is shown now: nothing else opens by itself.</summary>
    public bool isGuideing { get; private set; }

    /// <summary>A step waits to be shown.</summary>
    public bool IsExistGuide() => Pending.Noted(false);

    /// <summary>Shows it.</summary>
    public void ExecuteGuide() => Pending.Note();

    /// <summary>For each thing on the screen that a step leads to.</summary>
    public void RegisterGuide(ChinaGuideStepObject step) => Pending.Note();

    public void NextGuideStep() => Pending.Note();

    /// <summary>Ends the guide for good.</summary>
    public void SkipGuide() => Pending.Note();
}
