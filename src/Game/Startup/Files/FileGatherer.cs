using System.Globalization;
using Orvane.Game.Cosmetics;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Regional.Events.DysonSphere;
using Orvane.Game.Regional.LiveOps.Tables;
using Orvane.Game.Regional.Novice.Week.Tables;
using Orvane.Game.Store;

namespace Orvane.Game.Startup.Files;

/// <summary>
/// Collects the ids of the files that records are shown with. It follows them to what they show with themselves, each way once:
/// things that are made of each other don't lead it in circles.
/// </summary>
internal sealed partial class FileGatherer(HashSet<int> fileIds)
{
    private readonly HashSet<(object Record, int Form)> known = [];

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
        if (!known.Add((record, 0))) return;
        switch (record)
        {
            case Setting setting:
                AddSprites(setting.TournamentSpriteId, setting.LeftLoadingSpriteId, setting.LoadingShipSpriteId,
                    setting.LoadingSubtitleSpriteId,
                    setting.LoadingTitleSpriteId, setting.RightLoadingSpriteId, setting.MerchantShipExteriorSpriteId,
                    setting.MerchantShipInteriorSpriteId);
                AddSprites([.. setting.AllianceBadgeSpriteIds]);
                break;
            case OvShip ship: AddShip(ship); break;
            case DailySuppliesSetting day: AddAboard(day.TheCharacters, day.TheRooms, day.TheItems); break;
            case OvAnimation animation: AddSprites([.. animation.AnimationSpriteIds]); break;
            case OvCharacterPart part: AddSprites(part.ActionSpriteId, part.StandardSpriteId); break;
            case RoomDesign room: AddRoom(room); break;
            case RoomDesignSprite look:
                AddSprites(look.SpriteId);
                AddAnimations(look.AnimationId);
                if (look.Metadata is { } own)
                    AddSprites(own.CustomShieldActiveSpriteId, own.CustomShieldHitSpriteId, own.CustomEngineTrailSpriteId);
                break;
            case CraftDesign craft:
                Add(craft.MissileDesign);
                AddSprites(craft.SpriteId);
                break;
            case MissileDesign missile:
                AddSprites(missile.SpriteId);
                AddAnimations(missile.AnimationId, missile.HitAnimationId, missile.LaunchAnimationId);
                if (missile.Metadata is { } volley) AddAnimations(volley.VolleyAnimationId, volley.VolleyLaunchAnimationId);
                AddFiles(missile.HitSoundFileId, missile.LaunchSoundFileId);
                break;
            case ShipDesign ship:
                AddSprites(ship.DoorFrameLeftSpriteId, ship.DoorFrameRightSpriteId, ship.ExteriorSpriteId,
                    ship.InteriorSpriteId, ship.LiftSpriteId,
                    ship.LogoSpriteId, ship.RoomFrameSpriteId, ship.ThrustParticleSpriteId, ship.MiniShipSpriteId);
                AddAnimations(ship.ThrustLineAnimationId);
                break;
            case OvBackground background:
                AddSprites([background.BackgroundSpriteId, .. background.FarObjectSpriteId, .. background.MediumObjectSpriteId,
                    .. background.CloseObjectSpriteId, background.HazardIconSpriteId, background.HazardEffectSpriteId]);
                AddAnimations(background.OrbitAnimationId);
                break;
            case CollectionDesign group: AddGroup(group); break;
            case Skin skin: AddSkin(skin); break;
            case SkinSet set: AddSprites(set.SpriteId ?? 0); break;
            case PlanetDesign planet: AddSprites(planet.SpriteId, planet.IconSpriteId); break;
            case MissionDesign mission: AddSprites(mission.BackgroundSpriteId, mission.Metadata?.SurpriseBackgroundSpriteId ?? 0); break;
            case OvSystemMarker marker:
                Add(marker.IconSprite);
                Add(marker.Costs);
                Add(marker.Rewards);
                if (marker.Metadata is { } scene) AddSprites(scene.BackgroundSpriteId, scene.TitleImageSpriteId, scene.NPCSpriteId);
                break;
            default: AddOffer(record); break;
        }
    }

    public void Add(CharacterDesign? crew, bool spritesOnly, bool withActions)
    {
        if (crew == null || !known.Add((crew, (spritesOnly ? 1 : 0) + (withActions ? 2 : 0)))) return;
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
        if (item == null || !known.Add((item, withContent ? 1 : 0))) return;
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

    /// <summary>A table of a regional activity.</summary>
    public void Add(ActivityProfile? table)
    {
        foreach (RewardRecord row in table?.Offers() ?? [])
        {
            Add(row.Rewards);
            if (row is ActivityEntry entry)
            {
                Add(entry.IconSprite);
                Add(entry.PurchaseSprite);
            }
            if (row is SpecialOfferPackDesign offer) Add(offer.BackgroundSprite);
            if (row is DysonSphereDesign sphere)
                foreach (string rewards in (string[])[.. sphere.RewardStringMature, .. sphere.RewardStringUpgrade]) AddRewards(rewards);
        }
    }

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

    /// <summary>Collects the looks of all steps of the room's line.</summary>
    private void AddRoom(RoomDesign room)
    {
        AddSprites(room.ImageSpriteId, room.LogoSpriteId, room.ConstructionSpriteId);
        Add(room.CraftDesign);
        Add(room.MissileDesign);
        Dictionary<int, List<RoomDesignSprite>> looks = RoomManager.Instance.roomDesignSpriteDictionary;
        foreach (RoomDesign step in RoomManager.Instance.roomDesignList)
            if ((step == room || step.RootRoomDesignId == room.RootRoomDesignId)
                && looks.TryGetValue(step.RoomDesignId, out List<RoomDesignSprite>? own)) Add(own);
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

    /// <summary>What is announced, sold or won.</summary>
    private void AddOffer(OvObject record)
    {
        switch (record)
        {
            case DivisionDesign division:
                foreach (string rewards in division.RewardStrings.Split(',')) AddRewards(rewards);
                AddSprites(division.BackgroundSpriteId, division.LogoSpriteId);
                foreach (string banner in division.BannerSpriteIds.Split(','))
                    if (int.TryParse(banner, CultureInfo.InvariantCulture, out int id)) AddSprites(id);
                break;
            case RewardDesign reward:
                AddRewards(reward.ArgumentString);
                AddSprites(reward.BackgroundSpriteId, reward.SpriteId);
                if (reward.Metadata is { } prize) AddSprites(prize.RewardForegroundSpriteId, prize.CustomQuantitySpriteId);
                break;
            case OvPromotionDesign promotion:
                AddSprites(promotion.IconSpriteId, promotion.SpriteId, promotion.BackgroundSpriteId,
                    promotion.ButtonSpriteId, promotion.TitleSpriteId,
                    promotion.BonusFrameSpriteId, promotion.PurchaseSpriteId);
                Add(promotion.Rewards);
                break;
            case TaskDesign task:
                AddSprites(task.IconSpriteId);
                Add(task.RewardItems);
                break;
            case NewsDesign news: AddSprites(news.SpriteId); break;
            case ChallengeDesign challenge:
                AddSprites(challenge.PosterSpriteId ?? 0);
                AddAnimations(challenge.ButtonAnimationId ?? 0);
                Add(challenge.Rewards);
                break;
            case OvLeague league: AddSprites(league.LargeLogoSpriteId, league.LogoSpriteId, league.BackgroundSpriteId); break;
            case SeasonDesign season: AddSeason(season); break;
            default: throw new NotSupportedException($"Nobody knows which files {record.GetType().Name} needs.");
        }
    }

    private void AddSeason(SeasonDesign season)
    {
        int?[] sprites = [season.SubtitleSpriteId, season.IconSpriteId, season.SeasonSpriteId, season.BackgroundSpriteId,
            season.ButtonSpriteId, season.CloseButtonSpriteId, season.TitleSpriteId, season.TextFrameSpriteId, season.BannerSpriteId,
            season.BannerBackgroundSpriteId];
        foreach (int? id in sprites)
            AddSprites(id ?? 0);
        if (season.SeasonDesignMetadata is { } metadata)
            AddSprites(metadata.BackgroundSpriteId, metadata.CoreBackgroundSpriteId, metadata.LargeFloatingSpriteId,
                metadata.MediumFloatingSpriteId,
                metadata.SmallFloatingSpriteId);
        Add(RewardManager.Instance.GetAllRewardDesignsForSeason(season.SeasonDesignId));
        Add(season.Rewards);
    }
}
