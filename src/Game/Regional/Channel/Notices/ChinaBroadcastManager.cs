using Orvane.Game.Home.Scene;
using Orvane.Game.Regional.Channel.Messages;

namespace Orvane.Game.Regional.Channel.Notices;

/// <summary>The news of all players that wait to be shown.</summary>
public sealed class ChinaBroadcastManager
{
    private static readonly PerRun<ChinaBroadcastManager> single = new(() => new());

    private readonly Queue<S2C_BroadcastNotice_Ntc> _msgQueue = new();

    private ChinaBroadcastManager() { }

    public static ChinaBroadcastManager Instance => single.Value;

    /// <summary>The banner runs already, and takes the next ones by itself.</summary>
    internal bool _isScroll { get; set; }

    /// <summary>Nobody reads news while a scene still opens, or in the middle of a menu scene. The map belongs to the home scene.</summary>
    private static bool HasPlace => GameController.CurrentScene == GameSceneName.BattleScene
        || GameController.CurrentScene is GameSceneName.MainScene or GameSceneName.LeagueMainScene
            && MainSceneController.Instance is { gameReady: true };

    public void AddMessage(S2C_BroadcastNotice_Ntc notice)
    {
        _msgQueue.Enqueue(notice);
        ShowMessage();
    }

    /// <summary>Shows what waits, where there is a place for it.</summary>
    public void ShowMessage()
    {
        if (_msgQueue.Count > 0 && !_isScroll && HasPlace) AlertController.ShowChinaBroadcastMainPanel();
    }

    /// <summary>Null when all have been shown.</summary>
    public S2C_BroadcastNotice_Ntc? GetMessage() => _msgQueue.TryDequeue(out S2C_BroadcastNotice_Ntc? notice) ? notice : null;

    public void CloseMessage() => AlertController.HideChinaBroadcastMainPanel();
}
