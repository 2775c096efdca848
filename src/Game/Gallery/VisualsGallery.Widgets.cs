namespace Orvane.Game.Gallery;

public sealed partial class VisualsGallery
{
    private void ShowWidgets() => Stage.Templates.Create("SampleWidgets", stage);
}
