using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Battle.Scene.Hud;

/// <summary>What the player loads into a room. It lies over the control whose room it is for.</summary>
public sealed class WeaponsAmmoSelectionPanel : Component
{
    private const float Margin = 4;

    public Template ammoTemplate = null!;

    private SceneObject ammoRow = null!;
    private Text noteText = null!;

    private WeaponUI? control;

    private BattleSceneUIManager Display => Object.GetAbove<BattleSceneUIManager>()!;

    /// <summary>Opens for a control, and closes when the same one asks again.</summary>
    public void Toggle(WeaponUI newControl)
    {
        bool isOpen = control == newControl;
        CloseAmmoSelectionPanel();
        if (isOpen) return;
        control = newControl;
        OvItem[] items = [.. AmmunitionFor(control.Room!)];
        ammoTemplate.Fill(ammoRow, items, (AmmoButton button, OvItem item) => button.Show(item, control.Room!, ChangeAmmo));
        ammoRow.Active = items.Length > 0;
        noteText.Value = !Array.Exists(items, static item => item.Quantity > 0) ? "None on board. You can make some at home.".Translate()
            : control.Room!.RoomDesign.HasOwnShots
                ? "After the last of these it uses its own, which never run out.".Translate() : "";
        noteText.Object.Active = noteText.Value.Length > 0;
        Object.Active = true;
    }

    public void CloseAmmoSelectionPanel()
    {
        control = null;
        Object.Active = false;
    }

    protected override void Start() => Follow(() => (control, Box.Size), _ => Place());

    /// <summary>A press elsewhere closes it.</summary>
    protected override void Update()
    {
        if (!Stage.Pointer.WasPressed()) return;
        SceneObject? pressed = Stage.DrawList.Pick(Stage.Pointer.Pixel);
        if (pressed?.GetAbove<WeaponsAmmoSelectionPanel>() != this && pressed?.GetAbove<WeaponUI>() != control) CloseAmmoSelectionPanel();
    }

    /// <summary>Puts the panel over its control, and whole on the screen.</summary>
    private void Place()
    {
        if (control == null) return;
        float free = Math.Max(0, (Object.Parent!.Box.Size.X - Box.Size.X) / 2 - Margin);
        Box.WorldPosition = new(control.Box.WorldPosition.X, Box.WorldPosition.Y);
        Box.Offset = Box.Offset with { X = Math.Clamp(Box.Offset.X, -free, free) };
    }

    /// <summary>Ammunition that is loaded already is taken out. Before the first shot the choice stays open.</summary>
    private void ChangeAmmo(OvItem item)
    {
        RoomBattleEntity room = control!.Room!;
        if (!room.Battle.battleRunning) return;
        CloseAmmoSelectionPanel();
        Display.SetItem(room, room.AmmoItem?.ItemDesignId == item.ItemDesignId ? 0 : item.ItemDesignId);
    }

    private IEnumerable<OvItem> AmmunitionFor(RoomBattleEntity room) => Display.uiShipEntity.OvShip!.ItemsBelongingToShip.Where(item =>
        item.ItemDesign is { IsResearched: true } design && ManufactureQueue.CanMake(room.RoomDesign, design));
}
