using Orvane.Game.Cosmetics;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Rooms;

namespace Orvane.Game.Startup.Files;

/// <summary>
/// Collects the ids of the files that records are shown with. It follows them to what they show with themselves, each way once:
/// things that are made of each other don't lead it in circles.
/// </summary>
internal sealed partial class FileGatherer(HashSet<int> fileIds)
{
    private readonly HashSet<(object Record, (bool, bool) Form)> known = [];

    public void Add(IEnumerable<OvObject> records)
    {
        foreach (OvObject record in records) Add(record);
    }

    public void Add(OvObject? record)
    {
        switch (record)
        {
            case null: return;
            case SpriteDesign sprite: AddSprite(sprite); return;
            case CharacterDesign crew: Add(crew, spritesOnly: false, withActions: true); return;
            case ItemDesign item: Add(item, withContent: false); return;
        }
        if (!known.Add((record, default))) return;
        switch (record)
        {
            case Setting setting: AddSetting(setting); break;
            case OvShip ship: AddShip(ship); break;
            case DailySuppliesSetting day: AddAboard(day.TheCharacters, day.TheRooms, day.TheItems); break;
            case OvAnimation animation: AddSprites([.. animation.AnimationSpriteIds]); break;
            case OvCharacterPart part: AddSprites(part.ActionSpriteId, part.StandardSpriteId); break;
            case RoomDesign room: AddRoom(room); break;
            case RoomDesignSprite look: AddLook(look); break;
            case CraftDesign craft:
                Add(craft.MissileDesign);
                AddSprites(craft.SpriteId);
                break;
            case MissileDesign missile: AddMissile(missile); break;
            case ShipDesign hull: AddHull(hull); break;
            case OvBackground background: AddBackground(background); break;
            case CollectionDesign group: AddGroup(group); break;
            case Skin skin: AddSkin(skin); break;
            case SkinSet set: AddSprites(set.SpriteId ?? 0); break;
            case PlanetDesign planet: AddSprites(planet.SpriteId, planet.IconSpriteId); break;
            case MissionDesign mission: AddSprites(mission.BackgroundSpriteId, mission.Metadata?.SurpriseBackgroundSpriteId ?? 0); break;
            case OvSystemMarker marker: AddMarker(marker); break;
            default: AddOffer(record); break;
        }
    }

    public void Add(CharacterDesign? crew, bool spritesOnly, bool withActions)
    {
        if (crew == null || !known.Add((crew, (spritesOnly, withActions)))) return;
        if (!spritesOnly)
        {
            AddSprites(crew.ProfileSpriteId);
            AddFiles(crew.TapSoundFileId, crew.ActionSoundFileId);
        }
        if (crew.Metadata is { } metadata)
        {
            AddSprites(metadata.WeaponSpriteId);
            AddAnimations(metadata.MeleeHitAnimationId);
        }
        foreach (OvCharacterPart part in crew.CharacterParts) AddSprites(part.StandardSpriteId, withActions ? part.ActionSpriteId : 0);
    }

    public void Add(ItemDesign? item, bool withContent)
    {
        if (item == null || !known.Add((item, (withContent, false)))) return;
        AddAnimations(item.AnimationId, item.ActiveAnimationId);
        AddSprites(item.ImageSpriteId, item.LogoSpriteId, item.ParticleSpriteId);
        Add(item.CharacterPart);
        if (item.CharacterDesign is { } crew)
        {
            AddSprites(crew.ProfileSpriteId);
            Add(crew.CharacterParts);
        }
        if (item.ItemType == ItemType.Missile) Add(item.MissileDesign);
        if (item.ItemType == ItemType.Craft) Add(item.CraftDesign);
        if (item.Metadata is { } metadata)
        {
            AddSprites(metadata.BackgroundSpriteId);
            AddAnimations(metadata.IdleAnimationId);
        }
        AddFiles(item.SoundFileId, item.EquipSoundFileId);
        Add(item.Ingredients);
        if (withContent) Add(item.Content);
    }

    public void Add(IEnumerable<OvResourceGroup> entries)
    {
        foreach (OvResourceGroup entry in entries) Add(entry);
    }

    public void Add(OvResourceGroup entry)
    {
        switch (entry.resourceType)
        {
            case CurrencyType.Item: Add(ItemManager.Instance.GetItemDesignByID(entry.resourceId)); break;
            case CurrencyType.Character: Add(CharacterManager.Instance.GetCharacterDesignByID(entry.resourceId)); break;
            case CurrencyType.Room: Add(RoomManager.Instance.GetRoomDesignById(entry.resourceId)); break;
            case CurrencyType.Skin: Add(SkinManager.Instance.GetSkinSetById(entry.resourceId)); break;
        }
    }

