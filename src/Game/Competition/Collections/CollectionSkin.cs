using Orvane.Game.Cosmetics;
using Orvane.Game.Cosmetics.PlayerSkins;
using Orvane.Model.Rules;

namespace Orvane.Game.Competition.Collections;

/// <summary>A set of skins among the player's collections.</summary>
public sealed class CollectionSkin : CollectibleCell<SkinSet>
{
    protected override SpriteDesign? PictureOf(SkinSet design) => design.Sprite;
    protected override string NameOf(SkinSet design) => design.SkinSetName ?? "";

    protected override string StoryOf(SkinSet design) =>
        Record.IsOwn || WayTo(design) is not { } way ? design.SkinSetDescription ?? "" : $"{design.SkinSetDescription}\n\n{way}";

    /// <summary>Where the set can be had; null when nobody sells it.</summary>
    private static string? WayTo(SkinSet design)
    {
        if (!design.IsForSale()) return null;
        List<Skin> skins = SkinManager.Instance.GetAllSkinsBySkinSetId(design.SkinSetId);
        if (skins.Exists(SkinSearch.IsMadeByPlayer)) return "You find it in the shop, under Skins.".Translate();
        string rooms = string.Join(", ", skins.Where(static skin => skin.SkinType == SkinType.RoomSkin)
            .Select(static skin => skin.RoomDesign?.RoomName).OfType<string>().Distinct());
        return rooms.Length > 0 ? "You find it in a room's profile, under Skins: {0}.".Translate(rooms) : null;
    }
}
