namespace Orvane.Game.Regional.League.Panels;

/// <summary>The supplies of all days, where missed ones can be had again.</summary>
public sealed class ChinaLeagueDDReplacementPanel : MenuPanel
{
    public void RefreshPanel() => Pending.Note();
}
