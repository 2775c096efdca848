namespace Orvane.Game.Engine.Core.Reserves;

public interface IClientReserveObjectDelegate
{
    /// <summary>Gets null when several objects have changed.</summary>
    void OnClientReserveObjectsUpdate(IReserveObject? reserveObject);
}
