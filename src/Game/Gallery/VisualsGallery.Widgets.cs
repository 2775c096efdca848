namespace Orvane.Game.Gallery;

public sealed partial class VisualsGallery
{
    private void ShowWidgets() => Stage.Templates.Create("SampleWidgets", stage);
    private void ShowShapes() => Stage.Templates.Create("SampleShapes", stage);
}
