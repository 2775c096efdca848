namespace Orvane.Game.Visuals.Crew;

/// <summary>The head, the body or the legs of a crew member on the screen, with what it wears there and holds.</summary>
public sealed class CharacterPartObject : Component
{
    /// <summary>None for a part that is drawn alone.</summary>
    public CharacterEntity? characterEntity;

    /// <summary>What is shown; worn equipment can replace it.</summary>
    public OvCharacterPart? OvCharacterPart;

    /// <summary>Worn equipment over the part.</summary>
    public SceneObject? subPart;

    /// <summary>The tool or weapon in the hand.</summary>
    public SceneObject? wieldItem;

    /// <summary>The part moves while its animation runs.</summary>
    public bool active;

    /// <summary>Seconds of each picture of the animation.</summary>
    public float animTime;

    public CharacterPartBorderColor borderColor;

    // The poses: in the world with "New", in menus without.
    public void ShowStandardNew() => Pending.Note();
    public void ShowStandard() => Pending.Note();
    public void ShowWalkNew() => Pending.Note();
    public void ShowWalk() => Pending.Note();
    public void ShowRunNew() => Pending.Note();
    public void ShowRun() => Pending.Note();
    public void ShowActionNew() => Pending.Note();
    public void ShowAction() => Pending.Note();

    /// <summary>The part at rest, with what it holds turned by degrees.</summary>
    public void ShowStandardSpriteNew(float weaponRotation = 0) => Pending.Note();

    public void ShowStandardSprite(float weaponRotation = 0) => Pending.Note();
    public void ShowActionSprite() => Pending.Note();
    public void SetStateNew(bool state) => Pending.Note();
    public void SetState(bool state) => Pending.Note();

    public void AnimatePartForeverNew() => Pending.Note();
    public void AnimatePartForever() => Pending.Note();
    public void StopAnimation() => Pending.Note();

    public void CreateSubPart(SpriteDesign? itemSprite, bool isUIChar, bool transparentItem = false) => Pending.Note();
    public void WearView(SpriteDesign? itemSprite, ItemSubType subType, bool isUIChar, bool transparentSupport = false) => Pending.Note();
    public void DestroySubPart() => Pending.Note();
    public void SetSubPartSortingOrder(int order) => Pending.Note();
    public void SetSubPartColor(Color color) => Pending.Note();
    public void SetSubPartAlpha(float alpha) => Pending.Note();
    public void SetSubPartColorUI(Color color) => Pending.Note();
    public void SetSubPartAlphaUI(float alpha) => Pending.Note();

    /// <summary>Takes something into the hand, by the key of its sprite.</summary>
    public void WieldItem(string itemName) => Pending.Note();

    public void HideItem() => Pending.Note();

    public void SetOutlineColor(Color color) => Pending.Note();
    public void EnableGoldenEffect(bool enable) => Pending.Note();
    public void EnableTintWhiteEffect(bool enableEffect) => Pending.Note();

    /// <summary>The outline flashes while the crew member's power is ready.</summary>
    public void SetFlashyEffect(bool enable, Material? material) => Pending.Note();
}
