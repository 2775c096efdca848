namespace Orvane.LocalServer;

/// <summary>
/// In each game of the regional league a player has ships of their own, one in each layout that they save. All that is aboard belongs
/// to the layout, everything else to the player, so the answers for ships and rooms serve there too. Nothing costs anything there, and
/// nothing is earned.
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

    /// <summary>The same player in a game of the league.</summary>
    internal Player In(int gameType)
    {
        if (!World.IsRegional || gameType is < 1 or > Games) throw new Refusal("There is no such game.");
        return LayoutIn(gameType) is { } used ? World.InLayout(used) : WithLayout(gameType, 1);
    }

    /// <summary>As others see them there: those who have never played in it show their ship at home.</summary>
    internal Player SeenIn(int gameType) => gameType > 0 && LayoutIn(gameType) is { } used ? World.InLayout(used) : this;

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
        Player player = World.InLayout(chosen);
        if (isNew) Shipyard.Copy(World.Player(Id), player);
        return player;
    }

    private Layout? LayoutIn(int gameType) => All<Layout>().Find(layout => layout.GameType == gameType && layout.IsInUse);

    /// <summary>To whose id records of that kind are filed.</summary>
    internal int OwnerOf(Type kind) => layout != null && Kind.Of(kind).IsAboard ? layout.LayoutId : Id;
}
