namespace Orvane.Model.Records.Items;

public sealed partial class OvMainItem : ItemInterface, ItemManagementInterface;
