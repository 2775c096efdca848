namespace Orvane.Game.Engine.Core.SceneRegistry;

/// <summary>A scene can have two controllers that take turns, as the home scene and its galaxy map do.</summary>
public interface IScenePart
{
    bool IsInCharge => true;
}
