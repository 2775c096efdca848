namespace Orvane.Game.Engine.Core.SceneRegistry;

/// <summary>A scene that can't be shown about nothing, but knows what pictures and tests may show it with.</summary>
public interface IHasSample
{
    void TakeSample();
}
