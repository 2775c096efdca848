namespace Orvane.Game.SeasonPass;

/// <summary>Leads the player's eye to the season's button, once.</summary>
public sealed class BPFirstTimeController : Component
{
    /// <summary>The setting that is there once it was shown.</summary>
    public const string BP_FirstTime_Intro = "BP_First_Time_Showing";

    public SceneObject battlePassButtonRef = null!;
    public Action? OnAnimationFinish;

    /// <summary>It was shown before.</summary>
    public bool HasActive() => Stage.Platform.Prefs.Has(BP_FirstTime_Intro);
}
