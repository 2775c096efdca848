namespace Orvane.Game.Visuals.Crew;

/// <summary>A line around the shape of a picture, and what else makes it stand out.</summary>
public class SpriteOutline : Component
{
    public virtual Color OutlineColor { get; set; } = Color.Black;
    public virtual float OutlineSize { get; set; } = 1;
    public bool EnableGoldenEffect { set => ShowGoldenEffect(value); }
    public bool EnableTintWhiteEffect { set => ShowTintWhiteEffect(value); }

    /// <summary>A short red rim: somebody was hurt.</summary>
    public virtual void Bleed() => Pending.Note();

    public virtual void ShowGoldenEffect(bool enable) => Pending.Note();
    public virtual void ShowTintWhiteEffect(bool enable) => Pending.Note();

    /// <summary>Draws the picture plainly again.</summary>
    public virtual void UnsetMaterial() => Pending.Note();
}
