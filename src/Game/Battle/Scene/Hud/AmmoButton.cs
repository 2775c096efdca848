using System.Globalization;
using Orvane.Game.Battle.Ship.Rooms;

namespace Orvane.Game.Battle.Scene.Hud;

/// <summary>Ammunition that a room can be loaded with.</summary>
public sealed class AmmoButton : Component
{
    public Image picture = null!;
    public Text countText = null!;

    /// <summary>Shown on what is loaded: a press takes it out.</summary>
    public SceneObject cancelIcon = null!;

    private Action choose = null!;

    public void Show(OvItem item, RoomBattleEntity room, Action<OvItem> picked)
    {
        choose = () => picked(item);
        Object.Name = $"load{item.ItemDesignId}";
        picture.SetPicture(item.ItemDesign!.ImageSprite);
        Follow(() => item.Quantity, left =>
        {
            countText.Value = left.ToString(CultureInfo.InvariantCulture);
            Object.Interactable = left >= 1;
        });
        Follow(() => room.AmmoItem?.ItemDesignId == item.ItemDesignId, isLoaded => cancelIcon.Active = isLoaded);
    }

    private void Choose() => choose();
}
