using System.Globalization;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Leagues;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Galaxy;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Collections;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Net.Transport;
using Orvane.Game.Regional.Channel.Switches;
using Orvane.Game.Regional.Events.StarParty;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.Novice.Week;
using Orvane.Game.SeasonPass;
using Orvane.Game.Startup.Files;
using Orvane.Game.Store;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Startup;

/// <summary>
/// The pictures and sounds without which the first scene can't be shown:
/// for a captain their home, for anybody else the choice of a ship.
/// </summary>
internal static class FirstSceneFiles
{
    private static int BackgroundDesignId => SettingsManager.Instance.settings.BackgroundDesignId;

    public static HashSet<int> Gather(OvMainShip? ship)
    {
        HashSet<int> files = [];
        FileGatherer gatherer = new(files);
        gatherer.Add(SettingsManager.Instance.settings);
        bool hasShip = ship is { ShipId: > 0 };
        if (hasShip) AddHome(gatherer, ship!);
        gatherer.Add(LeagueManager.Instance.Leagues);
        gatherer.Add(SeasonManager.Instance.CurrentActiveSeasonDesign);
        if (My.Place.Offers.Advertises) ActivityManager.Instance.ExtractFileIdsByActivityManager(files);
        if (ActivityConfigManager.Instance.GetIsNoviceShow()) NoviceActivityManager.Instance.ExtractFileIdsByActivityManager(files);
        if (StarPartyActivityManager.Instance.StarPartyAllInfo is { IsOpen: 1 } party)
            StarPartyActivityManager.Instance.ExtractFileIds(files, party);
        if (hasShip) gatherer.Add(FileDownloadCategory.MainScene);
        gatherer.Add(FileDownloadCategory.NewGame);
        return files;
    }

    /// <summary>All that the home scene draws, and the catalogs that open from it.</summary>
    private static void AddHome(FileGatherer files, OvMainShip ship)
    {
        OvUser user = My.User;
        LiveOps offers = SettingsManager.Instance.liveOps;
        CharacterManager crew = CharacterManager.Instance;
        RoomManager rooms = RoomManager.Instance;
        ChooseBackground();
        files.Add(SceneViewManager.Instance.CurrentOvBackground);
        files.Add(user.CaptainCharacterDesign);
        files.Add(ship);
        files.Add(ShipManager.Instance.GetShipDesignById(ShipManager.StarbaseDesignId));
        files.Add(rooms.roomDesignList.Where(room => room.Level == 1 || RoomWorks.IsReached(room, ship) || user.UserType == UserType.Mission
            || offers.LimitedCatalogType == SaleType.Room && offers.LimitedCatalogArgument == room.RoomDesignId));
        files.Add(rooms.missileDesignList);
        AddOffers(files, offers, ship, user);
        if (user.UserType == UserType.Mission)
            files.Add(crew.GetAllCharacters().Select(member => member.CharacterDesign).OfType<CharacterDesign>());
        files.Add(CollectionManager.Instance.GetCollectionDesignList());
        files.AddSprites([.. crew.GetAllDrawDesigns().Select(draw => draw.DrawSpriteId),
            .. AchievementManager.Instance.GetAchievementDesignList().Select(design => design.SpriteId),
            .. GalaxyManager.Instance.GetStarSystemDesignList().Select(system => system.IconSpriteId)]);
        files.Add(SettingsManager.Instance.NewsDesigns);
        files.Add(TaskManager.Instance.TaskDesigns);
        files.Add(ChallengeManager.Instance.GetChallengeDesigns()
            .Where(challenge => challenge.EndDate > My.Now));
        SceneViewManager.Instance.PopulateSprites();
    }

    /// <summary>Chooses the background that the server wants, or any that fits a ship at home.</summary>
    private static void ChooseBackground()
    {
        SceneViewManager views = SceneViewManager.Instance;
        List<OvBackground> fitting = views.GetBackgroundList().FindAll(background => BackgroundDesignId != 0
            ? background.BackgroundDesignId == BackgroundDesignId
            : background.BackgroundType is BackgroundType.Main or BackgroundType.Both);
        if (fitting.Count > 0) views.CurrentOvBackground = fitting[BackgroundDesignId != 0 ? 0 : Random.Shared.Next(fitting.Count)];
    }

    /// <summary>Adds the pictures of today's offers.</summary>
    private static void AddOffers(FileGatherer files, LiveOps offers, OvMainShip ship, OvUser user)
    {
        CharacterManager crew = CharacterManager.Instance;
        ItemManager items = ItemManager.Instance;
        if (offers.LimitedCatalogType == SaleType.Character) files.Add(crew.GetCharacterDesignByID(offers.LimitedCatalogArgument));
        if (offers.LimitedCatalogType == SaleType.Item) files.Add(items.GetItemDesignByID(offers.LimitedCatalogArgument));
        files.Add(crew.GetCharacterDesignByID(offers.CommonCrewId));
        files.Add(crew.GetCharacterDesignByID(offers.HeroCrewId));
        foreach (string gift in offers.DailyItemRewards.Split('|'))
            if (int.TryParse(gift.Split('x')[0], CultureInfo.InvariantCulture, out int id)) files.Add(items.GetItemDesignByID(id));
        files.Add(offers.CargoItems);
        files.AddSprites(offers.NewsSpriteId);
        switch (offers.SaleType)
        {
            case SaleType.Character: files.Add(crew.GetCharacterDesignByID(offers.SaleArgument)); break;
            case SaleType.Room: files.Add(RoomManager.Instance.GetRoomDesignById(offers.SaleArgument)); break;
            case SaleType.Item: files.Add(items.GetItemDesignByID(offers.SaleArgument), withContent: true); break;
            case SaleType.FleetGift when offers.GiftFor(1) is { } gift: files.Add([gift]); break;
        }
        files.Add(PromotionManager.Instance.GetAllValidPromotions().Where(promotion =>
            promotion.PromotionType is PromotionType.LevelGift or PromotionType.BoostingGift or PromotionType.NewcomerGift
            || ExpressionHelper.EvaluateExpression(ship, user, promotion.RequirementString)));
    }
}
