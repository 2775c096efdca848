using Orvane.Model.Designs.Pictures;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Crew;

/// <summary>One body part of a crew design, in both poses.</summary>
public sealed class OvCharacterPart : OvObject
{
    private Link<SpriteDesign> standard, action;

    [Wire] public int CharacterPartId { get; set; }
    [Wire] public string CharacterPartName { get; set; } = "";
    [Wire] public CharacterPartType CharacterPartType { get; set; }
    [Wire] public int StandardSpriteId { get; set; }
    [Wire] public int ActionSpriteId { get; set; }

    public SpriteDesign? StandardSprite => standard.Get(StandardSpriteId);
    public SpriteDesign? ActionSprite => action.Get(ActionSpriteId);
}
