namespace Orvane.Game.Engine.Popups;

/// <summary>Popups that belong to other subjects and lie on the same canvas.</summary>
public static partial class AlertController
{
    public static void ShowLoginPanel() => Pending.Note();

    /// <summary>Asks for the consent to the privacy terms.</summary>
    public static void ShowConsentDialogPanel(Action<bool>? doneAction = null, float countdownTime = 0) => Pending.Note();

    public static void ShowShipRepairsPanel() => Pending.Note();

    /// <summary>
    /// Shows the player's book of orders, for a room or a crew member to take them over. The action hears whether they did.
    /// </summary>
    public static void ShowAIItemPanel(OvItem item, GameEntity? newTargetEntity, int newTargetId, AIEntityType entityType,
        Action<bool>? closeAction)
    {
        Pending.Note();
        closeAction?.Invoke(false);
    }

    /// <summary>The same for a book that the player doesn't own, or for the regional edition's orders for beginners.</summary>
    public static void ShowAIItemPanel(ItemDesign itemDesign, GameEntity? newTargetEntity, int newTargetId, int beginnerAIId,
        AIEntityType entityType, Action<bool>? closeAction)
    {
        Pending.Note();
        closeAction?.Invoke(false);
    }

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
