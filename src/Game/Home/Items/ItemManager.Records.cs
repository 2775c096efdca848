namespace Orvane.Game.Home.Items;

/// <summary>Items as the server sends them. Reading one stores it nowhere.</summary>
public sealed partial class ItemManager
{
    /// <summary>The items of the player's ship.</summary>
    public void DownloadItems<T>(Action<Outcome<List<T>>>? del) where T : OvItem, new() =>
        Send(Request.Get("/ItemService/ListItemsOfAShip").Timed().Authorized(), del, static reply => reply.All<T>(), "ListItemsOfAShip");
}
