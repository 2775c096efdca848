using Orvane.Model.Designs.Metadata;
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Json;

namespace Orvane.Model.Designs.Skins;

/// <summary>Skins that are bought together. Some sets are made by players.</summary>
public sealed partial class SkinSet : OvObject
{
    private Parsed<List<OvRequirementSet>> requirements;
    private Parsed<SkinMetadata?> metadata;
    private Parsed<List<OvResourceGroup>> cost;
    private Link<SpriteDesign> sprite;

    [Wire] public int SkinSetId { get; set; }
    [Wire] public string? SkinSetName { get; set; }
    [Wire] public string? SkinSetDescription { get; set; }
    [Wire] public int? SpriteId { get; set; }
    [Wire] public string? RequirementString { get => requirements.Text; set => requirements.Text = value; }

    /// <summary>Cost entries.</summary>
    [Wire] public string? CostString { get => cost.Text; set => cost.Text = value; }

    [Wire] public int PurchaseCount { get; set; }
    [Wire] public int Flags { get; set; }

    /// <summary>JSON, with every value as a text.</summary>
    [Wire] public string? Metadata { get => metadata.Text; set => metadata.Text = value; }

    [Wire(Strict = true)] public MissionDesignStatus ApprovalFlags { get; set; }
    [Wire(Date = DateForm.Sortable)] public DateTime DateUpdated { get; set; } = new(2000, 1, 1);

    public SpriteDesign? Sprite => sprite.Get(SpriteId ?? 0);
    public SkinMetadata? SkinSetMetadata => metadata.Get(OvJsonObject.Create<SkinMetadata>);
    public List<OvResourceGroup> Cost { get => cost.Get(OvResourceGroup.ParseList); set => cost.Set(value); }
    public List<OvRequirementSet> RequirementSets => requirements.Get(OvRequirementSet.ParseRequirementSets);
    public bool CanBePurchased => (Flags & 2) == 0;
}
