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

    private OvItem item = new();
    private RoomBattleEntity? room;
    private Action<OvItem>? picked;

    public void Show(OvItem newItem, RoomBattleEntity newRoom, Action<OvItem> newPicked)
    {
        item = newItem;
        room = newRoom;
        picked = newPicked;
        Object.Name = $"load{item.ItemDesignId}";
        picture.SetPicture(item.ItemDesign!.ImageSprite);
    }

    protected override void Start()
    {
        Follow(() => item.Quantity, left =>
        {
            countText.Value = left.ToString(CultureInfo.InvariantCulture);
            Object.Interactable = left >= 1;
        });
        Follow(() => room?.AmmoItem?.ItemDesignId == item.ItemDesignId, isLoaded => cancelIcon.Active = isLoaded);
    }

    private void Choose() => picked?.Invoke(item);
}
