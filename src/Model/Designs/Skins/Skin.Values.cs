using Orvane.Model.Designs.Metadata;
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Rewards;

namespace Orvane.Model.Designs.Skins;

public sealed partial class Skin
{
    private Parsed<List<OvRequirementSet>> requirements;
    private Parsed<SkinMetadata?> metadata;
    private Link<SpriteDesign> sprite;
    private Link<OvAnimation> animation;

    public SpriteDesign? Sprite => sprite.Get(SpriteId);
    public OvAnimation? Animation => animation.Get(AnimationId ?? 0);
    public SkinMetadata? SkinDesignMetadata => metadata.Get(OvJsonObject.Create<SkinMetadata>);
    public SkinSet? SkinSet => Lookups.Current.Find<SkinSet>(SkinSetId);
    public List<OvRequirementSet> RequirementSets => requirements.Get(OvRequirementSet.ParseRequirementSets);

    /// <summary>With the requirements of the skin's set.</summary>
    public List<OvRequirementSet> CombinedRequirementSets => [.. RequirementSets, .. SkinSet?.RequirementSets ?? []];

    /// <summary>The design that it is for; which of the three counts goes by <see cref="SkinType"/>.</summary>
    public RoomDesign? RoomDesign => Lookups.Current.Find<RoomDesign>(ReferenceId);

    public CraftDesign? CraftDesign => Lookups.Current.Find<CraftDesign>(ReferenceId);
    public MissileDesign? MissileDesign => Lookups.Current.Find<MissileDesign>(ReferenceId);

    public bool HideIfRequirementNotMet => (Flags & 1) != 0;
}
