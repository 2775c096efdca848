using Orvane.Game.Entities.Ship.Figures;

namespace Orvane.Game.Entities.Ship.Skins;

/// <summary>
/// What some skins of a ship have around them: snow, colors, a galaxy. It stands beside the hull, not below it, and is told
/// the hull's opacity.
/// </summary>
public sealed partial class ShipSkinParticleManager : Component
{
    /// <summary>By how the keys of the skins begin; the first one that fits counts.</summary>
    private static readonly (string Key, SkinParticleType Type)[] skins =
    [
        ("SnowflakeWrap", SkinParticleType.Normal),
        ("YearoftheOxWrap", SkinParticleType.ColorFul),
        ("Ooze_Wrap", SkinParticleType.Liquid),
        ("Snowball_Wrap", SkinParticleType.LiquidTemplate),
        ("RainbowWrap", SkinParticleType.UberRainbow),
    ];

    public SceneObject normalSkinParticle = null!, colorSkinParticle = null!, galaxySkinParticle = null!;
    public SceneObject liquidSkinParticle = null!, liquidTemplate = null!;

    private ItemDesign? _curItemDesign;
    private ShipFigure? ship;
    private SceneObject? _currentActiveSkin;

    public static SkinParticleType getSkinParticleType(ItemDesign item) =>
        skins.FirstOrDefault(skin => item.ItemDesignKey.StartsWith(skin.Key, StringComparison.Ordinal)).Type;

    /// <summary>Without a design the effect ends.</summary>
    public void ActivateSkinParticle(ShipFigure? figure, ItemDesign? itemDesign)
    {
        InitWithShipEntity(figure);
        _curItemDesign = itemDesign;
        bool isMeta = itemDesign?.Metadata is { MetaSkinType: not (int)MetaSkinType.None };
        // A rainbow is painted, so it waits for no picture.
        if (itemDesign != null && getSkinParticleType(itemDesign) == SkinParticleType.UberRainbow) ActiveSkin(SkinParticleType.UberRainbow);
        else if (itemDesign is not { ParticleSpriteId: > 0 }) ActiveSkin(isMeta ? getSkinParticleType(itemDesign!) : SkinParticleType.None);
        else SkinPictures.Load(SpriteManager.Instance.GetSpriteById(itemDesign.ParticleSpriteId), picture =>
        {
            // The player may have chosen another skin meanwhile.
            if (IsDestroyed || _curItemDesign != itemDesign) return;
            ActiveSkin(isMeta || picture != null ? getSkinParticleType(itemDesign) : SkinParticleType.None);
            if (!isMeta) _currentActiveSkin?.Get<ShipSkinParticleBehaviour>()?.Activate(picture);
        });
    }

    /// <summary>Chooses the hull that the next effect belongs to.</summary>
    public void InitWithShipEntity(ShipFigure? figure) => ship = figure;

    public void ActiveSkin(SkinParticleType type)
    {
        _currentActiveSkin?.Active = false;
        _currentActiveSkin = type switch
        {
            SkinParticleType.Normal => normalSkinParticle,
            SkinParticleType.ColorFul => colorSkinParticle,
            SkinParticleType.Liquid => liquidSkinParticle,
            SkinParticleType.LiquidTemplate => liquidTemplate,
            _ => null,
        };
        _currentActiveSkin?.Active = true;
        if (type == SkinParticleType.Galaxy) galaxySkinParticle.Active = true;
        if (type == SkinParticleType.LiquidTemplate) UpdateMetaSkin(liquidTemplate);
        ship?.SwitchExteriorSkinMaterial(type == SkinParticleType.UberRainbow
            ? ExteriorSkinMaterialType.UberRainbow : ExteriorSkinMaterialType.ShareWithShip);
    }

    /// <summary>The galaxy comes with the hull's picture and stays beside any other effect.</summary>
    public void ActivateGalaxySkin(Vector2 textureSize, SceneObject exteriorSkin)
    {
        galaxySkinParticle.Active = true;
        galaxySkinParticle.Get<GSShipSkinGalaxy>()?.Init(textureSize, exteriorSkin);
    }

    public void DeactivateGalaxySkin() => galaxySkinParticle.Active = false;

    /// <summary>Gives the effects below an object what the skin says of them.</summary>
    public void UpdateMetaSkin(SceneObject metaSkin)
    {
        if (_curItemDesign?.Metadata is not { } metadata) return;
        // From below, because what stands above knows more exactly.
        foreach (MetaSkinBehaviour effect in metaSkin.GetAllBelow<MetaSkinBehaviour>().Reverse()) effect.UpdateMetaBehaviour(metadata);
    }

    public void OnShipOpacityChanged(float alpha)
    {
        galaxySkinParticle.Get<GSShipSkinGalaxy>()?.SetParticleAlphaPercentage(alpha);
        _currentActiveSkin?.Get<MetaSkinBehaviour>()?.UpdateTransparent(alpha);
        if (_currentActiveSkin?.Get<ShipSkinParticleBehaviour>() is not { } particles) return;
        particles.SetParticleAlphaPercentage(alpha);
        particles.SetParticleDensityPercentage(alpha);
    }
}
