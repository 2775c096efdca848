namespace Orvane.Game.Engine.Layer.Alerts;

/// <summary>Keeps touches from what lies beneath the alerts.</summary>
public interface AlertCanvasInterface
{
    void ShowScreenBlocker();
    void HideScreenBlocker();
}
