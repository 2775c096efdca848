namespace Orvane.Model.Shared.Wire;

/// <summary>A list of records that carries its table's version.</summary>
public abstract class DesignAbstractContainer<TSelf, TRecord> : RecordContainer<TSelf, TRecord>, IDesignContainer<TRecord>
    where TSelf : DesignAbstractContainer<TSelf, TRecord>, new()
    where TRecord : OvObject, new()
{
    [Wire("version")] public int Version { get; set; }
}
