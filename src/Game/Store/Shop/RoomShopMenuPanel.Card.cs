using Orvane.Game.Home.Crew.Profile;
using Orvane.Game.Home.Rooms;

namespace Orvane.Game.Store.Shop;

/// <summary>The card of the chosen entry: a picture, a few words, and the values of the room or of its weapon.</summary>
public sealed partial class RoomShopMenuPanel
{
    private static readonly Color gained = new(0, 1, 0), changed = new(1, 0.92156863f, 0.015686275f);

    private static readonly (Func<RoomShopMenuPanel, AttributeMenuItem> Line, RoomStat Stat)[] roomStats =
    [
        (static panel => panel.roomsSubMenuInfoMinShipLevel, RoomStats.MinShipLevel),
        (static panel => panel.roomsSubMenuInfoDefence, RoomStats.Defence),
        (static panel => panel.roomsSubMenuInfoUnitPrice, RoomStats.UnitPrice),
        (static panel => panel.roomsSubMenuInfoCapacity, RoomStats.Capacity),
        (static panel => panel.roomsSubMenuInfoRange, RoomStats.Range),
        (static panel => panel.roomsSubMenuInfoMinRange, RoomStats.MinRange),
        (static panel => panel.roomsSubMenuInfoManCapacity, RoomStats.ManufactureCapacity),
        (static panel => panel.roomsSubMenuInfoManRate, RoomStats.ManufactureRate),
        (static panel => panel.roomsSubMenuInfoPowerOutput, RoomStats.PowerOutput),
        (static panel => panel.roomsSubMenuInfoMaxPower, RoomStats.MaxPower),
        (static panel => panel.roomsSubMenuInfoReloadTime, RoomStats.ReloadTime),
        (static panel => panel.roomsSubMenuInfoCooldownTime, RoomStats.CooldownTime),
        (static panel => panel.roomsSubMenuInfoActivationDelay, RoomStats.ActivationDelay),
    ];

    private static readonly (Func<RoomShopMenuPanel, AttributeMenuItem> Line, RoomStat Stat)[] weaponStats =
    [
        (static panel => panel.weaponStatHP, RoomStats.CraftHp), (static panel => panel.weaponStatAttackSpeed, RoomStats.CraftReload),
        (static panel => panel.weaponStatSpeed, RoomStats.Speed), (static panel => panel.weaponStatSystemDamage, RoomStats.SystemDamage),
        (static panel => panel.weaponStatCrewDamage, RoomStats.CrewDamage),
        (static panel => panel.weaponStatHullDamage, RoomStats.HullDamage),
        (static panel => panel.weaponStatHullPercentageDamage, RoomStats.HullPercentageDamage),
        (static panel => panel.weaponStatShieldDamage, RoomStats.ShieldDamage),
        (static panel => panel.weaponStatAPDamage, RoomStats.DirectDamage),
        (static panel => panel.weaponStatAttackVolley, RoomStats.Volley),
        (static panel => panel.weaponStatAttackDelay, RoomStats.VolleyDelay),
        (static panel => panel.weaponStatEMPLength, RoomStats.EMPLength),
        (static panel => panel.weaponStatFireLength, RoomStats.FireLength),
        (static panel => panel.weaponStatStunLength, RoomStats.StunLength),
        (static panel => panel.weaponStatBreachChance, RoomStats.BreachChance),
        (static panel => panel.weaponStatExplosionRadius, RoomStats.ExplosionRadius),
    ];

    /// <summary>Told of new rooms alone.</summary>
    private static readonly (Func<RoomShopMenuPanel, AttributeMenuItem> Line, RoomStat Stat)[] craftStats =
    [
        (static panel => panel.weaponStatDeployedCraft, RoomStats.CraftVolley),
        (static panel => panel.weaponStatDeploymentDelay, RoomStats.CraftDelay),
        (static panel => panel.weaponStatEntityCount, RoomStats.CraftCount),
        (static panel => panel.weaponStatAttackDistance, RoomStats.CraftDistance),
    ];

    public SceneObject roomsSubMenuSelectedRoomContainer = null!, roomsSubMenuBuildTimePanel = null!;
    public Text roomsSubMenuSelectedRoomNameText = null!, roomsSubMenuSelectedRoomDescriptionText = null!,
        roomsSubMenuBuildTimeText = null!;

    /// <summary>One of them is shown. The button turns to the other one.</summary>
    public SceneObject defaultStatsPanel = null!, weaponStatsPanel = null!;

    public SceneObject roomsSubMenuSelectedRoomWeaponInfoButton = null!;
    public Text weaponInfoText = null!;

    public AttributeMenuItem roomsSubMenuInfoMinShipLevel = null!, roomsSubMenuInfoDefence = null!, roomsSubMenuInfoUnitPrice = null!;
    public AttributeMenuItem roomsSubMenuInfoCapacity = null!, roomsSubMenuInfoRange = null!, roomsSubMenuInfoMinRange = null!;
    public AttributeMenuItem roomsSubMenuInfoManCapacity = null!, roomsSubMenuInfoManRate = null!, roomsSubMenuInfoManType = null!;
    public AttributeMenuItem roomsSubMenuInfoPowerOutput = null!, roomsSubMenuInfoMaxPower = null!, roomsSubMenuInfoReloadTime = null!;
    public AttributeMenuItem roomsSubMenuInfoCooldownTime = null!, roomsSubMenuInfoActivationDelay = null!,
        roomsSubMenuInfoEnhancementType = null!;

