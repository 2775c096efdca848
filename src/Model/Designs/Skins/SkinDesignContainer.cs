namespace Orvane.Model.Designs.Skins;

[Wire("Skins")]
public sealed class SkinDesignContainer : DesignAbstractContainer<SkinDesignContainer, Skin>
{
    public List<Skin> skinDesigns => Records;
}
