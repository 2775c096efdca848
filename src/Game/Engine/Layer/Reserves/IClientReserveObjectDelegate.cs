namespace Orvane.Game.Engine.Layer.Reserves;

public interface IClientReserveObjectDelegate
{
    /// <summary>None when several objects have changed.</summary>
    void OnClientReserveObjectsUpdate(IReserveObject? reserveObject);
}
