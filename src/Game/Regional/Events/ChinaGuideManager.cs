namespace Orvane.Game.Regional.Events;

/// <summary>Leads new players of the regional edition through their first steps.</summary>
public sealed partial class ChinaGuideManager : SingletonManager<ChinaGuideManager>
{
    /// <summary>Ends the guide for good.</summary>
    public void SkipGuide() => Pending.Note();
}
