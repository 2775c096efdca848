using System.Xml.Linq;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Home.Scene;
using Orvane.Game.Net.Account;
using Orvane.Headless;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Wire;

namespace Orvane.Desktop;

/// <summary>Looks whether game and server agree on what the player owns at home.</summary>
internal sealed class Books(Bench game, Player owner)
{
    /// <summary>For so many looks they may differ: the game may still be fetching what has changed.</summary>
    private const int Patience = 25;

    /// <summary>Both work out what a room has made meanwhile, each at its own moment.</summary>
    private const int Rounding = 10;

    /// <summary>Each side keeps these for itself, works them out when it needs them, or counts them by the day.</summary>
    private static readonly HashSet<string> passing =
    [
        "LastHeartBeatDate", "UpdateDate", "PowerGenerated", "SystemPower", "FromStarSystemId", "NextStarSystemId", "ConstructionStartDate",
        "FreeRidudivReceivedToday", "DailyRewardStatus", "DailyChallengeWinStreak", "DrawsUsedToday", "TaskRerollCount",
        "DailyPVPAttacks", "TotalBattleSearches", "TournamentBonusScore", "SituationOccurrences", "DailyMissionsAttempted",
    ];

    private readonly Dictionary<string, (int Looks, string Way)> seen = [];

    /// <summary>Tells each difference once, when it has lasted.</summary>
    /// <param name="way">What was used last, to know later how a difference began.</param>
    public IEnumerable<string> Compare(string way)
    {
        Dictionary<string, Entry> own = [], kept = [];
        game.Do(() =>
        {
            if (!IsAtHome()) return;
            OvUser user = UserManager.Instance.user;
            Write(own, user, ShipManager.Instance.PlayerShip, Lookups.Current.Of(user).ListOf<OvResearch>());
        });
        if (own.Count == 0) return [];
        owner.Do(player =>
        {
            BookFinished(player);
            Write(kept, player.Get<OvUser>(), player.Ship, player.All<OvResearch>());
        });
        string[] differing = [.. own.Keys.Union(kept.Keys)
            .Where(key => !own.TryGetValue(key, out Entry? mine) || !kept.TryGetValue(key, out Entry? theirs) || !mine.Agrees(theirs))];
        foreach (string settled in seen.Keys.Except(differing).ToArray()) seen.Remove(settled);
        foreach (string key in differing)
        {
            (int looks, string begin) = seen.GetValueOrDefault(key, (0, way));
            seen[key] = (looks + 1, begin);
        }
        return differing.Where(key => seen[key].Looks == Patience)
            .Select(key => $"Different books: {key}, {own.GetValueOrDefault(key)} | {kept.GetValueOrDefault(key)}\n  since\n    {seen[key].Way}");
    }

    /// <summary>Otherwise the server books what a room has finished when it is next asked about the room.</summary>
    private static void BookFinished(LocalServer.Player player)
    {
        foreach (OvMainRoom room in player.Ship.OvMainRooms.Where(static room => room.ManufactureString.Length > 0))
        {
            room.UpdateManufactureQueue();
            player.Save(room);
        }
        foreach (OvMainItem stack in player.All<OvMainItem>()) player.Save(stack);
    }

    private bool IsAtHome() => game.Game.UnderWay.IsEmpty && !UserManager.stationLogin && !UserManager.leagueLogin
        && UserManager.Instance.userLogin.UserId == owner.Id && game.Stage.Find<MainSceneController>() is
            { gameReady: true, currentMainSceneState: MainSceneController.MainSceneState.Default };

    private static void Write(Dictionary<string, Entry> book, OvUser user, OvMainShip ship, IEnumerable<OvResearch> researches)
    {
        Write("user", user);
        book["user today"] = new(string.Join(' ', user.FreeRidudivReceivedToday, user.DailyRewardStatus, user.DailyChallengeWinStreak,
            user.DrawsUsedToday, user.TaskRerollCount, user.DailyPVPAttacks, user.TotalBattleSearches, user.TournamentBonusScore), false);
        Write("ship", ship);
        foreach (OvRoom room in ship.Rooms) Write($"room {room.RoomId}", room);
        foreach (OvCharacter member in ship.Characters) Write($"crew {member.CharacterId}", member);
        foreach (OvResearch research in researches) Write($"research {research.ResearchId}", research);
        // The league has a purse of its own.
        foreach (OvItem item in ship.Items)
            if (item is { Quantity: > 0, ItemDesign.ItemType: not (ItemType.StarDiamond or ItemType.ElectricArc) })
                Write($"item {item.ItemId}", item, item.ItemDesign.ItemType is ItemType.Mineral or ItemType.Gas);

        void Write(string name, OvObject record, bool isProduced = false)
        {
            foreach (XAttribute field in XElement.Parse(record.Serialize()).Attributes())
                if (!passing.Contains(field.Name.LocalName)) book[$"{name} {field.Name}"] = new(field.Value, isProduced);
        }
    }

    /// <param name="IsProduced">Rooms make it all the time.</param>
    private sealed record Entry(string Value, bool IsProduced)
    {
        public bool Agrees(Entry other) => Value == other.Value || IsProduced
            && int.TryParse(Value, out int mine) && int.TryParse(other.Value, out int theirs) && Math.Abs(mine - theirs) <= Rounding;

        public override string ToString() => Value;
    }
}