    public void Add(FileDownloadCategory category) =>
        AddFiles([.. FileManager.Instance.GetFilesByCategory(category).Select(file => file.Id)]);

    public void AddRewards(string? text) => Add(OvResourceGroup.ParseRewardStrings(text));

    public void AddSprites(params ReadOnlySpan<int> ids)
    {
        foreach (int id in ids) AddSprite(SpriteManager.Instance.GetSpriteById(id));
    }

    /// <summary>A picture that came with the game needs no file.</summary>
    private void AddSprite(SpriteDesign? sprite)
    {
        if (sprite is { IsDrawn: false }) fileIds.Add(sprite.ImageFileId);
    }

    private void AddAnimations(params ReadOnlySpan<int> ids)
    {
        foreach (int id in ids)
            if (id != 0) Add(AnimationManager.Instance.GetAnimationByID(id));
    }

    private void AddFiles(params ReadOnlySpan<int> ids)
    {
        foreach (int id in ids)
            if (id != 0) fileIds.Add(id);
    }

    private void AddSetting(Setting setting)
    {
        AddSprites(setting.TournamentSpriteId, setting.MerchantShipExteriorSpriteId, setting.MerchantShipInteriorSpriteId);
        AddSprites(setting.LeftLoadingSpriteId, setting.RightLoadingSpriteId, setting.LoadingShipSpriteId, setting.LoadingTitleSpriteId,
            setting.LoadingSubtitleSpriteId);
        AddSprites([.. setting.AllianceBadgeSpriteIds]);
    }

    private void AddBackground(OvBackground background)
    {
        AddSprites(background.BackgroundSpriteId, background.HazardIconSpriteId, background.HazardEffectSpriteId);
        AddSprites([.. background.FarObjectSpriteId, .. background.MediumObjectSpriteId, .. background.CloseObjectSpriteId]);
        AddAnimations(background.OrbitAnimationId);
    }

    private void AddMarker(OvSystemMarker marker)
    {
        Add(marker.IconSprite);
        Add(marker.Costs);
        Add(marker.Rewards);
        if (marker.Metadata is { } scene) AddSprites(scene.BackgroundSpriteId, scene.TitleImageSpriteId, scene.NPCSpriteId);
    }

    private void AddMissile(MissileDesign missile)
    {
        AddSprites(missile.SpriteId);
        AddAnimations(missile.AnimationId, missile.HitAnimationId, missile.LaunchAnimationId);
        if (missile.Metadata is { } volley) AddAnimations(volley.VolleyAnimationId, volley.VolleyLaunchAnimationId);
        AddFiles(missile.HitSoundFileId, missile.LaunchSoundFileId);
    }

    /// <summary>Collects the looks of all steps of the room's line.</summary>
    private void AddRoom(RoomDesign room)
    {
        AddSprites(room.ImageSpriteId, room.LogoSpriteId, room.ConstructionSpriteId);
        Add(room.CraftDesign);
        Add(room.MissileDesign);
        Dictionary<int, List<RoomDesignSprite>> looks = RoomManager.Instance.roomDesignSpriteDictionary;
        foreach (RoomDesign step in RoomManager.Instance.roomDesignList)
            if ((step == room || step.RootRoomDesignId == room.RootRoomDesignId)
                && looks.TryGetValue(step.RoomDesignId, out List<RoomDesignSprite>? own))
                Add(own);
    }

    private void AddLook(RoomDesignSprite look)
    {
        AddSprites(look.SpriteId);
        AddAnimations(look.AnimationId);
        if (look.Metadata is { } own)
            AddSprites(own.CustomShieldActiveSpriteId, own.CustomShieldHitSpriteId, own.CustomEngineTrailSpriteId);
    }

    private void AddGroup(CollectionDesign group)
    {
        AddSprites(group.IconSpriteId, group.SpriteId, group.AbilityIconSpriteId);
        AddAnimations(group.HaloAnimationId);
        if (group.EnhancementType == EnhancementType.GainItemSkill)
            Add(ItemManager.Instance.GetItemDesignByID(group.Argument), withContent: true);
        if (group.EnhancementType == EnhancementType.SpawnCrewSkill) Add(CharacterManager.Instance.GetCharacterDesignByID(group.Argument));
    }

    private void AddSkin(Skin skin)
    {
        AddSprites(skin.SpriteId);
        AddAnimations(skin.AnimationId ?? 0);
        if (skin.SkinDesignMetadata is { } metadata)
        {
            AddSprites(metadata.LiftOverrideSpriteId, metadata.CustomEngineTrailSpriteId, metadata.CustomShieldActiveSpriteId,
                metadata.CustomShieldHitSpriteId);
            AddAnimations(metadata.VolleyAnimationId, metadata.VolleyLaunchAnimationId);
        }
        Add(skin.SkinSet);
    }
}
