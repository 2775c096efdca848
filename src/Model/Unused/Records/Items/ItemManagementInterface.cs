namespace Orvane.Model.Records.Items;

/// <summary>An item that can be handed out.</summary>
public interface ItemManagementInterface
{
    bool CanBeWorn { get; }
    int QuantityAvailable { get; }
    string QuantityDisplayString { get; }
}