    public AttributeMenuItem weaponStatType = null!, weaponStatHP = null!, weaponStatAttackSpeed = null!,
        weaponStatSpeed = null!, weaponStatTarget = null!;
    public AttributeMenuItem weaponStatSystemDamage = null!, weaponStatCrewDamage = null!, weaponStatHullDamage = null!,
        weaponStatHullPercentageDamage = null!;
    public AttributeMenuItem weaponStatShieldDamage = null!, weaponStatAPDamage = null!, weaponStatAttackVolley = null!,
        weaponStatAttackDelay = null!;
    public AttributeMenuItem weaponStatEMPLength = null!, weaponStatFireLength = null!, weaponStatStunLength = null!,
        weaponStatBreachChance = null!;
    public AttributeMenuItem weaponStatExplosionRadius = null!, weaponStatDeployedCraft = null!, weaponStatDeploymentDelay = null!;
    public AttributeMenuItem weaponStatEntityCount = null!, weaponStatAttackDistance = null!;

    private bool showWeaponStats;

    /// <summary>Turns between the values of the room and those of its weapon.</summary>
    public void ToggleWeaponInfoClicked()
    {
        SoundManager.Click();
        ShowStats(!showWeaponStats);
    }

    /// <summary>Shows a new room as it is.</summary>
    public void UpdateRoomSelectionBuild(RoomDesign design)
    {
        currentSelectedRoomDesign = design;
        canBuy = IsDeveloper || Ship.GetTotalRoomsWithRootRoomDesignId(design.RoomDesignId) < chosen?.Offer?.TotalQuantity;
        ShowRoom(design, null, design.ConstructionTime);
        RoomDesign top = RoomManager.Instance.GetMaxLevelRoomDesignRecursively(design);
        foreach ((Func<RoomShopMenuPanel, AttributeMenuItem> line, RoomStat stat)
            in (ReadOnlySpan<(Func<RoomShopMenuPanel, AttributeMenuItem>, RoomStat)>)[.. roomStats, .. weaponStats, .. craftStats])
            stat.Show(line(this), design, top);
        ShowKinds(design, design);
    }

    /// <summary>Shows what a room would become, beside what it is.</summary>
    public void UpdateRoomSelectionUpgrade(RoomDesign current, RoomDesign goal, Skin? skin)
    {
        canBuy = true;
        RoomUpgrade upgrade = new(current, goal);
        currentSelectedRoomDesign = current;
        currentUpgradeRoomDesign = goal;

        ShowRoom(goal, skin, upgrade.IsSwitch ? Math.Min(goal.ConstructionTime, OvRoom.ROOM_SWITCH_TIME) : goal.ConstructionTime);
        foreach ((Func<RoomShopMenuPanel, AttributeMenuItem> line, RoomStat stat) in roomStats) stat.Compare(line(this), upgrade);
        // Without a weapon in the next room there is nothing to compare.
        RoomUpgrade weapon = RoomStats.MissileOf(goal) == null ? new(current, current) : upgrade;
        foreach ((Func<RoomShopMenuPanel, AttributeMenuItem> line, RoomStat stat) in weaponStats) stat.Compare(line(this), weapon);
        ShowKinds(current, goal);
    }

    private void ShowRoom(RoomDesign design, Skin? skin, int seconds)
    {
        RoomManager.Instance.CreateRoomTemplate(design, Ship, ghostRoom: false, skin, isUI: true)
            .PlaceIn(roomsSubMenuSelectedRoomContainer);
        roomsSubMenuSelectedRoomNameText.Value = design.RoomName;
        roomsSubMenuSelectedRoomDescriptionText.Value = design.RoomDescription;
        roomsSubMenuBuildTimePanel.Active = seconds > 0;
        roomsSubMenuBuildTimeText.Value = SharedManager.Instance.ConvertTimeToString(seconds);
    }

    /// <summary>What is a kind and no amount has no bar.</summary>
    private void ShowKinds(RoomDesign current, RoomDesign next)
    {
        Tell(roomsSubMenuInfoManType, next.ManufactureType != ItemType.None || current.ManufactureType != ItemType.None,
            next.GetManufactureTypeText(),
            next.ManufactureType != current.ManufactureType, current.ManufactureType == ItemType.Ridudiv);
        Tell(roomsSubMenuInfoEnhancementType,
            next.EnhancementType != EnhancementType.None || current.EnhancementType != EnhancementType.None,
            next.EnhancementType.ToShortString(), next.EnhancementType != current.EnhancementType,
            current.EnhancementType == EnhancementType.None);
        roomsSubMenuInfoEnhancementType.titleText.Value = next.GetEnhancementTypeTitleText();

        MissileDesign? missile = RoomStats.MissileOf(next) ?? RoomStats.MissileOf(current);
        bool isWeapon = missile != null || next.CraftDesign != null;
        Tell(weaponStatType, isWeapon,
            (next.CraftDesign != null ? "Craft" : missile?.MissileType == MissileType.Laser ? "Beam" : "Missile").Translate(), false,
            false);
        Tell(weaponStatTarget, missile != null, missile?.ExplosionTypeName.Translate() ?? "",
            missile?.ExplosionType != RoomStats.MissileOf(current)?.ExplosionType, false);
        roomsSubMenuSelectedRoomWeaponInfoButton.Active = isWeapon;
        if (!isWeapon) ShowStats(ofWeapon: false);
    }

    private static void Tell(AttributeMenuItem line, bool isShown, string value, bool isChanged, bool isGained)
    {
        line.Object.Active = isShown;
        line.barText.Value = value;
        line.barText.Color = !isChanged ? Color.White : isGained ? gained : changed;
    }

    private void ShowStats(bool ofWeapon)
    {
        showWeaponStats = ofWeapon;
        defaultStatsPanel.Active = !ofWeapon;
        weaponStatsPanel.Active = ofWeapon;
        weaponInfoText.Value = (ofWeapon ? "Room" : "Weapon").Translate();
    }
}
