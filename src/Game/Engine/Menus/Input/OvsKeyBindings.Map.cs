/*
 * Fills the tables of actions, categories and axes in Awake, and keeps the player's keys in the
 * preferences. LoadTable lists the usual keys, and LoadAction prefers a stored text that can be
 * read. Defaults and changes both go through Store, which writes Map and the preference together.
 * SaveAction and ResetToDefault then save the preferences.
 */
namespace Orvane.Game.Engine.Menus.Input;

/// <summary>The table of actions, and what the player has made of it.</summary>
public sealed partial class OvsKeyBindings
{
    private const string Weapons = "Weapons", Camera = "Camera", UI = "UI";

    /// <summary>The category of each action.</summary>
    public Dictionary<string, string> CategoryMap { get; } = [];

    /// <summary>The keys of each action, in the order of the table.</summary>
    public OrderedDictionary<string, OvsKeyInput> Map { get; } = [];

    public Dictionary<string, OvsKeyInputAxis> AxisMap { get; } = [];

    private Prefs Prefs => Stage.Platform.Prefs;

    /// <summary>
    /// Stored keys are found by this name, so renaming an action or the prefix loses the player's
    /// choice.
    /// </summary>
    public static string GetActionFormatted(string action) => $"OvsAction${action}";

    /// <summary>
    /// Defaults are stored at once too, so a later change to the table doesn't reach a player who
    /// already has a text for the action.
    /// </summary>
    public void LoadAction(string category, string action, Key[] defaultPrimary, Key[] defaultSecondary)
    {
        CategoryMap[action] = category;
        string text = Prefs.GetText(GetActionFormatted(action));
        if (text.Length > 0 && OvsKeyInput.Read(action, text) is { } stored)
        {
            Map[action] = stored;
            return;
        }
        if (text.Length > 0) Stage.Run.Log.Warning($"The keys of '{action}' were damaged, so they are the usual ones again.");
        Store(new(action, defaultPrimary, defaultSecondary));
    }

    /// <summary>
    /// Gives the action a combination of keys, and takes it from whoever had it.
    /// The same keys once more take them away; so does an empty combination.
    /// </summary>
    /// <returns>The other action that had them; null when they were free.</returns>
    public string? SaveAction(string action, Key[]? primary, Key[]? secondary)
    {
        string? loser = null;
        OvsKeyInput known = Map[action];
        OvsKeyInput chosen = known with { Primary = primary ?? known.Primary, Secondary = secondary ?? known.Secondary };
        // An empty combination skips the search, so clearing keys takes none from other actions.
        if ((secondary ?? primary) is { Length: > 0 } captured)
            foreach (OvsKeyInput other in Map.Values.ToArray())
            {
                // The order of the keys counts: Shift then 3 is not equal to 3 then Shift.
                bool first = other.Primary.SequenceEqual(captured);
                bool second = other.Secondary.SequenceEqual(captured);
                if (!first && !second) continue;
                // This compares with the keys from before the change. For D and Right, choosing D
                // as primary again leaves only Right, while choosing D as secondary empties the
                // primary, so D moves over and replaces Right.
                if (other.Action == action)
                {
                    chosen = Without(chosen, first, second);
                    continue;
                }
                Store(Without(other, first, second));
                loser = other.Action;
            }
        Store(chosen);
        PlayerPrefsHelper.Save();
        return loser;
    }

    /// <summary>All actions have their usual keys again.</summary>
    public void ResetToDefault()
    {
        // An empty text makes LoadAction take the usual keys. This needs the names in Map, so it
        // comes before the clearing, and LoadTable comes after both.
        foreach (string action in Map.Keys) Prefs.Set(GetActionFormatted(action), "");
        CategoryMap.Clear();
        Map.Clear();
        AxisMap.Clear();
        LoadTable();
        PlayerPrefsHelper.Save();
    }

    protected override void Awake() => LoadTable();

    /// <summary>
    /// The order of these calls becomes the order of Map. Weapon 10 has the 0 key; for the others
    /// the number is added to Digit0, so 9 gives the ninth key after it.
    /// </summary>
    private void LoadTable()
    {
        AddAxis(Weapons, "Change Weapon Page", ("Previous", [Key.PageUp], []), ("Next", [Key.PageDown], []));
        LoadAction(Weapons, "Weapon 10", [Key.Digit0], []);
        for (int number = 9; number > 0; number--) LoadAction(Weapons, $"Weapon {number}", [Key.Digit0 + number], []);
        AddAxis(Camera, "Camera Zoom", ("In", [Key.Equal], [Key.PadPlus]), ("Out", [Key.Minus], [Key.PadMinus]));
        LoadAction(Camera, "Pan Camera Right", [Key.D], [Key.Right]);
        LoadAction(Camera, "Pan Camera Left", [Key.A], [Key.Left]);
        LoadAction(Camera, "Pan Camera Down", [Key.S], [Key.Down]);
        LoadAction(Camera, "Pan Camera Up", [Key.W], [Key.Up]);
        LoadAction(UI, Cancel, [Key.Escape], []);
    }

    /// <summary>
    /// Both ends become ordinary actions, such as "Camera Zoom (In)", whose keys can be changed one
    /// by one. The axis keeps their names, not their keys, so it follows such changes.
    /// </summary>
    private void AddAxis(string category, string axis, (string Part, Key[] Primary, Key[] Secondary) negative,
        (string Part, Key[] Primary, Key[] Secondary) positive)
    {
        AxisMap[axis] = new(axis, Load(negative), Load(positive));

        string Load((string Part, Key[] Primary, Key[] Secondary) end)
        {
            string action = $"{axis} ({end.Part})";
            LoadAction(category, action, end.Primary, end.Secondary);
            return action;
        }
    }

    private void Store(OvsKeyInput keys)
    {
        // Without any key, nobody could leave.
        if (keys is { Action: Cancel, Primary: [], Secondary: [] }) keys = keys with { Primary = [Key.Escape] };
        Map[keys.Action] = keys;
        Prefs.Set(GetActionFormatted(keys.Action), keys.Write());
    }

    private static OvsKeyInput Without(OvsKeyInput keys, bool primary, bool secondary) =>
        keys with { Primary = primary ? [] : keys.Primary, Secondary = secondary ? [] : keys.Secondary };
}
