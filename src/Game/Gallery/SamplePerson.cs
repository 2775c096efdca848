using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Crew.Figures;

namespace Orvane.Game.Gallery;

/// <summary>A crew figure in the gallery, made of the drawn parts of somebody.</summary>
public sealed class SamplePerson : Component
{
    private readonly CharacterEntity entity = new();
    private CharacterPartObject head = null!, body = null!, leg = null!;
    private Text caption = null!;

    public void Be(string who, string what)
    {
        caption.Value = what;
        SetPart(head, CharacterPartType.Head, $"crew/head/{who}");
        SetPart(body, CharacterPartType.Body, $"crew/body/{who}");
        SetPart(leg, CharacterPartType.Leg, $"crew/legs/{who}");
    }

    public void Each(Action<CharacterPartObject> action)
    {
        foreach (CharacterPartObject part in new[] { head, body, leg }) action(part);
    }

    public void Move(Action<CharacterPartObject> pose) => Each(part =>
    {
        pose(part);
        part.AnimatePartForever();
    });

    public void LookLeft()
    {
        entity.flipped = true;
        leg.Box.Scale = new(-1, 1);
    }

    public void Wear(string picture, ItemSubType kind)
    {
        CharacterPartObject part = kind == ItemSubType.EquipmentHead ? head : body;
        part.WearView(VisualsGallery.Picture(picture), kind, isUIChar: false);
        if (kind == ItemSubType.EquipmentWeapon) part.ShowStandard();
    }

    public void Hold(string key) => body.WieldItem(key);

    private void SetPart(CharacterPartObject part, CharacterPartType type, string picture)
    {
        part.characterEntity = entity;
        part.OvCharacterPart = new()
        {
            CharacterPartType = type,
            StandardSpriteId = VisualsGallery.Picture($"{picture}#1").SpriteId,
            ActionSpriteId = VisualsGallery.Picture($"{picture}#2").SpriteId,
        };
        part.Object.SetImageSprite(part.OvCharacterPart.StandardSprite);
    }
}
