namespace Orvane.Model.Shared.Wire;

/// <summary>What all versioned lists have in common, whatever their records are.</summary>
public interface IDesignContainer
{
    int Version { get; set; }

    int Count { get; }

    string Serialize();
}

/// <summary>A versioned list of one kind of records, whatever the list is called.</summary>
public interface IDesignContainer<TRecord> : IDesignContainer
{
    List<TRecord> Records { get; }
}
