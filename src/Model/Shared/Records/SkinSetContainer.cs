namespace Orvane.Model.Shared.Records;

[Wire("SkinSets")]
public sealed class SkinSetContainer : DesignAbstractContainer<SkinSetContainer, SkinSet>
{
    public List<SkinSet> skinSets => Records;
}
