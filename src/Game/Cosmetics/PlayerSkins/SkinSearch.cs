using Orvane.Model.Rules;

namespace Orvane.Game.Cosmetics.PlayerSkins;

/// <summary>What other captains have made and sell: for each set one skin that stands for it.</summary>
/// <param name="IsTurned">The lowest first.</param>
/// <param name="Search">A part of a set's name or of its creator's; everything fits an empty one.</param>
public sealed record SkinSearch(UGCTypeFilter Type, UGCSortFilter Sort, bool IsTurned, string Search)
{
    public static bool IsMadeByPlayer(Skin skin) => skin.SkinSet?.SkinSetMetadata is { CreatorUserId: not 0 };

    public IEnumerable<Skin> Choose(IEnumerable<Skin> skins)
    {
        IEnumerable<Skin> wanted = skins.Where(skin => IsMadeByPlayer(skin) && skin.SkinSet!.IsForSale() && Fits(skin) && IsFound(skin));
        return (IsTurned ? wanted.OrderBy(KeyOf) : wanted.OrderByDescending(KeyOf)).DistinctBy(static skin => skin.SkinSetId);
    }

    private IComparable? KeyOf(Skin skin) => Sort switch
    {
        UGCSortFilter.Newest => skin.SkinSet!.SkinSetMetadata!.CreationDate,
        UGCSortFilter.SkinName => Names.SortKey(skin.SkinSet!.SkinSetName),
        UGCSortFilter.Popularity => skin.SkinSet!.PurchaseCount,
        UGCSortFilter.Creator => Names.SortKey(skin.SkinSet!.SkinSetMetadata!.CreatorUserName),
        _ => My.User.HasUnlockedSkin(skin.SkinSetId),
    };

    private bool Fits(Skin skin) => skin switch
    {
        { SkinType: SkinType.Sticker } => Type is UGCTypeFilter.All or UGCTypeFilter.Stickers,
        { SkinType: SkinType.RoomSkin, SpriteType: SpriteType.Interior } =>
            Type == UGCTypeFilter.All || Type == skin.RoomDesign?.CategoryType switch
            {
                CategoryType.Weapon or CategoryType.Superweapon => UGCTypeFilter.Weapons,
                CategoryType.Defence => UGCTypeFilter.Defense,
                CategoryType.Support => UGCTypeFilter.Support,
                CategoryType.Resources => UGCTypeFilter.Resources,
                _ => UGCTypeFilter.All,
            },
        _ => false,
    };

    private bool IsFound(Skin skin) =>
        Search.Length == 0 || Has(skin.SkinSet!.SkinSetName) || Has(skin.SkinDesignMetadata?.CreatorUserName);

    private bool Has(string? name) => name?.Contains(Search, StringComparison.OrdinalIgnoreCase) == true;
}
