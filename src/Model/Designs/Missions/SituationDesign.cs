/*
 * Describes a situation: when it applies, what triggers it and what it changes. The icon is looked
 * up by its id, and ChangePercent is read from the change argument each time. MapFrom refreshes an
 * existing object from a newer copy.
 */
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Missions;

/// <summary>A lucky time for everybody or for one player.</summary>
public sealed partial class SituationDesign : OvObject
{
    private Link<SpriteDesign> icon;

    [Wire] public int SituationDesignId { get; set; }
    [Wire] public string SituationName { get; set; } = "";
    [Wire] public string SituationDescription { get; set; } = "";
    [Wire] public SituationType SituationType { get; set; }
    [Wire] public ChangeType ChangeType { get; set; }
    /// <summary>
    /// ChangePercent reads its number from this text, so "25" gives 25. MapFrom leaves it out, so a
    /// refreshed situation keeps its old percentage.
    /// </summary>
    [Wire] public string ChangeArgumentString { get; set; } = "";
    [Wire] public TriggerType TriggerType { get; set; }
    [Wire] public string RequirementString { get; set; } = "";
    [Wire(Date = DateForm.Origin)] public DateTime FromDate { get; set; }
    [Wire(Date = DateForm.Origin)] public DateTime EndDate { get; set; }
    [Wire] public int DailyOccurrenceLimit { get; set; }
    [Wire] public int Chance { get; set; } // percent
    [Wire] public int Flags { get; set; } // bits of SituationDesignFlag
    [Wire] public int IconSpriteId { get; set; }

    public SpriteDesign? IconSprite => icon.Get(IconSpriteId);

    /// <summary>By how many percent something is more, or faster.</summary>
    public int ChangePercent => ChangeArgumentString.ToNumber();
}
