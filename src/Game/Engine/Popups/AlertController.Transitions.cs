namespace Orvane.Game.Engine.Popups;

/// <summary>What covers the whole screen between two scenes and before a battle, and the alarm.</summary>
public static partial class AlertController
{
    public static void ToggleTransitionScreen(bool show, string bottomText = "", string middleText = "") => Pending.Note();
    public static void ToggleTransitionScreenHalfFade(bool show, string bottomText = "", string middleText = "") => Pending.Note();

    public static void TriggerQuickTransitionScreen(bool show, Action? endAction = null)
    {
        Pending.Note();
        endAction?.Invoke();
    }

    public static void QuickTransitionEnded() => Pending.Note();

    /// <summary>From 0, when nothing is covered, to 1.</summary>
    public static float GetTransitionProgress() => Pending.Noted(0f);

    /// <summary>Shows who fights whom; leagues have a screen of their own.</summary>
    public static void ToggleVSTransitionScreen(bool show, OvBattle? battleModel = null, Action? animationEndAction = null)
    {
        Pending.Note();
        animationEndAction?.Invoke();
    }

    public static void ToggleNewVSTransitionScreen(bool show, OvBattle? battleModel = null, Action? animationEndAction = null)
    {
        Pending.Note();
        animationEndAction?.Invoke();
    }

    public static void ShowAlarm() => Pending.Note();

    /// <summary>Another call begins the time anew.</summary>
    public static void ShowTemporaryAlarm(float duration = 5) => Pending.Note();

    public static void StopAlarm() => Pending.Note();

    /// <summary>Leads the player of the home scene to the quiz that tells people from machines.</summary>
    public static void TriggerUserAuthenticationSequence() => Pending.Note();

    public static void RunAdventureBattle() => Pending.Note();
}
