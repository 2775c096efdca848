namespace Orvane.Game.Engine.Core.Reserves;

/// <summary>Something of which amounts can be set aside.</summary>
public interface IReserveObject
{
    string ObjectId { get; }

    /// <summary>Amounts under one key are joined; those of an object that is new stay apart.</summary>
    bool HasExisted { get; }

    void OnReserveObjectUpdate();
}
