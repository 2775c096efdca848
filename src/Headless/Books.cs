using System.Xml.Linq;
using Orvane.Game;
using Orvane.Game.Adventure;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Cosmetics;
using Orvane.Game.Engine.Core.SceneRegistry;
using Orvane.Game.Engine.Popups;
using Orvane.Game.Galaxy;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Scene;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport.Changes;
using Orvane.Game.Regional.League;
using Orvane.Game.Social;
using Orvane.Game.Social.Friends;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Galaxy;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Missions;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Wire;
using Field = (string Record, string Name);

namespace Orvane.Headless;

/// <summary>
/// Looks whether game and server agree on what the player owns, or their fleet at the starbase whose helm they have.
/// </summary>
public sealed class Books(Bench game, Player owner)
{
    private const float TellsWithin = 0.6f;

    /// <summary>In seconds: the server takes a work for done a little before its game does.</summary>
    private const int EndsEarly = 3;

    /// <summary>
    /// Tells of each record what differs. The player's look at the server may have let something happen there, so the game hears of that
    /// first.
    /// </summary>
    public IEnumerable<string> CompareAtRest()
    {
        // An hour may begin just then, which brings new ships to the map.
        for (int look = 0; look < 2; look++)
        {
            if (IsWaiting() || Look() is not { Count: > 0 }) return [];
            game.Do(static () => ChangeManager.Instance.Doubt());
            // Ammunition that is called off is told together, half a second after the last.
            game.Settle(TellsWithin);
        }
        return IsWaiting() ? [] : (Look() ?? []).GroupBy(static entry => entry.Key.Record, static (record, fields) =>
            $"Different books: {record}, {string.Join(", ", fields.Select(static entry => $"{entry.Key.Name} {entry.Value}"))}");

        // What the game has done although it was refused, it takes back when the player has read so: nothing else can be used until then.
        // And a finished hull waits until nobody is torn out of a menu by it.
        bool IsWaiting() => game.Ask(static () => AlertController.TellsOfError || ChangeManager.Instance.IsBehind
            || My.ShipIfAny is { } ship && (ship.UpgradeShipDesignId != 0 && HullWorks.TimeLeft(My.User, ship) <= EndsEarly
                || ship.Rooms.Any(static room => room is { UpgradeRoomDesignId: not 0, ConstructionTimeRemaining: <= EndsEarly })));
    }

    /// <summary>All that differs once the player has come to rest.</summary>
    public IEnumerable<string> Compare()
    {
        game.RunUntil(() => game.Ask(IsAtRest), what: "a player at rest");
        return Look()!.Select(static entry => $"{entry.Key.Record} {entry.Key.Name}: {entry.Value}");
    }

    /// <summary>What the game has and what the server has, where they differ; null when the player is elsewhere.</summary>
    private Dictionary<Field, string>? Look()
    {
        Dictionary<Field, string> own = [], kept = [];
        Known? known = null;
        game.Do(() =>
        {
            if (IsAtRest()) known = WriteOfGame(own);
        });
        if (known == null) return null;
        owner.Do(asking => WriteOfServer(asking.World.Player(known.Account).Everywhere.First(aboard => aboard.League == known.League),
            known, own, kept));
        return own.Keys.Union(kept.Keys)
            .Where(key => !own.TryGetValue(key, out string? mine) || !kept.TryGetValue(key, out string? theirs) || mine != theirs)
            .ToDictionary(static key => key, key => $"{own.GetValueOrDefault(key)} | {kept.GetValueOrDefault(key)}");
    }

    private static Known WriteOfGame(Dictionary<Field, string> own)
    {
        int league = UserManager.leagueLogin ? (int)ChinaLeagueManager.Instance.currChinaLeagueGameType : 0;
        Known known = new(My.User.Id, league, My.Fleet, [.. FriendManager.Instance.userFriends], LinesHeard(),
            [.. TaskManager.Instance.GetAvailableTasks().Select(static task => task.TaskId)],
            [.. TaskManager.Instance.GetAllianceTasks().Select(static task => task.AllianceTaskId)]);
        Write(own, My.User, My.Ship,
        [
            .. ResearchManager.Instance.GetAllResearches(), .. AchievementManager.Instance.GetAchievementList(),
            .. TaskManager.Instance.GetAvailableTasks(), .. SkinManager.Instance.GetUserSkinsByUserId(known.Account),
            .. GalaxyManager.Instance.GetAllUserStarSystems(), .. SituationManager.Instance.Situations,
            .. TaskManager.Instance.GetAllianceTasks(),
        ]);
        // At the helm of a starbase nobody looks at a map.
        if (!UserManager.stationLogin)
            foreach (OvSystemMarker marker in GalaxyManager.Instance.galaxyMap.GetAllSystemMarkers()) Write(own, marker);
        foreach (OvFriend friend in known.Friends) Write(own, friend);
        return known;
    }

