namespace Orvane.Game.Settings.News;

public sealed partial class WhatsNewCell
{
    public void OnWhatsNewAnnoucementClick() => OnAnnoucementButtonClick?.Invoke();
}
