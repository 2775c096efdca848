using Orvane.Model.Designs.Pictures;
using Orvane.Model.Shared;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Crew;

/// <summary>Crew members who share a gift while enough of them stand together.</summary>
public sealed class CollectionDesign : OvObject
{
    private Link<SpriteDesign> banner, icon, abilityIcon;
    private Link<OvAnimation> trigger, halo;

    [Wire] public int CollectionDesignId { get; set; }
    [Wire] public string CollectionName { get; set; } = "";
    [Wire] public string CollectionDescription { get; set; } = "";
    [Wire] public CollectionType CollectionType { get; set; }
    [Wire] public int MinCombo { get; set; } // members needed
    [Wire] public int MaxCombo { get; set; } // members beyond it add nothing
    [Wire] public EnhancementType EnhancementType { get; set; }
    [Wire] public CollectionTriggerType TriggerType { get; set; }
    [Wire] public double BaseEnhancementValue { get; set; } // with MinCombo members, like the other Base values
    [Wire] public double StepEnhancementValue { get; set; } // more for each further member, like the other Step values
    [Wire] public int Argument { get; set; } // by EnhancementType: a number, frames, an item, a crew design
    [Wire] public int BaseChance { get; set; } // percent
    [Wire] public int StepChance { get; set; }
    [Wire("MaxUse")] public int BaseMaxUse { get; set; } // times a battle; 10000 and more: no limit
    [Wire] public int StepMaxUse { get; set; }
    [Wire("CooldownTime")] public int BaseCooldownTime { get; set; } // frames
    [Wire] public int StepCooldownTime { get; set; }
    [Wire] public string AbilityName { get; set; } = "";
    [Wire] public int SpriteId { get; set; } // banner
    [Wire] public int IconSpriteId { get; set; }
    [Wire] public int AbilityIconSpriteId { get; set; }
    [Wire] public int TriggerAnimationId { get; set; }
    [Wire] public int HaloAnimationId { get; set; }
    [Wire] public int Flags { get; set; } // bits of CollectionDesignFlag

    [Wire] public string ColorString { get; set => Color = RgbaColor.ParseExact(field = value) ?? Color; } = ""; // "255,128,0"
    public RgbaColor Color { get; private set; }

    public SpriteDesign? BannerSprite => banner.Get(SpriteId);
    public SpriteDesign? IconSprite => icon.Get(IconSpriteId);
    public SpriteDesign? AbilityIconSprite => abilityIcon.Get(AbilityIconSpriteId);
    public OvAnimation? TriggerAnimation => trigger.Get(TriggerAnimationId);
    public OvAnimation? HaloOvAnimation => halo.Get(HaloAnimationId);
}