    /// <summary>Of the fleet, of talk and of battles also the game's side, where the server has something to hold against it.</summary>
    private void WriteOfServer(LocalServer.Player player, Known known, Dictionary<Field, string> own, Dictionary<Field, string> kept)
    {
        using LocalServer.Player.Scope rules = player.Rules();
        Write(kept, player.Get<OvUser>(), player.Ship,
        [
            .. player.All<OvResearch>(), .. player.All<OvAchievement>(),
            .. player.All<OvTask>().Where(task => known.Tasks.Contains(task.TaskId)),
            .. player.All<UserSkin>(), .. player.All<OvUserStarSystem>(), .. player.All<Situation>(),
            .. player.World.All<AllianceTask>().Where(task => known.FleetTasks.Contains(task.AllianceTaskId)),
        ]);
        // Neighbors are called as the reader's language calls them, wherever they stand.
        foreach (Field name in kept.Keys.Where(static field => field.Name.EndsWith("Name", StringComparison.Ordinal)).ToArray())
            if (own.TryGetValue(name, out string? told) && told == player.Say(kept[name])) kept[name] = told;
        if (!player.IsStarbase) foreach (OvSystemMarker marker in player.All<OvSystemMarker>()) Write(kept, marker);
        // The server keeps only those that players have changed.
        if (known.Fleet is { } fleet && player.World.Find<OvAlliance>(fleet.AllianceId) is { } changed)
        {
            Write(own, fleet, static told => told);
            // Players' fleets keep their names, also where a neighbor's thing is called so.
            Write(kept, changed, text => text == fleet.AllianceName ? text : player.Say(text));
        }
        // The judge has fought them again.
        foreach (OvBattle battle in player.All<OvBattle>()
            .Where(static battle => battle is { ClientEndFrame: > 0, ServerOutcomeType: not 0 }))
        {
            own[($"Battle {battle.BattleId}", "end")] = $"{battle.ClientOutcomeType} at {battle.ClientEndFrame}";
            kept[($"Battle {battle.BattleId}", "end")] = $"{battle.ServerOutcomeType} at {battle.BattleEndFrame}";
        }
        // The game fetches them when somebody looks. At the helm, too, they are the player's own.
        if (known.Friends.Length > 0)
            foreach (OvFriend friend in player.World.Player(owner.Id).All<OvFriend>()) Write(kept, friend);
        foreach (OvMessage line in LinesFor(player, known.Heard))
        {
            Write(kept, line);
            if (Array.Find(known.Heard, other => other.MessageId == line.MessageId) is { } told) Write(own, told);
        }
    }

    private static OvMessage[] LinesHeard()
    {
        MessageManager lines = MessageManager.Instance;
        return [.. lines.privateMessageDict.Values, .. lines.allianceMessageDict.Values, .. lines.publicMessageDict.Values,
            .. lines.globalMessageDict.Values, .. lines.inboxMessageDict.Values];
    }

    /// <summary>All that was said to the player since the first line that they have heard there. Before it, nobody has looked.</summary>
    private static IEnumerable<OvMessage> LinesFor(LocalServer.Player player, OvMessage[] heard)
    {
        Dictionary<(MessageType, int), int> firsts = heard.GroupBy(static line => (line.MessageType, line.ChannelId))
            .ToDictionary(static place => place.Key, static place => place.Min(static line => line.MessageId));
        int fleet = player.Get<OvUser>().AllianceId;
        return player.World.All<OvMessage>().Where(line =>
            line.ActivityType is not (ActivityType.Actioned or ActivityType.RewardCollected)
            && (line.MessageType == MessageType.Alliance ? line.AllianceId == fleet
                : line.ChannelId != 0 || player.World.OwnerOf(line) == player)
            && line.MessageId >= firsts.GetValueOrDefault((line.MessageType, line.ChannelId), int.MaxValue))
            .Select(line => line.MessageType == MessageType.Alliance ? LocalServer.FleetNews.For(player, line) : line);
    }

