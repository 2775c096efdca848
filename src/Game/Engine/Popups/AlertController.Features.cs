namespace Orvane.Game.Engine.Popups;

/// <summary>What the player may not do yet.</summary>
public static partial class AlertController
{
    /// <summary>Says why a feature is closed, with a field for a code when one opens it.</summary>
    public static void ShowFeatureLockedPanel(string title, string desc, string buttonTitle, Action? action,
        bool isCodeVerification = true, Action<string, Action<Outcome>>? verificationAction = null,
        Action<bool>? verificationCompleteAction = null) =>
        Host<FeatureLockedPanel>(featureLockedPanel).SetContent(title, desc, buttonTitle, action, verificationCompleteAction,
            isCodeVerification, verificationAction);

    public static void HideFeatureLockPanel() => Find<FeatureLockedPanel>(featureLockedPanel)?.ForceClosePanel();
}
