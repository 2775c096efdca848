using Orvane.Game.Regional.Channel;

namespace Orvane.Game.Regional.Novice;

/// <summary>The news of all players that wait to be shown.</summary>
public sealed partial class ChinaBroadcastManager
{
    private static readonly PerRun<ChinaBroadcastManager> single = new(() => new());

    private ChinaBroadcastManager() { }

    public static ChinaBroadcastManager Instance => single.Value;

    public void AddMessage(S2C_BroadcastNotice_Ntc notice, int times) => Pending.Note();

    /// <summary>Shows the next one, where there is a place for it.</summary>
    public void ShowMessage() => Pending.Note();

    public void CloseMessage() => AlertController.HideChinaBroadcastMainPanel();
}
