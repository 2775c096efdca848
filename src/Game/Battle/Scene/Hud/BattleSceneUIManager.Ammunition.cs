using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Home.Rooms.Research;

namespace Orvane.Game.Battle.Scene.Hud;

/// <summary>What the player loads into a room.</summary>
public sealed partial class BattleSceneUIManager
{
    /// <summary>Lies over the control whose room it is for.</summary>
    public SceneObject weaponsAmmoSelectionPanel = null!, ammoRow = null!, noAmmoText = null!;

    public Template ammoTemplate = null!;

    private const float PanelMargin = 4;

    private WeaponUI? loading;

    /// <summary>Over its control, and whole on the screen.</summary>
    private void PlaceAmmoPanel()
    {
        if (loading is not { } control) return;
        Box panel = weaponsAmmoSelectionPanel.Box, screen = weaponsAmmoSelectionPanel.Parent!.Box;
        float free = Math.Max(0, (screen.Size.X - panel.Size.X) / 2 - PanelMargin);
        panel.WorldPosition = new(control.Box.WorldPosition.X, panel.WorldPosition.Y);
        panel.Offset = panel.Offset with { X = Math.Clamp(panel.Offset.X, -free, free) };
    }

    /// <summary>A second press closes it.</summary>
    public void OpenAmmoSelectionPanel(WeaponUI control)
    {
        SoundManager.Click();
        bool isOpen = loading == control;
        CloseAmmoSelectionPanel();
        if (isOpen) return;
        loading = control;
        OvItem[] items = [.. AmmunitionFor(control.Room!)];
        ammoTemplate.Fill(ammoRow, items, (AmmoButton button, OvItem item) => button.Show(item, control.Room!, ChangeAmmo));
        ammoRow.Active = items.Length > 0;
        noAmmoText.Active = items.Length == 0;
        weaponsAmmoSelectionPanel.Active = true;
    }

    /// <summary>What is loaded already is taken out.</summary>
    private void ChangeAmmo(OvItem item)
    {
        RoomBattleEntity room = loading!.Room!;
        CloseAmmoSelectionPanel();
        if (Frames.battleRunning) Command(room, room, BattleCommandType.SetItem, room.AmmoItem?.ItemDesignId == item.ItemDesignId ? 0 : item.ItemDesignId);
    }

    private void CloseAmmoSelectionPanel()
    {
        loading = null;
        weaponsAmmoSelectionPanel.Active = false;
    }

    private IEnumerable<OvItem> AmmunitionFor(RoomBattleEntity room) => uiShipEntity.OvShip!.ItemsBelongingToShip.Where(item =>
        item.ItemDesign is { } design && design.ItemType == room.RoomDesign!.ManufactureType && design.MinRoomLevel <= room.RoomDesign.Level && design.Rank == room.RoomDesign.ItemRank
        && (design.RequiredResearchDesignId == 0 || ResearchManager.Instance.HasCompletedResearch(design.RequiredResearchDesignId)));
}
