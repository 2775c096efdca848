using Orvane.Game.Entities;
using Orvane.Game.Home.Rooms;

namespace Orvane.Game.Cosmetics.PlayerSkins;

/// <summary>A room as it looks in a skin, or all stickers of a set.</summary>
public sealed class SkinPreview : Component
{
    /// <summary>The width of a sticker, without its rim.</summary>
    private const float Width = 30;

    private int shown;

    public void Show(Skin skin)
    {
        if (shown == skin.SkinId) return;
        shown = skin.SkinId;
        SharedManager.Instance.DestroyAllChildObjects(Object);
        if (skin.SkinType != SkinType.Sticker && skin.RoomDesign is { } room)
        {
            RoomManager.Instance.CreateRoomTemplate(room, My.Ship, ghostRoom: false, skin, isUI: true)
                .PlaceIn(Object);
            return;
        }
        List<Skin> stickers = SkinManager.Instance.GetAllSkinsBySkinSetId(skin.SkinSetId);
        float place = -(stickers.Count - 1) / 2f;
        foreach (Skin sticker in stickers)
            Object.AddPicture("Sticker", sticker.Sprite, "UI").Box.Position = new(MathF.Round(Width * place++), 0);
    }
}
