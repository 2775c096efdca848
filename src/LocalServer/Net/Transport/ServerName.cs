namespace Orvane.LocalServer;

/// <summary>What the server calls itself, so that games know it again at another address. There is one, as old as the world.</summary>
public sealed class ServerName : OvObject
{
    private const int Only = 1;

    [Wire] public int ServerNameId { get; set; } = Only;
    [Wire] public string Name { get; set; } = "";

    public static string Of(World world)
    {
        if (world.Find<ServerName>(Only) is { } known) return known.Name;
        ServerName made = new() { Name = $"{Guid.NewGuid():N}" };
        world.Save(made, 0);
        return made.Name;
    }
}
