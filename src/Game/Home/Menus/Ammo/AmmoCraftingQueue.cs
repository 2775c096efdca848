namespace Orvane.Game.Home.Menus.Ammo;

/// <summary>One kind of thing that a room is to make. The first one is being made: it shows how far it is, and notices its end.</summary>
public sealed class AmmoCraftingQueue : Component
{
    public int index;
    public Image icon = null!, bar = null!;
    public Text countText = null!;
    public OvMainRoom? room;

    public void UpdateUI()
    {
        if (room?.ManufactureItemQueue.ElementAtOrDefault(index) is not { } entry) return;
        if (entry.OvItem is { } stack) icon.SetPicture(stack.Skin?.Sprite ?? stack.ItemDesign?.ImageSprite);
        countText.Value = entry.quantity.ToWholeString();
    }

    public void UpdateBar() => bar.FillAmount = index == 0 && room is { ManufactureOvItem.ItemDesign: { BuildTime: > 0 } item }
        ? Math.Clamp((float)(1 - (room.ManufactureTimeRemaining / item.BuildTime)), 0, 1) : 0;

    protected override void Update()
    {
        if (index != 0 || room?.ManufactureOvItem == null) return;
        if (room.ManufactureTimeRemaining <= 0)
        {
            room.UpdateManufactureQueue();
            UpdateUI();
        }
        UpdateBar();
    }
}
