using Orvane.Game.Home.Crew.Profile;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Ships;

namespace Orvane.Game.Home.Menus.Rooms;

/// <summary>What a room is and does, also one that the player doesn't own.</summary>
public sealed class RoomInfoPopupPanel : MenuPanel<RoomDesign>
{
    private static readonly (Func<RoomInfoPopupPanel, AttributeMenuItem> Row, RoomFact Fact)[] roomPage =
    [
        (static card => card.roomStatMinLevel, RoomFacts.MinShipLevel), (static card => card.roomStatDefence, RoomFacts.Defence),
        (static card => card.roomStatUnitPrice, RoomFacts.UnitPrice), (static card => card.roomStatCapacity, RoomFacts.Capacity),
        (static card => card.roomStatRange, RoomFacts.Range),
        (static card => card.roomStatMinRange,
            RoomFacts.MinRange with { Best = static line => Math.Min(line.Root.MinRange, line.Top.MinRange), LessIsBetter = true }),
        (static card => card.roomStatManCapacity, RoomFacts.ManufactureCapacity),
        (static card => card.roomStatManRate, RoomFacts.ManufactureRate), (static card => card.roomStatManType, RoomFacts.ManufactureType),
        (static card => card.roomStatPowerOutput, RoomFacts.PowerOutput), (static card => card.roomStatMaxPower, RoomFacts.MaxPower),
        (static card => card.roomStatReloadRate, RoomFacts.ReloadTime), (static card => card.roomStatCooldownTime, RoomFacts.CooldownTime),
        (static card => card.roomStatActivationDelay,
            RoomFacts.ActivationDelay with { Words = static (_, frames) => RoomFacts.TellSeconds(frames, "0.##") }),
        (static card => card.roomStatEnhancementType, RoomFacts.EnhancementType),
    ];

    private static readonly (Func<RoomInfoPopupPanel, AttributeMenuItem> Row, RoomFact Fact)[] weaponPage =
    [
        (static card => card.weaponStatType, RoomFacts.WeaponType), (static card => card.weaponStatTarget, RoomFacts.Target),
        (static card => card.weaponStatHP, RoomFacts.CraftHp), (static card => card.weaponStatAttackSpeed, RoomFacts.CraftReload),
        (static card => card.weaponStatSpeed, RoomFacts.Speed), (static card => card.weaponStatDeployedCraft, RoomFacts.CraftVolley),
        (static card => card.weaponStatDeploymentDelay, InTenths(RoomFacts.CraftDelay)),
        (static card => card.weaponStatAttackDistance, RoomFacts.CraftDistance),
        (static card => card.weaponStatSystemDamage, RoomFacts.SystemDamage),
        (static card => card.weaponStatHullDamage, RoomFacts.HullDamage),
        (static card => card.weaponStatCrewDamage, RoomFacts.CrewDamage),
        (static card => card.weaponStatShieldDamage, RoomFacts.ShieldDamage),
        (static card => card.weaponStatAPDamage, RoomFacts.DirectDamage),
        (static card => card.weaponStatHullPercentageDamage, RoomFacts.HullPercentageDamage),
        (static card => card.weaponStatAttackVolley, RoomFacts.Volley),
        (static card => card.weaponStatAttackDelay, InTenths(RoomFacts.VolleyDelay)),
        (static card => card.weaponStatEMPLength, RoomFacts.EMPLength), (static card => card.weaponStatFireLength, RoomFacts.FireLength),
        (static card => card.weaponStatStunLength, RoomFacts.StunLength),
        (static card => card.weaponStatBreachChance, RoomFacts.BreachChance),
        (static card => card.weaponStatExplosionRadius, RoomFacts.ExplosionRadius),
    ];

    public SceneObject defaultStatsPanel = null!, weaponStatsPanel = null!, roomContainer = null!, roomWeaponInfoButton = null!;
    public Text roomNameText = null!, roomDescriptionText = null!, weaponInfoText = null!;

