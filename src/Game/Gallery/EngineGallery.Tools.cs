/*
 * Pairs the names of the tool panels with actions that create them from their templates.
 */
namespace Orvane.Game.Gallery;

public sealed partial class EngineGallery
{
    private (string Name, Action Show)[] Tools() =>
    [
        ("Debug", () => Create<MenuPanel>("DebugMenuPanel").ShowMenu()),
        ("Screen edges", () => Create<ScreenSafePaddingControl>("ScreenSafePaddingPanel")),
    ];
}
