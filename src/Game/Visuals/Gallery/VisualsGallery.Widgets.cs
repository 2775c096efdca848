/*
 * Creates the "SampleWidgets" template on the stage that the gallery's pages share.
 */
namespace Orvane.Game.Visuals.Gallery;

public sealed partial class VisualsGallery
{
    private void ShowWidgets() => Stage.Templates.Create("SampleWidgets", stage);
}
