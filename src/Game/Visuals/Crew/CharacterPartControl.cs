/*
 * Puts the standard sprite of a part on its object, at once in SetPart and again in Start for a
 * part that was assigned directly.
 */
namespace Orvane.Game.Visuals.Crew;

/// <summary>A head, a body or legs on a card.</summary>
public sealed class CharacterPartControl : Component
{
    public OvCharacterPart? myPart;

    public void SetPart(OvCharacterPart part)
    {
        myPart = part;
        SetPartView();
    }

    public void SetPartView()
    {
        // Without a part or its sprite, the picture stays as it was.
        if (myPart?.StandardSprite is { } picture) Object.GetOrAdd<StableSpriteRenderScript>().SetSprite(picture);
    }

    protected override void Start() => SetPartView();
}
