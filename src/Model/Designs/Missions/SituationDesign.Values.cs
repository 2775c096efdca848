using System.Globalization;
using Orvane.Model.Designs.Pictures;

namespace Orvane.Model.Designs.Missions;

public sealed partial class SituationDesign
{
    private Link<SpriteDesign> icon;

    public SpriteDesign? IconSprite => icon.Get(IconSpriteId);

    /// <summary>By how many percent something is more, or faster.</summary>
    public int ChangePercent => int.TryParse(ChangeArgumentString, CultureInfo.InvariantCulture, out int percent) ? percent : 0;

    /// <summary>Takes over a newer copy. What the change is about stays as it was.</summary>
    public void MapFrom(SituationDesign other) => CopyFrom(other, nameof(ChangeArgumentString));
}
