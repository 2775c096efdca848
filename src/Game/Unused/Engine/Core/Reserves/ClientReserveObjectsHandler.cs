/*
 * Groups reserved amounts by key, with elements for the objects inside each group. Incoming
 * amounts count up and outgoing ones down, so an object's total is the net over the groups. Every
 * change is stored first and announced afterwards, to the object and then to the one registered
 * delegate, so either can already read the new total. The release mode is only stored here; a
 * group goes when ReleaseClientReserveObject is called.
 */
namespace Orvane.Game.Engine.Core.Reserves;

/// <summary>Keeps account of what is promised already, while the server has not yet answered.</summary>
public sealed class ClientReserveObjectsHandler
{
    private readonly Dictionary<string, ClientReserveObjects> _clientReservedObjects = [];
    /// <summary>
    /// One listener at a time: registering replaces the last, and null ends the notices.
    /// </summary>
    private IClientReserveObjectDelegate? _handler;

    public void RegisterClientReserveObjectDelegate(IClientReserveObjectDelegate? listener) => _handler = listener;

    /// <summary>All that is set aside of the object, under whatever key.</summary>
    public decimal GetReservedObjectValue(IReserveObject reserveObject) => _clientReservedObjects.Values
        .SelectMany(group => group.ClientReserveObjectElements).Where(element => element.ObjectId == reserveObject.ObjectId)
        .Sum(element => element.ReserveValue);

    public ClientReserveObjects? ReserveOutgoingObjectValue(IReserveObject? reserveObject, string key, long value,
        ClientReserveObjects.ReleaseMode releaseMode, bool replaceIfExists) =>
        ReserveClientObjects(reserveObject, key, -(decimal)value, releaseMode, replaceIfExists);

    public ClientReserveObjects? ReserveIncomingObjectValue(IReserveObject? reserveObject, string key, long value,
        ClientReserveObjects.ReleaseMode releaseMode, bool replaceIfExists) =>
        ReserveClientObjects(reserveObject, key, value, releaseMode, replaceIfExists);

    public void ReleaseClientReserveObject(string key)
    {
        // Removed before anyone is told, so a callback that reserves under this key starts a new
        // group instead of changing the list being walked.
        if (!_clientReservedObjects.Remove(key, out ClientReserveObjects? released)) return;
        foreach (ClientReserveObjectElement element in released.ClientReserveObjectElements) element.Target.OnReserveObjectUpdate();
        OnClientReserveObjectsUpdate(null);
    }

    private ClientReserveObjects? ReserveClientObjects(IReserveObject? item, string key, decimal value,
        ClientReserveObjects.ReleaseMode mode, bool replaces)
    {
        if (item == null) return null;
        if (!_clientReservedObjects.TryGetValue(key, out ClientReserveObjects? group))
            _clientReservedObjects[key] = group = new(key, mode, []);
        // The latest mode holds for the whole group, also for amounts added earlier.
        group.CurrentReleaseMode = mode;
        ClientReserveObjectElement? known = item.HasExisted
            ? group.ClientReserveObjectElements.Find(element => element.ObjectId == item.ObjectId) : null;
        if (known == null) group.ClientReserveObjectElements.Add(new(item, value));
        else known.ReserveValue = replaces ? value : known.ReserveValue + value;
        item.OnReserveObjectUpdate();
        OnClientReserveObjectsUpdate(item);
        return group;
    }

    public void OnClientReserveObjectsUpdate(IReserveObject? reserveObject) => _handler?.OnClientReserveObjectsUpdate(reserveObject);
}
