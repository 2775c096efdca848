/*
 * Pairs the names of the list samples with actions that create a panel from its template; nothing
 * is built until an action runs.
 */
using Orvane.Game.Gallery.Lists;

namespace Orvane.Game.Gallery;

public sealed partial class EngineGallery
{
    private (string Name, Action Show)[] Lists() =>
    [
        ("Letters", () => Create<ListPanel>("LetterList").ShowMenu()),
        ("Locker", () => Create<ListPanel>("LockerGrid").ShowMenu()),
        ("Duties", () => Create<ListPanel>("DutyList").ShowMenu()),
        ("Screen edges", () => Create<ScreenSafePaddingControl>("ScreenSafePaddingPanel")),
    ];
}
