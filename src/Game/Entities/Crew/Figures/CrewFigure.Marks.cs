/*
 * Marks lent crew with the alliance sprite of the ship they are on, and shows a collection's aura
 * around the member. InitializeAlliance only stores the outline color in the parts; it appears
 * once ApplyGroupColor runs.
 */
using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Entities.Crew.Figures;

/// <summary>What tells where the member belongs: to a fleet, or to a collection.</summary>
public partial class CrewFigure
{
    /// <summary>Lent crew has the fleet's mark.</summary>
    public void InitializeAlliance()
    {
        if (Record is { IsBorrowedCrew: true } && Member.shipEntity != null)
        {
            // The height is checked because the width is divided by it below.
            if (allianceIcon.Exists() && GetAllianceSprite() is { Height: > 0 } sprite)
            {
                Vector2 size = allianceIcon.Box.Size;
                allianceIcon.Active = true;
                allianceIcon.SetPicture(sprite);
                allianceIcon.Box.Size = new(size.X * (sprite.Width / sprite.Height), size.Y);
            }
            // Lent crew gets the green outline even when there is no icon or sprite to show.
            SetCharacterPartBorderColor(CharacterPartBorderColor.Green);
            return;
        }
        DestroyAllianceIcon();
        SetCharacterPartBorderColor(CharacterPartBorderColor.Black);
    }

    public void DestroyAllianceIcon()
    {
        // InitializeAlliance fills an existing icon and makes none, so after this the mark stays
        // away.
        allianceIcon?.Destroy();
        allianceIcon = null;
    }

    protected SpriteDesign? GetAllianceSprite() => Member.shipEntity?.OvShip?.AllianceSprite;

    /// <summary>Shows the aura of a collection whose members are all aboard.</summary>
    public void ShowAura(CollectionDesign? collection)
    {
        if (!passiveAura.Exists()) return;
        // No collection, or one without a halo, turns the aura off but keeps its object for later.
        if (collection?.HaloOvAnimation is not { } halo)
        {
            passiveAura.Get<AnimationObjectNew>()?.StopAnimation();
            passiveAura.Active = false;
            return;
        }
        // The native size is declined because the aura is sized to the member's height just below.
        AnimationObjectNew player = AnimationManager.Instance.AddAnimationToObjectNew(passiveAura, halo, nativeSize: false);
        passiveAura.Box.Size = new(30, (float)Member.Height);
        passiveAura.Box.Offset = new(0, -2);
        SpriteRendererOverride.SetColor(passiveAura, new(collection.Color.R, collection.Color.G, collection.Color.B, collection.Color.A));
        passiveAura.Active = true;
        player.PlayAnimation(loop: true);
    }
}
