namespace Orvane.Game.Engine.Layer.Alerts;

/// <summary>A piece of an alert that knows which one it stands in.</summary>
public interface IAlertElement
{
    Alert? Alert { get; set; }
    void UpdateElement();
}
