/*
 * Checks that SentenceRules finds numbers typed into texts where a placeholder belongs. CheckRows
 * is tried on a room whose description repeats a value of its own row, TypedIn on bare sentences
 * that state a number of some game rule. Both are also given texts that must pass, so that the
 * rules don't grow too eager.
 */
using Orvane.Data;
using Orvane.Data.Rules;

namespace Orvane.Check.Tests;

public sealed class SentenceRulesTests
{
    /// <summary>
    /// The advice names the value and its unit: 0.69444 a second is 2,500 an hour, and a ReloadTime
    /// of 200 is 5 seconds. At 240 it would be 6 seconds, so no value fits and the fault only asks
    /// for a place. The 41 passes, as the row has just an 8.
    /// </summary>
    [Theory]
    [InlineData("Digs up to {ManufactureCapacity} minerals.", "ManufactureCapacity=\"400\"", null)]
    [InlineData("Digs up to 400 minerals.", "ManufactureCapacity=\"400\"", "write {ManufactureCapacity}")]
    [InlineData("Digs 2,500 minerals an hour.", "ManufactureRate=\"0.69444\"", "write {ManufactureRate.hourly}")]
    [InlineData("Shoots every 5 seconds.", "ReloadTime=\"200\"", "write {ReloadTime.seconds}")]
    [InlineData("Shoots every 5 seconds.", "ReloadTime=\"240\"", "a place for")]
    [InlineData("Prints up to 2 gifts a day.", "Range=\"2\"", "write {Range}")]
    [InlineData("Makes {Capacity} power. The number is 41. It is always 41.", "Capacity=\"8\"", null)]
    public void A_number_that_a_row_has_isnt_typed_into_its_words(string words, string values, string? fault)
    {
        string folder = Directory.CreateTempSubdirectory("orvane-").FullName;
        File.WriteAllText($"{folder}/RoomDesigns.xml",
            $"""<RoomDesigns><RoomDesign RoomDesignId="1" RoomDescription="{words}" {values}/></RoomDesigns>""");
        Report report = new([]);
        SentenceRules.CheckRows(new(Schema.Load(Path.Combine(AppContext.BaseDirectory, "tables.txt")), report, folder), report);
        Directory.Delete(folder, true);
        // Single also fails when one typed number is told twice.
        if (fault == null) Assert.Empty(report.Faults);
        else Assert.Contains(fault, Assert.Single(report.Faults));
    }

    /// <summary>
    /// Numbers count in words too, such as "a quarter", "twice" or "first three", and each sentence
    /// must give exactly one finding.
    /// </summary>
    [Theory]
    [InlineData("Won battles bring a quarter more gas.")]
    [InlineData("Spare minutes save up twice as fast.")]
    [InlineData("You will gain an additional 50% bonus to all mission and battle rewards.")]
    [InlineData("Only your first three lost attacks of a day cost ore and gas.")]
    [InlineData("Tomorrow the first three wins pay ridudiv again.")]
    [InlineData("Two days of other people's patience.")]
    [InlineData("Other members of your Fleet can use this crew for 24 hours.")]
    [InlineData("Both crews must be level 40 in order to be merged.")]
    public void A_number_that_a_rule_has_isnt_typed_into_what_the_game_says(string words) => Assert.Single(SentenceRules.TypedIn(words));

    /// <summary>
    /// Digits and words inside braces are part of a placeholder, and neither "One of them" nor a
    /// time of day is taken for a rule's number.
    /// </summary>
    [Theory]
    [InlineData("Takes up to {FullGauge} off research, {0:# day|# days} at most.")]
    [InlineData("One of them is left-handed, and it leaves at 9:40.")]
    public void Places_and_what_no_rule_has_may_stand(string words) => Assert.Empty(SentenceRules.TypedIn(words));
}
