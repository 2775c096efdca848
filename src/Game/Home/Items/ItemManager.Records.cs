namespace Orvane.Game.Home.Items;

/// <summary>Items as the server sends them. Reading one stores it nowhere.</summary>
public sealed partial class ItemManager
{
    public T? ParseItem<T>(string xml) where T : OvItem, new() => OvObject.Deserialize<T>(xml);
    public List<T> ParseItems<T>(string xml) where T : OvItem, new() => ItemContainer<T>.LoadFromText(xml).items;

    /// <summary>
    /// Reads the items of that element name, wherever they stand. Of a
    /// text that breaks off, those before the break come with the error.
    /// </summary>
    public void ReadItems<T>(Action<Outcome<List<T>>>? del, OvsWebRequest webRequest,
        string name) where T : OvItem, new() =>
        SharedManager.Instance.RunActionAsync(() =>
        {
            List<T> items = [];
            OvServerMessage? refusal = null;
            Exception? fault = null;
            try
            {
                refusal = new ReplyScanner().On(name, xml =>
                {
                    if (ParseItem<T>(xml) is { } item) items.Add(item);
                }).Scan(webRequest.xmlText);
            }
            catch (Exception error)
            {
                fault = error;
            }
            SharedManager.Instance.SendTaskToMainThread(() =>
            {
                if (fault != null) GameRun.Current.Log.Error(fault);
                del?.Invoke(refusal ?? new Outcome<List<T>>(items, fault == null ? null : new(ParseFault.Translate())));
            });
        });

    /// <summary>The items of the player's ship.</summary>
    public void DownloadItems<T>(Action<Outcome<List<T>>>? del) where T : OvItem, new() =>
        Send(Request.Get("/ItemService/ListItemsOfAShip").Timed().Authorised(), del, reply =>
        {
            List<T> items = [];
            reply.Each("Items", xml => items.AddRange(ParseItems<T>(xml)));
            return items;
        });
}
