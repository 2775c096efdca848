namespace Orvane.Game.Engine.Layer.Alerts;

/// <summary>A piece of an alert that does something, such as a button.</summary>
public interface IAlertActionElement
{
    Action? AlertAction { get; set; }
    void InvokeAction();
}
