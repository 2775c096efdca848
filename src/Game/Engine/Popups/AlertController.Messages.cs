namespace Orvane.Game.Engine.Popups;

/// <summary>Messages with one button.</summary>
public static partial class AlertController
{
    /// <summary>
    /// Title and message are shown as they are. The button works after the delay, in seconds; the close action runs once, however
    /// the player closes the message.
    /// </summary>
    public static void ShowAlert(string title, string message, bool isError = false, Action? closeAction = null,
        SpriteDesign? sprite = null, Action<bool>? checkBoxAction = null, string checkBoxMessage = "", string? okString = null,
        float delay = 0, Color? titleColor = null, bool canClickExterior = true, List<OvRequirementSet>? requirements = null,
        string? urlString = null, string? urlLink = null) => Pending.Note();

    public static void ShowAlertWithTitleIcon(string title, SpriteDesign? titleIcon, string message, bool isError = false,
        Action? closeAction = null, SpriteDesign? sprite = null, Action<bool>? checkBoxAction = null, string checkBoxMessage = "",
        string? okString = null, float delay = 0, Color? titleColor = null, bool canClickExterior = true,
        List<OvRequirementSet>? requirements = null) => Pending.Note();

    public static void HideAlert() => Pending.Note();

    /// <summary>A message above a list of what the player got.</summary>
    public static void ShowRewardsAlert(string title, string message, List<OvResourceGroup> resourceGroups, bool isError = false,
        Action? closeAction = null, string? okString = null, float delay = 0, Color? titleColor = null, bool canClickExterior = true) =>
        Pending.Note();

    public static void HideRewardsAlert() => Pending.Note();

    public static void ShowItemInfoPopup(ItemDesign? itemDesign) => Pending.Note();
}
