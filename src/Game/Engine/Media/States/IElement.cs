namespace Orvane.Game.Engine.Media.States;

/// <summary>A piece of a screen with what it looks like in one state. A piece that has gone is skipped.</summary>
public interface IElement
{
    void UpdateUI();
}
