using System.Collections;
using System.Globalization;

namespace Orvane.Game.Home.Scene.Inventory;

/// <summary>A cell with a stack of items. Items that protect the ship also tell when the next one can be used.</summary>
public class EquipmentInventoryItem : Component
{
    public OvMainItem? item;
    public Button equipmentButton = null!;
    public Text equipmentText = null!;
    public SceneObject? newMarker;

    /// <summary>How long the player has to wait.</summary>
    public SceneObject? notification;

    public Text? notificationText;

    private Routine? _immunityRoutine;

    /// <summary>Shows another stack.</summary>
    public void Take(OvMainItem record)
    {
        item = record;
        ShowQuantity();
        equipmentButton.SetPicture(record.ItemDesign?.ImageSprite);
        newMarker?.Active = record.IsNewThisSession;
        ImmunityCooldownCheck();
    }

    /// <summary>For things that can be in use, the number of free ones is shown.</summary>
    public void ShowQuantity()
    {
        if (item is not { ItemDesign: { } design } stack) return;
        bool canBeInUse = stack.CanBeWorn || design.ItemSubType is ItemSubType.Module or ItemSubType.Sticker or ItemSubType.ShipSkin;
        equipmentText.Value = canBeInUse ? stack.QuantityDisplayString : stack.Quantity.ToString(CultureInfo.InvariantCulture);
        equipmentText.Color = design.Rarity.RarityColor();
    }

    protected override void OnEnable() => ImmunityCooldownCheck();

    protected override void OnDisable() => StopRoutine();

    private void ImmunityCooldownCheck()
    {
        StopRoutine();
        if (item?.ItemDesign is { ItemSubType: ItemSubType.Immunity } design && Object.IsShown)
            _immunityRoutine = Run(ImmunityCooldownChecker(design));
    }

    private void StopRoutine()
    {
        notification?.Active = false;
        _immunityRoutine?.Stop();
        _immunityRoutine = null;
    }

    private IEnumerator ImmunityCooldownChecker(ItemDesign design)
    {
        SpriteDesign? locked = SpriteManager.GetSpriteByKey("immi_lock");
        while (true)
        {
            double left = (My.User.CooldownExpiryDate - My.Now).TotalSeconds;
            equipmentButton.SetPicture(left > 0 ? locked : design.ImageSprite);
            notification?.Active = left > 0;
            notificationText?.Value = SharedManager.Instance.ConvertTimeToString((int)left);
            yield return Yielders.Get(1);
        }
    }
}