    private static void Write(Dictionary<Field, string> book, OvMessage line) =>
        book[($"Message {line.MessageId}", "words")] = $"{line.MessageString} {line.ActivityArgument} {line.Argument}";

    private static void Write(Dictionary<Field, string> book, OvFriend friend) =>
        book[($"Friend {friend.FriendUserId}", "type")] = $"{friend.FriendType}";

    /// <summary>
    /// Where a ship on the map is by now both work out for themselves. The game also marks where missions are, and remembers what it has
    /// collected.
    /// </summary>
    private static void Write(Dictionary<Field, string> book, OvSystemMarker marker)
    {
        if (marker is not { StarSystemMarkerId: > 0, IsExpired: false, IsCollectedLocal: false }) return;
        book[($"Marker {marker.StarSystemMarkerId}", "offer")] = string.Join(", ",
            marker.MarkerType, marker.CostString, marker.RewardString, marker.CompletionDate, marker.ExpiryDate);
    }

    /// <summary>How it stands in the rankings changes with every battle that any fleet fights.</summary>
    private static void Write(Dictionary<Field, string> book, OvAlliance fleet, Func<string, string> say) =>
        book[($"Fleet {fleet.AllianceId}", "rules")] = string.Join(", ",
            say(fleet.AllianceName), say(fleet.AllianceDescription), fleet.AllianceSpriteId, fleet.RequiresApproval,
            fleet.MinTrophyRequired, fleet.MinScoreContribution, fleet.AllianceShipUserId, fleet.Credits);

    /// <summary>Nothing is under way, and the player is at home or looks at the map.</summary>
    private bool IsAtRest() => game.Game.UnderWay.IsEmpty
        && (UserManager.stationLogin || UserManager.Instance.userLogin.UserId == owner.Id)
        // Whoever leaves the league is home before the scene is.
        && ($"{GameController.CurrentScene}" == HomeScene.Name ? game.Stage.Find<MainSceneController>() is
                { gameReady: true, currentMainSceneState: MainSceneController.MainSceneState.Default }
            : game.Stage.Find<GalaxySceneController>() is { galaxyMapInitialized: true });

    private static void Write(Dictionary<Field, string> book, OvUser user, OvMainShip ship, IEnumerable<OvObject> others)
    {
        book[("User", "today")] = string.Join(' ', user.FreeRidudivReceivedToday, user.DailyRewardStatus, user.DailyChallengeWinStreak,
            user.DrawsUsedToday, user.TaskRerollCount, user.DailyPVPAttacks, user.TotalBattleSearches, user.TournamentBonusScore);
        IEnumerable<OvItem> items = ship.ItemsBelongingToShip.Where(static item => item.Quantity > 0);
        // At the starbase the fleet's crew waits in a list of its own.
        IEnumerable<OvCharacter> crew = ship.Characters.Where(member => user.UserType != UserType.UserTypeAlliance || member.RoomId != 0);
        // Each side works out where the ship is on its way when it needs that.
        ship.RecalculateFromStarSystemId();
        if (user.UserSeason is { } season) others = others.Append(season);
        foreach (OvRoom room in ship.Rooms) WriteOrders($"Room {room.RoomId}", room.RoomActions);
        foreach (OvCharacter member in crew) WriteOrders($"Character {member.CharacterId}", member.CharacterActions);
        foreach (OvObject record in (IEnumerable<OvObject>)[user, ship, .. ship.Rooms, .. crew, .. items, .. others])
        {
            XElement written = XElement.Parse(record.Serialize());
            // The game keeps the date of the first copy that it got.
            if (record is AllianceTask) written.SetAttributeValue(nameof(AllianceTask.UpdateDate), null);
            foreach (XAttribute field in written.Attributes())
                book[($"{written.Name} {written.FirstAttribute!.Value}", field.Name.LocalName)] = field.Value;
        }

        void WriteOrders(string whose, IEnumerable<OvAIAction> orders) => book[(whose, "orders")] = string.Join(' ',
            orders.OrderBy(static order => order.Index).Select(static order => $"{order.ConditionTypeId}:{order.ActionTypeId}"));
    }

    /// <summary>Of what it learns only when somebody looks, how much the game knows by now.</summary>
    private sealed record Known(int Account, int League, OvAlliance? Fleet, OvFriend[] Friends, OvMessage[] Heard,
        HashSet<int> Tasks, HashSet<int> FleetTasks);
}
