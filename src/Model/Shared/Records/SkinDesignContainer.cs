namespace Orvane.Model.Shared.Records;

[Wire("Skins")]
public sealed class SkinDesignContainer : DesignAbstractContainer<SkinDesignContainer, Skin>
{
    public List<Skin> skinDesigns => Records;
}