    public AttributeMenuItem roomStatMinLevel = null!, roomStatDefence = null!, roomStatUnitPrice = null!,
        roomStatCapacity = null!, roomStatRange = null!;
    public AttributeMenuItem roomStatMinRange = null!, roomStatManCapacity = null!, roomStatManRate = null!,
        roomStatManType = null!, roomStatPowerOutput = null!;
    public AttributeMenuItem roomStatMaxPower = null!, roomStatReloadRate = null!, roomStatCooldownTime = null!,
        roomStatActivationDelay = null!;
    public AttributeMenuItem roomStatEnhancementType = null!;

    public AttributeMenuItem weaponStatType = null!, weaponStatHP = null!, weaponStatAttackSpeed = null!, weaponStatDeployedCraft = null!;
    public AttributeMenuItem weaponStatDeploymentDelay = null!, weaponStatTarget = null!, weaponStatSystemDamage = null!,
        weaponStatHullDamage = null!;
    public AttributeMenuItem weaponStatCrewDamage = null!, weaponStatShieldDamage = null!, weaponStatAPDamage = null!,
        weaponStatHullPercentageDamage = null!;
    public AttributeMenuItem weaponStatAttackVolley = null!, weaponStatAttackDelay = null!, weaponStatEMPLength = null!,
        weaponStatFireLength = null!;
    public AttributeMenuItem weaponStatStunLength = null!, weaponStatBreachChance = null!,
        weaponStatExplosionRadius = null!, weaponStatSpeed = null!;
    public AttributeMenuItem weaponStatAttackDistance = null!;

    private bool showWeaponStats;

    protected override RoomDesign Sample => RoomManager.Instance.roomDesignList.Find(static design => design.MissileDesign != null)!;

    public override void ShowMenu()
    {
        UpdateRoomInfo(Subject);
        base.ShowMenu();
    }

    public void UpdateRoomInfo(RoomDesign roomDesign, Skin? skin = null)
    {
        roomNameText.Value = roomDesign.RoomName;
        roomDescriptionText.Value = roomDesign.RoomDescription;
        RoomManager.Instance.CreateRoomTemplate(roomDesign, ShipManager.Instance.PlayerShip, ghostRoom: false, skin, isUI: true)
            .PlaceIn(roomContainer);

        RoomLine line = new(roomDesign, RoomManager.Instance.GetMaxLevelRoomDesign(roomDesign.RootRoomDesignId) ?? roomDesign);
        foreach ((Func<RoomInfoPopupPanel, AttributeMenuItem> row, RoomFact fact) in roomPage) Fill(row(this), fact, line);
        roomWeaponInfoButton.Active = roomDesign.CraftDesign != null || roomDesign.MissileDesign != null;
        if (!roomWeaponInfoButton.Active) return;
        foreach ((Func<RoomInfoPopupPanel, AttributeMenuItem> row, RoomFact fact) in weaponPage) Fill(row(this), fact, line);
    }

    /// <summary>Turns between the room and its weapon.</summary>
    public void ToggleWeaponInfoClicked()
    {
        SoundManager.Click();
        showWeaponStats = !showWeaponStats;
        defaultStatsPanel.Active = !showWeaponStats;
        weaponStatsPanel.Active = showWeaponStats;
        weaponInfoText.Value = (showWeaponStats ? "Room" : "Weapon").Translate();
    }

    private static RoomFact InTenths(RoomFact fact) => fact with { Words = static (_, frames) => RoomFacts.TellSeconds(frames, "0.#") };

    private static void Fill(AttributeMenuItem row, RoomFact fact, RoomLine line)
    {
        row.Object.Active = fact.IsToldOf(line);
        if (!row.Object.Active) return;
        row.titleText.Value = fact.NameFor(line.Room);
        row.barText.Value = fact.TextOf(line.Room);
        if (fact.HasBar) row.currentBar.FillAmount = fact.Share(line);
    }
}
