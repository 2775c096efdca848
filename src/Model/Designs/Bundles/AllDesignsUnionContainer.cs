/*
 * Reads a reply with many tables into one typed property each, and can hand each table out again
 * as text. Read deserializes the reply and keeps its text beside the objects; TextOf cuts a table
 * out of that text, with places that FindTables looks up once, and serializes the table only when
 * no place is known. Lists finds the tables by reflection, and Summary goes through it for the
 * log. The dynamic and static bundles inherit all of this and differ in the tables that they cover
 * and show, which IsDynamic decides.
 */
using System.Reflection;
using Orvane.Model.Designs.Ai;
using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Galaxy;
using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Designs.Offers;
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Designs.Research;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Designs.Skins;
using Orvane.Model.Shared.Apis.Designs;

namespace Orvane.Model.Designs.Bundles;

/// <summary>All tables of the game in one reply. A table that isn't in it is loaded alone by its manager.</summary>
[Wire("ListAllDesigns")]
public class AllDesignsUnionContainer : OvObject
{
    // They change at any time; all others with a release of the game's content.
    private static readonly string[] dynamicLabels = [.. new ListAllDynamicDesignsApi().Tables.Select(static table => table.Table)];

    /// <summary>
    /// The whole reply, set by Read alone. TextOf cuts from it, so changes made to a table's
    /// objects after reading don't show in a text that was cut.
    /// </summary>
    private string source = "";
    /// <summary>
    /// Null until TextOf first needs it. The ranges fit only this bundle's source and must never
    /// outlive a change of it.
    /// </summary>
    private Dictionary<string, Range>? places;

    /// <summary>
    /// Lists takes each label from the Wire name, not from the property's, so a table added here
    /// needs a Wire attribute with a name. A table may be null, and callers of Lists must expect
    /// that.
    /// </summary>
    [Wire("Files")] public FileContainer? FileContainer { get; set; }
    [Wire("Sprites")] public SpriteContainer? SpriteContainer { get; set; }
    [Wire("Backgrounds")] public BackgroundContainer? BackgroundContainer { get; set; }
    [Wire("ShipDesigns")] public ShipDesignContainer? ShipDesignContainer { get; set; }
    [Wire("RoomDesigns")] public RoomDesignsContainer? RoomDesignsContainer { get; set; }
    [Wire("CharacterDesigns")] public CharacterDesignContainer? CharacterDesignContainer { get; set; }
    [Wire("CharacterDesignActions")] public CharacterDesignActionContainer? CharacterDesignActionContainer { get; set; }
    [Wire("ItemDesigns")] public ItemDesignContainer? ItemDesignsContainer { get; set; }
    [Wire("ItemDesignActions")] public ItemDesignActionContainer? ItemDesignActionContainer { get; set; }
    [Wire("CraftDesigns")] public CraftDesignContainer? CraftDesignContainer { get; set; }
    [Wire("MissileDesigns")] public MissileDesignContainer? MissileDesignContainer { get; set; }
    [Wire("Leagues")] public LeagueContainer? LeagueContainer { get; set; }
    [Wire("AchievementDesigns")] public AchievementDesignContainer? AchievementDesignContainer { get; set; }
    [Wire("RoomDesignPurchases")] public RoomDesignPurchaseContainer? RoomDesignPurchaseContainer { get; set; }
    [Wire("RoomDesignSprites")] public RoomDesignSpriteContainer? RoomDesignSpriteContainer { get; set; }
    [Wire("MissionDesigns")] public MissionDesignContainer? MissionDesignContainer { get; set; }
    [Wire("Animations")] public AnimationContainer? AnimationContainer { get; set; }
    [Wire("ResearchDesigns")] public ResearchDesignContainer? ResearchDesignContainer { get; set; }
    [Wire("TrainingDesigns")] public TrainingDesignContainer? TrainingDesignContainer { get; set; }
    [Wire("ChallengeDesigns")] public ChallengeDesignContainer? ChallengeDesignContainer { get; set; }
    [Wire("RewardDesigns")] public RewardDesignsContainer? RewardDesignsContainer { get; set; }
    [Wire("DivisionDesigns")] public DivisionDesignsContainer? DivisionDesignsContainer { get; set; }
    [Wire("CollectionDesigns")] public CollectionDesignContainer? CollectionDesignContainer { get; set; }
    [Wire("DrawDesigns")] public DrawDesignContainer? DrawDesignContainer { get; set; }
    [Wire("PromotionDesigns")] public PromotionDesignContainer? PromotionDesignContainer { get; set; }
    [Wire("StarSystems")] public StarSystemDesignContainer? StarSystemDesignContainer { get; set; }
    [Wire("StarSystemLinks")] public StarSystemLinkDesignContainer? StarSystemLinkDesignContainer { get; set; }
    [Wire("TaskDesigns")] public TaskDesignContainer? TaskDesignContainer { get; set; }
    [Wire("NewsDesigns")] public NewsDesignsContainer? NewsDesignsContainer { get; set; }
    [Wire("SituationDesigns")] public SituationDesignContainer? SituationDesignContainer { get; set; }
    [Wire("SeasonDesigns")] public SeasonDesignContainer? SeasonDesignsContainer { get; set; }
    /// <summary>
    /// This label is the element's name. DesignTableCatalog.Find knows the same table as
    /// MarkerGeneratorDesigns, and Skins below as SkinDesigns.
    /// </summary>
    [Wire("StarSystemMarkerGenerators")] public MarkerGeneratorDesignContainer? MarkerGeneratorDesignContainer { get; set; }
    [Wire("Skins")] public SkinDesignContainer? SkinDesignContainer { get; set; }
    [Wire("SkinSets")] public SkinSetContainer? SkinSetContainer { get; set; }
    [Wire("ConditionTypes")] public ConditionTypeContainer? ConditionTypeContainer { get; set; }
    [Wire("ActionTypes")] public ActionTypeContainer? ActionTypeContainer { get; set; }

