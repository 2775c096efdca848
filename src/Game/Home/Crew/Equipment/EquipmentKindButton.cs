namespace Orvane.Game.Home.Crew.Equipment;

/// <summary>Lists one kind of equipment; none stands for all.</summary>
public sealed class EquipmentKindButton : Component
{
    public ItemSubType kind;
}
