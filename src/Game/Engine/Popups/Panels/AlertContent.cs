namespace Orvane.Game.Engine.Popups.Panels;

/// <summary>
/// What a message says and does; its texts are shown as they are. The button works after the delay, in seconds. The check box is
/// there when somebody wants to know whether it was ticked; that action runs before the one for the end. The link is shown as its text.
/// </summary>
public sealed record AlertContent(string Title, string Message, bool IsError = false, Action? CloseAction = null,
    SpriteDesign? Sprite = null, Action<bool>? CheckBoxAction = null, string CheckBoxMessage = "", string? OkString = null,
    float Delay = 0, Color? TitleColor = null, bool CanClickExterior = true, List<OvRequirementSet>? Requirements = null,
    string? UrlString = null, string? UrlLink = null)
{
    public SpriteDesign? TitleIcon { get; init; }

    /// <summary>Something waits for its end.</summary>
    public bool LeadsOn => CloseAction != null || CheckBoxAction != null;

    /// <summary>Shown in place of a sprite of the tables.</summary>
    public Sprite? Picture { get; init; }
}
