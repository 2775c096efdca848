using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Competition;

namespace Orvane.LocalServer;

/// <summary>
/// In each game of the regional league a player has ships of their own, one in each layout that they save. All that is aboard belongs
/// to the layout, everything else to the player, so the answers for ships and rooms serve there too. What keeps a ship going costs
/// nothing there, and nothing is earned. Hulls, repairs and the crew's lessons cost as much as at home, and the purse at home pays.
/// </summary>
public sealed partial class Player
{
    private const int Games = 2;

    private readonly Layout? layout;

    internal Player(World world, Player owner, Layout layout) : this(world, owner.Id)
    {
        Session = owner.Session;
        this.layout = layout;
    }

    /// <summary>The number of the game that they are in; 0 at home.</summary>
    public int League => layout?.GameType ?? 0;

    /// <summary>The same player aboard their own ship, with their purse.</summary>
    public Player AtHome => World.Player(Id);

    /// <summary>The same player in a game of the league.</summary>
    internal Player In(int gameType)
    {
        if (!World.IsRegional || gameType is < 1 or > Games) throw new Refusal("There is no such game.");
        return LayoutIn(gameType) is { } used ? World.InLayout(used) : WithLayout(gameType, 1);
    }

    /// <summary>The same player aboard each ship that they use: the one at home comes first.</summary>
    public IEnumerable<Player> Everywhere =>
        World.IsRegional ? All<Layout>().Where(static layout => layout.IsInUse).Select(World.InLayout).Prepend(World.Player(Id)) : [this];

    /// <summary>The same player aboard each ship that they have, also those in layouts that they have put away.</summary>
    internal IEnumerable<Player> OnAllShips =>
        World.IsRegional ? All<Layout>().Select(World.InLayout).Prepend(World.Player(Id)) : [this];

    /// <summary>The same player on that ship, or where that room, crew member or item is.</summary>
    internal Player AboardWith(int id)
    {
        return Everywhere.FirstOrDefault(Has) ?? this;

        bool Has(Player player) =>
            player.Find<OvMainCharacter>(id) != null || player.Find<OvMainRoom>(id) != null || player.Find<OvMainItem>(id) != null
            || player.Find<OvShip>(id) != null;
    }

    /// <summary>Nobody has two purses: the one at home is aboard each of the player's ships.</summary>
    internal static bool IsOfPurse(OvItem item) => item.ItemDesign is { IsOfPurse: true };

    internal bool CanFight => LeagueRules.CanFight(Ship);

    /// <summary>
    /// As others see them there, in the ship that is to defend them: those who have none with rooms to aim at show their ship at home.
    /// </summary>
    internal Player SeenIn(int gameType) =>
        gameType > 0 && (LayoutsIn(gameType).Find(static layout => layout.IsDefence) ?? LayoutIn(gameType)) is { } defence
        && World.InLayout(defence) is { } aboard && aboard.Ship.PlacedRooms.Any() ? aboard : this;

    internal List<Layout> LayoutsIn(int gameType) => All<Layout>().FindAll(layout => layout.GameType == gameType);

    /// <summary>Takes a layout in use. A new one begins as a copy of the ship at home.</summary>
    internal Player WithLayout(int gameType, int saveIndex)
    {
        List<Layout> layouts = LayoutsIn(gameType);
        Layout? chosen = layouts.Find(layout => layout.SaveIndex == saveIndex);
        bool isNew = chosen == null;
        layouts.Add(chosen ??= new() { GameType = gameType, SaveIndex = saveIndex, SaveDate = Now });
        foreach (Layout other in layouts)
        {
            other.IsInUse = other == chosen;
            Save(other);
        }
        Player player = World.InLayout(chosen);
        if (isNew) new ShipCopy(World.Player(Id), player).Make();
        return player;
    }

    /// <summary>Puts a copy of one layout in the place of another, with what that one was used for.</summary>
    internal void CopyLayout(int gameType, int from, int to)
    {
        Layout source = LayoutsIn(gameType).Find(layout => layout.SaveIndex == from) ?? throw new Refusal("There is no such layout.");
        Layout? former = DropLayout(gameType, to);
        Layout copy = Save(new Layout
        {
            GameType = gameType,
            SaveIndex = to,
            IsInUse = former?.IsInUse == true,
            IsDefence = former?.IsDefence == true,
            SaveDate = Now,
        });
        new ShipCopy(World.InLayout(source), World.InLayout(copy)).Make();
    }

    /// <summary>Deletes the layout with all that was aboard, and gives back what it was.</summary>
    internal Layout? DropLayout(int gameType, int saveIndex)
    {
        Layout? former = LayoutsIn(gameType).Find(layout => layout.SaveIndex == saveIndex);
        if (former == null) return null;
        // A hull that the yard still works on was paid for at home, where it can be had now.
        if (World.InLayout(former).Get<OvShip>().UpgradeShipDesign is { } hull)
            AtHome.Change(user => user.UnlockedShipDesigns = [.. user.UnlockedShipDesigns.Append(hull).Distinct()]);
        World.Forget(former);
        Delete(former);
        return former;
    }

    /// <summary>What the league's ship shows of the purse at home.</summary>
    private IEnumerable<OvMainItem> PurseAboard(int shipId)
    {
        if (League == 0) yield break;
        foreach (OvMainItem stack in World.Player(Id).All<OvMainItem>().Where(IsOfPurse))
        {
            OvMainItem shown = stack.Copy();
            shown.ShipId = shipId;
            yield return shown;
        }
    }

    private Layout? LayoutIn(int gameType) => LayoutsIn(gameType).Find(static layout => layout.IsInUse);

    /// <summary>The id to which records of that kind are filed.</summary>
    internal int OwnerOf(Type kind) => layout != null && Kind.Of(kind).IsAboard ? layout.LayoutId : Id;
}
