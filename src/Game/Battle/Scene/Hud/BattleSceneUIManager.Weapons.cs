using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Settings.Controls;

namespace Orvane.Game.Battle.Scene.Hud;

/// <summary>The row of controls, a page of rooms at a time.</summary>
public sealed partial class BattleSceneUIManager
{
    private const int DefaultNumWeapons = 7, WeaponWidthMinimum = 80;

    public SceneObject weaponsPanel = null!;
    public Button weaponsPageUp = null!, weaponsPageDown = null!;
    public Template weaponTemplate = null!;

    private static readonly string[] weaponKeys = [.. Enumerable.Range(1, 10).Select(static number => $"Weapon {number}")];

    private readonly List<WeaponUI> weaponPanel = [];

    /// <summary>The rooms that can be given power, by their kind.</summary>
    private RoomBattleEntity[] battleUIRoomEntities = [];

    private int currentWeaponPage;

    private int LastWeaponPage => Math.Max(0, (battleUIRoomEntities.Length - 1) / Math.Max(1, weaponPanel.Count));

    public void ChangeWeaponPage(int step)
    {
        SoundManager.Click();
        ClearInputUI();
        currentWeaponPage = Math.Clamp(currentWeaponPage + step, 0, LastWeaponPage);
        ShowWeaponPage();
    }

    private void ShowWeapons()
    {
        battleUIRoomEntities = [.. uiShipEntity.battleRooms.OrderBy(room => room.RoomDesign!.RoomType).ThenBy(room => room.Id)];
        weaponsPanel.Active = ShowsControls;
        weaponsPanel.Interactable = weaponsPanel.AcceptsPointer = MayCommand;
        Follow(() => Math.Max(DefaultNumWeapons, (int)(weaponsPanel.Box.Size.X / WeaponWidthMinimum)), ResizeWeaponList);
        Follow(() => (loading, weaponsAmmoSelectionPanel.Box.Size), _ => PlaceAmmoPanel());
    }

    /// <summary>A wider window has room for more.</summary>
    private void ResizeWeaponList(int newSize)
    {
        while (weaponPanel.Count < newSize)
        {
            WeaponUI control = weaponTemplate.Create<WeaponUI>(weaponsPanel);
            control.Object.Name = $"weapon{weaponPanel.Count}";
            weaponPanel.Add(control);
        }
        foreach (WeaponUI surplus in weaponPanel[newSize..]) surplus.Object.Destroy();
        weaponPanel.RemoveRange(newSize, weaponPanel.Count - newSize);
        currentWeaponPage = 0;
        ShowWeaponPage();
    }

    private void ShowWeaponPage()
    {
        int first = currentWeaponPage * weaponPanel.Count;
        for (int i = 0; i < weaponPanel.Count; i++) weaponPanel[i].Show(battleUIRoomEntities.ElementAtOrDefault(first + i));
        weaponsPageUp.Object.Active = ShowsControls && currentWeaponPage > 0;
        weaponsPageDown.Object.Active = ShowsControls && currentWeaponPage < LastWeaponPage;
    }

    /// <summary>Digits choose controls; a weapon then waits for its target.</summary>
    private void ReadWeaponKeys()
    {
        if (!MayCommand || !Frames.battleRunning || IsPowerLocked || Frames.CurrentBattle?.ChallengeDesign != null) return;
        if (OvsKeyBindings.GetButtonDown("Change Weapon Page (Previous)")) ChangeWeaponPage(-1);
        if (OvsKeyBindings.GetButtonDown("Change Weapon Page (Next)")) ChangeWeaponPage(1);
        for (int i = 0; i < Math.Min(weaponPanel.Count, weaponKeys.Length); i++)
            if (weaponPanel[i].Room is { } room && OvsKeyBindings.GetButtonDown(weaponKeys[i])) AimButtonClicked(room);
    }
}
