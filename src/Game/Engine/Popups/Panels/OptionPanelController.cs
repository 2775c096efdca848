namespace Orvane.Game.Engine.Popups.Panels;

/// <summary>The question with yes and no for those who know its picture by name.</summary>
public sealed partial class OptionPanelController : Component
{
    private OptionPanel Panel => Object.Get<OptionPanel>()!;

    public void OkButtonClicked(bool ok) => Panel.HideOptionPanel(ok ? 0 : -1);
}
