using Orvane.Model.Designs.Rooms;

namespace Orvane.Model.Designs.Skins;

public sealed partial class Skin
{
    public CraftDesign? CraftDesign => Lookups.Current.Find<CraftDesign>(ReferenceId);
    public MissileDesign? MissileDesign => Lookups.Current.Find<MissileDesign>(ReferenceId);
}
