namespace Orvane.LocalServer;

/// <summary>
/// In each game of the regional league a player has ships of their own, one in each layout that they save. All that is aboard belongs
/// to the layout, everything else to the player, so the answers for ships and rooms serve there too.
/// </summary>
public sealed partial class Player
{
    private const int Games = 2;

    private Layout? layout;

    /// <summary>The number of the game that they are in; 0 at home.</summary>
    public int League => layout?.GameType ?? 0;

    /// <summary>The same player in a game of the league, or at home.</summary>
    internal Player In(int gameType)
    {
        if (gameType is < 0 or > Games) throw new Refusal("There is no such game.");
        if (gameType == 0) return new(World, Id) { Session = Session };
        Layout? used = All<Layout>().Find(layout => layout.GameType == gameType && layout.IsInUse);
        return used == null ? WithLayout(gameType, 1) : new(World, Id) { Session = Session, layout = used };
    }

    /// <summary>Takes a layout in use. A new one begins as a copy of the ship at home.</summary>
    internal Player WithLayout(int gameType, int saveIndex)
    {
        List<Layout> layouts = All<Layout>().FindAll(layout => layout.GameType == gameType);
        Layout? chosen = layouts.Find(layout => layout.SaveIndex == saveIndex);
        bool isNew = chosen == null;
        layouts.Add(chosen ??= new() { GameType = gameType, SaveIndex = saveIndex });
        foreach (Layout other in layouts)
        {
            other.IsInUse = other == chosen;
            Save(other);
        }
        Player player = new(World, Id) { Session = Session, layout = chosen };
        if (isNew) Shipyard.Copy(In(0), player);
        return player;
    }

    private int OwnerOf(Type kind) => layout != null && Kind.Of(kind).IsAboard ? layout.LayoutId : Id;
}
