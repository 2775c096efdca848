namespace Orvane.Model.Designs.Skins;

[Wire("SkinSets")]
public sealed class SkinSetContainer : DesignAbstractContainer<SkinSetContainer, SkinSet>
{
    public List<SkinSet> skinSets => Records;
}
