using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Collections;

namespace Orvane.Game.Gallery;

public sealed partial class VisualsGallery
{
    /// <summary>Needs the server's tables.</summary>
    private void ShowTools() => SpriteManager.Instance.DownloadSprites(new(Object, (_, _, _, _) =>
        CollectionManager.Instance.DownloadCollectionDesigns(new(Object, (_, _, _, _) =>
            CharacterManager.Instance.DownloadCharacterDesigns(new(Object,
                (_, _, _, _) => Stage.Templates.Create("CrewBuilder", stage)))))));
}
