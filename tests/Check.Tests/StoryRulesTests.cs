/*
 * Checks that StoryRules finds what would break a told mission: lines without a proper speaker,
 * unknown placeholders, and choices or fights that leave the player stuck. The first theory
 * damages the sound mission by one replacement, the second keeps it whole and varies a
 * translation. Both end in Check, which writes the files to a temporary folder and runs the rules
 * for missions and for texts on one report.
 */
using Orvane.Data;
using Orvane.Data.Rules;

namespace Orvane.Check.Tests;

public sealed class StoryRulesTests
{
    /// <summary>
    /// The story opens with 60101, which offers two titled ways: 60102 costs gas and 60103 is free.
    /// A fight, 60104, follows the paid way and has nothing after it. Spoken lines are parted by a
    /// bar, and each has a picture in brackets, a name, a colon and the words.
    /// </summary>
    private const string Sound = """
        <MissionDesigns><MissionDesign MissionDesignId="601" MissionDesignType="Single"
            StoryDescription="[face/ann]Ann: Good morning, [username].|[userprofile][username]: Is it?">
          <InstantMissionEvents>
            <MissionEvent MissionEventId="60101" MissionEventType="Story" StartDescription="[face/ann]Ann: Tea?"/>
            <MissionEvent MissionEventId="60102" ParentMissionEventId="60101" MissionEventType="Story" Title="Yes" CostString="gas:1"/>
            <MissionEvent MissionEventId="60103" ParentMissionEventId="60101" MissionEventType="Story" Title="No"/>
            <MissionEvent MissionEventId="60104" ParentMissionEventId="60102" MissionEventType="Battle" PercentWeight="100"/>
          </InstantMissionEvents>
        </MissionDesign></MissionDesigns>
        """;

    /// <summary>
    /// Each replacement hits every place where its text occurs. Moving ParentMissionEventId from
    /// 60101 to 60104, for example, hangs both choices behind the fight. A price on "No" leaves no
    /// free choice, and a requirement on 60101 closes the only beginning.
    /// </summary>
    [Theory]
    [InlineData("Ann: Tea?", "Ann: Tea?", null)]
    [InlineData("Ann: Tea?", "Anne: Tea?", "nobody is called Anne")]
    [InlineData("Ann: Tea?", "Tea?", "isn't written like")]
    [InlineData("Ann: Tea?", "Ann: Tea: or not?", "isn't written like")]
    [InlineData("[face/ann]Ann: Tea?", "[face/bob]Ann: Tea?", "Ann looks like face/ann")]
    [InlineData("[face/ann]Ann: Tea?", "Ann: Tea?", "isn't written like")]
    [InlineData("morning, [username]", "morning, [usrname]", "the only placeholder is [username]")]
    [InlineData("Ann: Tea?", "Ann: Tea, {0}?", "the only placeholder is [username]")]
    [InlineData("Title=\"No\"", "Title=\"No\" CostString=\"gas:1\"", "a choice without a free way out")]
    [InlineData("Title=\"No\"", "", "some of these steps have a title and some don't")]
    [InlineData("PercentWeight=\"100\"", "", "without one it takes none")]
    [InlineData("PercentWeight=\"100\"", "PercentWeight=\"1\"", "favors the first way")]
    [InlineData("Type=\"Story\" Title=\"Yes\"", "Type=\"Battle\" Title=\"Yes\"", "a fight ends the story")]
    [InlineData("Type=\"Story\" StartDescription", "Type=\"Story\" RequirementString=\"event:1\" StartDescription",
        "no beginning that is open to everybody")]
    [InlineData("ParentMissionEventId=\"60101\"", "ParentMissionEventId=\"60104\"", "a fight ends the story")]
    public void What_would_stop_a_story_is_told(string right, string wrong, string? fault) =>
        Check(Sound.Replace(right, wrong), "", fault);

    /// <summary>
    /// A translated line must keep the form of name, colon and words, but the name itself may
    /// change: Anna passes though no character is called that. The key leaves out the picture.
    /// "Tea: yes" belongs to no line of the story, so its additional colon isn't told.
    /// </summary>
    [Theory]
    [InlineData("Anna: Tee?", null)]
    [InlineData("Anna: Tee: oder nicht?", "isn't written like")]
    [InlineData("Tee?", "isn't written like")]
    public void Other_languages_tell_a_story_in_the_same_way(string told, string? fault) =>
        Check(Sound, $"""<Text key="Ann: Tea?">{told}</Text><Text key="Tea: yes">Tee: ja: ja</Text>""", fault);

    private static void Check(string missions, string translations, string? fault)
    {
        string folder = Directory.CreateTempSubdirectory("orvane-").FullName;
        File.WriteAllText($"{folder}/MissionDesigns.xml", missions);
        // CreateDirectory returns the folder it made, which turns into its path within the string.
        File.WriteAllText($"{Directory.CreateDirectory($"{folder}/texts/server")}/de.xml", $"<Texts>{translations}</Texts>");
        // Ann is the only character, so her name and face/ann are what the speakers are held
        // against.
        File.WriteAllText($"{folder}/CharacterDesigns.xml", """
            <CharacterDesigns>
              <CharacterDesign CharacterDesignId="101" CharacterDesignName="Ann" ProfileSpriteId="face/ann"/>
            </CharacterDesigns>
            """);
        Report report = new([]);
        GameData data = new(Schema.Load(Path.Combine(AppContext.BaseDirectory, "tables.txt")), report, folder);
        StoryRules.Check(data, report);
        StoryRules.CheckTexts(data, $"{folder}/texts", report);
        Directory.Delete(folder, true);
        // One change may raise more than one fault, so only the expected words are looked for.
        if (fault == null) Assert.Empty(report.Faults);
        else Assert.Contains(report.Faults, text => text.Contains(fault));
    }
}
