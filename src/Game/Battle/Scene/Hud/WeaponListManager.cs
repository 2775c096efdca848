using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Entities;
using Orvane.Game.Visuals.Effects;

namespace Orvane.Game.Battle.Scene.Hud;

/// <summary>The row of controls, a page of rooms at a time, and the keys for them.</summary>
public sealed class WeaponListManager : Component
{
    private const int DefaultNumWeapons = 7, WeaponWidth = 80;

    private static readonly string[] weaponKeys = [.. Enumerable.Range(1, 10).Select(static number => $"Weapon {number}")];

    public Template weaponTemplate = null!;

    private SceneObject weaponsPanel = null!;
    private Button weaponsPageUp = null!, weaponsPageDown = null!;

    private readonly List<WeaponUI> weaponPanel = [];

    /// <summary>The rooms that can be given power, by their kind.</summary>
    private RoomBattleEntity[] battleUIRoomEntities = [];

    private int currentWeaponPage;

    private BattleSceneUIManager Display => Object.GetAbove<BattleSceneUIManager>()!;
    private int maxWeaponPage => Math.Max(0, (battleUIRoomEntities.Length - 1) / Math.Max(1, weaponPanel.Count));

    public void InitializeUI(IEnumerable<RoomBattleEntity> rooms)
    {
        battleUIRoomEntities = [.. rooms.OrderBy(room => room.RoomDesign.RoomType).ThenBy(room => room.Id)];
        weaponsPanel.Active = Display.ShowsControls;
        weaponsPanel.Interactable = weaponsPanel.AcceptsPointer = Display.MayCommand;
        float gap = weaponsPanel.Get<Row>()!.Gap;
        Follow(() => Math.Max(DefaultNumWeapons, (int)((weaponsPanel.Box.Size.X + gap) / (WeaponWidth + gap))), ResizeWeaponList);
    }

    public void ChangeWeaponPage(int step)
    {
        SoundManager.Click();
        currentWeaponPage = Math.Clamp(currentWeaponPage + step, 0, maxWeaponPage);
        UpdateWeaponsUI();
    }

    /// <summary>Lets a frame around the room flash, where the inside of the ship can be seen.</summary>
    public static void SetRoomTarget(RoomBattleEntity room, int flashes)
    {
        if (room.Figure is not { frame: { } frame } || !frame.Exists() || !frame.IsShown) return;
        frame.AddFrame("Marker", SpriteManager.GetSpriteByKey("RoomTargetWhite"), frame.Box.Size + new Vector2(3), "RoomOuter", 4)
            .Object.Add<SpriteRenderFlashEffect>().FlashAndFade(flashes);
    }

    /// <summary>Digits choose controls; a weapon then waits for its target.</summary>
    protected override void Update()
    {
        if (!Display.TakesWeaponKeys) return;
        if (OvsKeyBindings.GetButtonDown("Change Weapon Page (Previous)")) ChangeWeaponPage(-1);
        if (OvsKeyBindings.GetButtonDown("Change Weapon Page (Next)")) ChangeWeaponPage(1);
        for (int i = 0; i < Math.Min(weaponPanel.Count, weaponKeys.Length); i++)
            if (weaponPanel[i].Room is { } room && OvsKeyBindings.GetButtonDown(weaponKeys[i])) Display.AimButtonClicked(room);
    }

    /// <summary>A wider window has room for more controls.</summary>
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
        Display.CancelCrewTarget();
        UpdateWeaponsUI();
    }

    private void UpdateWeaponsUI()
    {
        // It was for the room that a control has shown until now.
        Display.weaponsAmmoSelectionPanel.CloseAmmoSelectionPanel();
        int first = currentWeaponPage * weaponPanel.Count;
        for (int i = 0; i < weaponPanel.Count; i++)
        {
            weaponPanel[i].Show(battleUIRoomEntities.ElementAtOrDefault(first + i));
            weaponPanel[i].keyText.Value = Display.HasWeaponKeys && i < weaponKeys.Length ? OvsKeyBindings.GetSingleKey(weaponKeys[i]) : "";
        }
        weaponsPageUp.Object.Active = Display.ShowsControls && currentWeaponPage > 0;
        weaponsPageDown.Object.Active = Display.ShowsControls && currentWeaponPage < maxWeaponPage;
    }
}
