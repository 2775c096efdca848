using System.Collections;
using Orvane.Game.Regional.Channel.Messages;

namespace Orvane.Game.Regional.Channel.Notices;

/// <summary>The banner in which the news of all players scroll by, one after the other. It doesn't follow into another scene.</summary>
public sealed class ChinaBroadcastMainPanel : Component
{
    /// <summary>The speed of the text, in units of the canvas a second.</summary>
    private const float _speed = 100;

    private const float Pause = 0.3f;

    /// <summary>The backgrounds, by <see cref="NoticeBgType"/>.</summary>
    private readonly SceneObject[] backgrounds = [];

    private SceneObject line = null!;
    private Text msgText = null!;
    private SceneObject? scene;

    public void ShowMsg()
    {
        ChinaBroadcastManager.Instance._isScroll = true;
        scene = Stage.Scenes.Active;
        Run(Scrolling());
    }

    public void HideChinaBroadcastMainPanel()
    {
        ChinaBroadcastManager.Instance._isScroll = false;
        // The next news begin anew at the edge.
        Stage.Tweens.StopAll(line);
        Object.Active = false;
    }

    protected override void Update()
    {
        if (Stage.Scenes.Active != scene) HideChinaBroadcastMainPanel();
    }

    private IEnumerator Scrolling()
    {
        while (ChinaBroadcastManager.Instance.GetMessage() is { } notice)
        {
            msgText.Value = notice.Notice ?? "";
            for (int i = 0; i < backgrounds.Length; i++) backgrounds[i].Active = i == (int)notice.NoticeBgType;
            // Its width is known in the next frame.
            line.Alpha = 0;
            yield return null;
            float way = (Object.Box.Size.X + line.Box.Size.X) / 2;
            float seconds = 2 * way / _speed;
            line.Alpha = 1;
            line.Box.Offset = new(way, 0);
            yield return Yielders.Get(Pause);
            line.Slide(new(-way, 0), seconds);
            yield return Yielders.Get(seconds);
        }
        HideChinaBroadcastMainPanel();
    }
}
