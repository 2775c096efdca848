using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Collections;

namespace Orvane.Game.Gallery;

public sealed partial class VisualsGallery
{
    /// <summary>Needs the server's tables.</summary>
    private void ShowTools() => SpriteManager.Instance.DownloadSprites(_ =>
        CollectionManager.Instance.DownloadCollectionDesigns(_ => CharacterManager.Instance.DownloadCharacterDesigns(
            this.WhileHere(_ => Stage.Templates.Create("CrewBuilder", stage)))));
}