    /// <summary>All of its tables, by the names of their elements.</summary>
    public IEnumerable<(string Label, IDesignContainer? List)> Lists => typeof(AllDesignsUnionContainer).GetProperties()
        .Where(static property => property.PropertyType.IsAssignableTo(typeof(IDesignContainer)))
        .Select(property => (property.GetCustomAttribute<WireAttribute>()!.Name!, (IDesignContainer?)property.GetValue(this)));

    /// <summary>
    /// Static, so the class named in the call decides which root element is read; the derived
    /// bundles hide it with their own.
    /// </summary>
    public static AllDesignsUnionContainer? LoadFromText(string text) => Read<AllDesignsUnionContainer>(text);

    /// <summary>
    /// One of the bundle's tables as a text of its own. It is cut out of the bundle's: to write all of them anew would take longer
    /// than to read them did.
    /// </summary>
    public string TextOf(string element, IDesignContainer table) =>
        (places ??= FindTables(source)).TryGetValue(element, out Range place) ? source[place] : table.Serialize();

    /// <summary>Whoever misses that table here won't find it in another bundle.</summary>
    public virtual bool Covers(string table) => true;

    /// <summary>What the bundle holds, for the log.</summary>
    public override string ToString() => Summary("--List All Designs Info--", _ => true);

    /// <summary>
    /// Shared by the LoadFromText of all three bundles; T gives the type to create. The result is
    /// null when Deserialize gives null.
    /// </summary>
    protected static T? Read<T>(string text) where T : AllDesignsUnionContainer, new()
    {
        T? bundle = Deserialize<T>(text);
        bundle?.source = text;
        return bundle;
    }

    /// <summary>
    /// Compares exactly, case included, with the labels of the dynamic request; any other name
    /// counts as static.
    /// </summary>
    protected static bool IsDynamic(string label) => dynamicLabels.Contains(label);

    /// <summary>
    /// One line for each table shown. A table that is null still gets its line, with version and
    /// count left blank, as in "Skins:  data: ".
    /// </summary>
    protected string Summary(string title, Func<string, bool> isShown) => title + "\n" + string.Concat(
        Lists.Where(entry => isShown(entry.Label)).Select(entry => $"{entry.Label}: {entry.List?.Version} data: {entry.List?.Count}\n"));

    /// <summary>Where each table with rows stands in the text. One that holds another of its name is left out.</summary>
    private static Dictionary<string, Range> FindTables(string text)
    {
        // The scan starts behind the first tag, which must be the root's, and goes from table to
        // table by moving end. It stops at a closing tag, which is then the root's, or when no tag
        // is left.
        Dictionary<string, Range> places = [];
        for (int end = text.IndexOf('>') + 1, start; (start = text.IndexOf('<', end)) >= 0 && text[start + 1] != '/';)
        {
            end = text.IndexOf('>', start) + 1;
            // IndexOf gave -1, so the tag is cut off; the places found so far are kept.
            if (end == 0) break;
            // An empty table such as <Skins/> has no closing tag to look for. It gets no place,
            // and TextOf serializes it.
            if (text[end - 2] == '/') continue;
            // For <Skins version="3"> these are "<Skins" and "</Skins>". The opening ends before
            // the attributes, so it matches whatever they are.
            string opening = text[start..text.IndexOfAny([' ', '>'], start)], closing = $"</{opening[1..]}>";
            int rows = end;
            end = text.IndexOf(closing, rows, StringComparison.Ordinal) + closing.Length;
            // Without a closing tag, end is -1 plus its length, 7 for </Skins>, which lies before
            // rows.
            if (end < rows) break;
            // If the name opens again inside, the closing tag found is the inner one and the range
            // would end too early. The test goes by the start of the name, so a longer name with
            // the same start also leaves the table to Serialize. The range includes both of the
            // table's tags.
            if (!text.AsSpan(rows..end).Contains(opening, StringComparison.Ordinal)) places[opening[1..]] = start..end;
        }
        return places;
    }
}
