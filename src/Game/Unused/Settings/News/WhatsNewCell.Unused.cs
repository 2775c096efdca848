/*
 * Passes a click on; without a handler it does nothing.
 */
namespace Orvane.Game.Settings.News;

public sealed partial class WhatsNewCell
{
    public Action? OnAnnoucementButtonClick;

    public void OnWhatsNewAnnoucementClick() => OnAnnoucementButtonClick?.Invoke();
}
