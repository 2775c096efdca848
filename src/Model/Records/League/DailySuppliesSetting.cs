using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Ship;

namespace Orvane.Model.Records.League;

/// <summary>What a day of the league brings for the player's ship.</summary>
public sealed class DailySuppliesSetting : OvObject
{
    public const int Received = 2, Missed = 3;

    [Wire(Element = true)] public string DailySuppliesSettingId { get; set; } = "";

    /// <summary>What it costs to have a missed day's supplies sent again.</summary>
    [Wire(Element = true)] public int ReissueCurrencyItemAmount { get; set; }

    [Wire("StartTime", Element = true, Date = DateForm.Origin)] public DateTime StartTimeDate { get; set; } = GameDate.Origin;
    [Wire("EndTime", Element = true, Date = DateForm.Origin)] public DateTime EndTimeDate { get; set; } = GameDate.Origin;

    /// <summary><see cref="Received"/> or <see cref="Missed"/>; 0 while they can still come.</summary>
    [Wire(Element = true)] public int State { get; set; }

    /// <summary>The day of the league on which they come, from 1. It follows from the league's settings.</summary>
    public int DayIndex { get; set; }

    [WireList("Characters", "Character")] public List<OvMainCharacter> TheCharacters { get; } = [];
    [WireList("Rooms", "Room")] public List<OvMainRoom> TheRooms { get; } = [];
    [WireList("Items", "Item")] public List<OvMainItem> TheItems { get; } = [];
}
