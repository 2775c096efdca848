/*
 * Offers the debug menu as the one entry of the gallery's tools, whose panel is created and shown
 * only when the entry's action runs.
 */
namespace Orvane.Game.Engine.Gallery;

public sealed partial class EngineGallery
{
    private (string Name, Action Show)[] Tools() => [("Debug", () => Create<MenuPanel>("DebugMenuPanel").ShowMenu())];
}
