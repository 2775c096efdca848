using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Home.Scene;
using Orvane.Game.Net.Account;
using Orvane.Headless;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Desktop;

/// <summary>Looks whether game and server agree on what the player owns at home.</summary>
internal sealed class Books(Bench game, Player owner)
{
    /// <summary>For so many looks they may differ: the game may still be fetching what has changed.</summary>
    private const int Patience = 25;

    /// <summary>Both work out what a room has made meanwhile, each at its own moment.</summary>
    private const int Rounding = 10;

    private readonly Dictionary<string, (int Looks, string Way)> seen = [];

    /// <summary>Tells each difference once, when it has lasted.</summary>
    /// <param name="way">What was used last, to know later how a difference began.</param>
    public IEnumerable<string> Compare(string way)
    {
        Dictionary<string, Entry> own = [], kept = [];
        game.Do(() =>
        {
            if (IsAtHome()) Write(own, UserManager.Instance.user, ShipManager.Instance.PlayerShip);
        });
        if (own.Count == 0) return [];
        owner.Do(player =>
        {
            BookFinished(player);
            Write(kept, player.Get<OvUser>(), player.Ship);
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

    /// <summary>Without names: the player may read another language.</summary>
    private static void Write(Dictionary<string, Entry> book, OvUser user, OvMainShip ship)
    {
        book["ridudiv"] = new("ridudiv", user.Credits);
        book["score"] = new("points", user.Points);
        // The league has a purse of its own.
        foreach (OvItem item in ship.Items)
            if (item is { Quantity: > 0, ItemDesign.ItemType: not (ItemType.StarDiamond or ItemType.ElectricArc) }) book[$"item {item.ItemId}"] = new($"of design {item.ItemDesignId}", item.Quantity,
                item.ItemDesign?.ItemType is ItemType.Mineral or ItemType.Gas);
        foreach (OvRoom room in ship.Rooms)
            book[$"room {room.RoomId}"] = new($"design {room.RoomDesignId}, {room.RoomStatus}, at {room.Column}, {room.Row}");
        foreach (OvCharacter member in ship.Characters)
            book[$"crew {member.CharacterId}"] = new($"design {member.CharacterDesignId}, level {member.Level}, in room {member.RoomId}");
    }

    /// <param name="IsProduced">Rooms make it all the time.</param>
    private sealed record Entry(string Text, int Quantity = 1, bool IsProduced = false)
    {
        public bool Agrees(Entry other) =>
            Text == other.Text && Math.Abs(Quantity - other.Quantity) <= (IsProduced ? Rounding : 0);

        public override string ToString() => $"{Quantity} {Text}";
    }
}
