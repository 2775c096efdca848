namespace Orvane.Game.Engine.Popups;

/// <summary>Popups that belong to other subjects and lie on the same canvas.</summary>
public static partial class AlertController
{
    public static void ShowLoginPanel() => Pending.Note();

    /// <summary>Asks for the consent to the privacy terms.</summary>
    public static void ShowConsentDialogPanel(Action<bool>? doneAction = null, float countdownTime = 0) => Pending.Note();

    public static void ShowShipRepairsPanel() => Pending.Note();
    public static void HideAIItemPanel() => Pending.Note();

    /// <summary>Says why a feature is closed, with a field for a code when one opens it.</summary>
    public static void ShowFeatureLockedPanel(string title, string desc, string buttonTitle, Action? action,
        bool isCodeVerification = true, Action<string, Action<OvServerMessage?>>? verificationAction = null,
        Action<bool>? verificationCompleteAction = null) => Pending.Note();

    public static void ShowEmailCodeVerificationPanel(string title, string desc, string buttonTitle, Action? action,
        bool isCodeVerification = true) => Pending.Note();

    public static void ShowDeleteAccountCodeVerificationPanel(string title, string desc, string buttonTitle, Action? action,
        bool isCodeVerification = true) => Pending.Note();

    public static void HideFeatureLockPanel() => Pending.Note();

    public static void ShowChinaBroadcastMainPanel() => Pending.Note();
    public static void HideChinaBroadcastMainPanel() => Pending.Note();
}
