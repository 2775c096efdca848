namespace Orvane.Game.Battle.Ship;

/// <summary>What a cloaked ship looks like.</summary>
public sealed class CloakEntity : Component
{
    /// <summary>Over the hull, and over what is inside.</summary>
    public Image OuterCloak = null!, InnerCloak = null!;

    public void SetMaxOpacity(float alpha) => Pending.Note();

    public void FlipX(bool flip) => OuterCloak.FlipX = InnerCloak.FlipX = flip;
}
