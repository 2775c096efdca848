namespace Orvane.Game.Home.Scene.Status;

/// <summary>A value of a ship as a bar of points.</summary>
public sealed class StatusBarPanel : Component
{
    public enum BarType { Energy = 0, Hull = 1, Shield = 2, Evasion = 3 }

    /// <summary>Gives the bar its look, and fills it.</summary>
    public void InitBar(BarType newBarType, int maxPoint) => Pending.Note();

    /// <summary>The divider stands at a share of the bar; at 0 there is none.</summary>
    public void UpdateBar(int points, string textValue, float dividerValue = 0) => Pending.Note();
}
