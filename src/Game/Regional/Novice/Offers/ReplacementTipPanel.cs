namespace Orvane.Game.Regional.Novice.Offers;

/// <summary>Asks before something is made up for.</summary>
public sealed class ReplacementTipPanel : MenuPanel
{
    public void Init(string des, Action? action) => Pending.Note();
}
