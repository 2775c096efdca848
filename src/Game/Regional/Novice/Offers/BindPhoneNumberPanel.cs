namespace Orvane.Game.Regional.Novice.Offers;

/// <summary>Rewards a player for a good word.</summary>
public sealed class BindPhoneNumberPanel : MenuPanel
{
    public void ShowPanelInfo() => Pending.Note();
}
