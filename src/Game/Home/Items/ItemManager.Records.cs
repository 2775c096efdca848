using Orvane.Game.Net.Transport.Requests;
using Orvane.Model.Shared.Wire;

namespace Orvane.Game.Home.Items;

/// <summary>Items as the server sends them. Reading one stores it nowhere.</summary>
public sealed partial class ItemManager
{
    private static readonly PerRun<bool> hasDownloaded = new();

    /// <summary>The items came with the player's other data, so that no scene has to fetch them.</summary>
    public static bool downloaded { get => hasDownloaded.Value; set => hasDownloaded.Value = value; }

    public T? ParseItem<T>(string xml) where T : OvItem, new() => OvObject.Deserialize<T>(xml);
    public List<T> ParseItems<T>(string xml) where T : OvItem, new() => ItemContainer<T>.LoadFromText(xml).items;

    /// <summary>Reads the items of that element name in a reply.</summary>
    public void ReadItems<T>(OvsDownloadObjectCompletionHandler<List<T>>? del, OvsWebRequest webRequest, string name)
        where T : OvItem, new() => Pending.Fail(del);

    /// <summary>The items of the player's ship.</summary>
    public void DownloadItems<T>(OvsDownloadObjectCompletionHandler<List<T>>? del) where T : OvItem, new() =>
        Send(Request.Get("/ItemService/ListItemsOfAShip").Timed().Authorised(), del, reply =>
        {
            List<T> items = [];
            reply.Each("Items", xml => items.AddRange(ParseItems<T>(xml)));
            return items;
        });
}
