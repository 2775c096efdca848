namespace Orvane.Game.Regional.Novice;

/// <summary>The banner in which the news of all players scroll by.</summary>
public sealed class ChinaBroadcastMainPanel : Component
{
    public void ShowMsg() => Pending.Note();
    public void HideChinaBroadcastMainPanel() => Pending.Note();
}
