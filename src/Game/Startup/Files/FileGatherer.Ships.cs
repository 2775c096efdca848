using Orvane.Game.Cosmetics;

namespace Orvane.Game.Startup.Files;

/// <summary>Ships, whoever looks at them, and what is sent to one.</summary>
internal sealed partial class FileGatherer
{
    private void AddShip(OvShip ship)
    {
        Add(ship.ShipDesign);
        if (ship.AllianceId != 0) AddSprites(ship.AllianceSpriteId);
        AddAboard(ship.Characters, ship.Rooms, ship.Items);
    }

    private void AddHull(ShipDesign hull)
    {
        AddSprites(hull.ExteriorSpriteId, hull.InteriorSpriteId, hull.LogoSpriteId, hull.MiniShipSpriteId, hull.ThrustParticleSpriteId);
        AddSprites(hull.RoomFrameSpriteId, hull.DoorFrameLeftSpriteId, hull.DoorFrameRightSpriteId, hull.LiftSpriteId);
        AddAnimations(hull.ThrustLineAnimationId);
    }

    private void AddAboard(IEnumerable<OvCharacter> crew, IEnumerable<OvRoom> rooms, IEnumerable<OvItem> items)
    {
        foreach (OvCharacter member in crew) Add(member.CharacterDesign);
        foreach (OvRoom room in rooms)
        {
            Add(room.RoomDesign);
            AddSkins(room.CurrentSkin);
        }
        foreach (OvItem item in items)
        {
            Add(item.ItemDesign, withContent: true);
            AddSkins(item.Skin);
        }
    }

    /// <summary>Adds all skins of the set, since a painted thing changes its paint with its state.</summary>
    private void AddSkins(Skin? worn)
    {
        if (worn != null) Add(SkinManager.Instance.GetAllSkinsBySkinSetId(worn.SkinSetId));
    }
}
