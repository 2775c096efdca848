/*
 * Builds the gallery's examples of popup panels as pairs of a name and an action. Menus() only
 * fills the array; a panel comes into being when its Show runs, which creates it by template name
 * and hands it its content at once. The two entries at the end differ, for they open crewSort and
 * itemFilter, which are kept in fields and serve again. All, Either and Join put together the
 * nested conditions that the "Requirements" entry displays.
 */
namespace Orvane.Game.Engine.Gallery;

public sealed partial class EngineGallery
{
    /// <summary>
    /// Has to hold a menu before "Sort crew" is run, since null! only quiets the compiler. The
    /// lambda reads the field when it runs, so Menus() itself may be called earlier.
    /// </summary>
    private CrewSortTypeFilterDropdownMenu crewSort = null!;
    private InventoryFilterDropdownMenu itemFilter = null!;

    private (string Name, Action Show)[] Menus() =>
    [
        ("Question", () => Create<OptionPanel>("OptionPanel").ShowOptionPanel("Retire Una Wick",
            "She gets a farewell cake. Nobody has ever come back from one.", "Cake", "Keep", null, 3, null, false, "", "")),
        ("Text question", () => Create<OptionPanel>("OptionPanel").ShowOptionPanel("Delete account",
            "Your ship goes to the fleet, your crew to the pub. Write the word below to go on.", "Delete", null, null, 0, null, true,
            "The word", "DELETE")),
        ("Purchase", () => Create<OptionPanel>("OptionPanel").ShowOptionPanel("Hurry the refit",
            "The fitters are done at once. They prefer not to say how.", CurrencyType.Ridudiv, "137", "Wait",
            SpriteManager.GetSpriteByKey("iconCash"), 0, null, false, "")),
        ("Options", () => Create<OptionPanel>("OptionPanel").ShowOptionPanel("Change Server", "Choose a server to change to:",
            [.. ((string[])["Doorstep", "Thin Ice", "Nobody's Fault", "The Long Shelf"]).Select(name => new AlertOptionButton(name, null))],
            null, null, 0, true)),
        ("Feature locked", () => Create<FeatureLockedPanel>("FeatureLockedPanel").SetContent("Feature Locked",
            "Trading needs a registered account, so that your goods find their way home.", "Register", null, null, false, null)),
        ("Code", () => Create<FeatureLockedPanel>("FeatureLockedPanel").SetContent("Account Verification",
            "We have sent a code to your mailbox. It is the one with the numbers.", "Send again", null, null, true, null)),
        ("Speech", () =>
        {
            // Each bubble needs a Create of its own. They stand at -90 and 20, so 110 apart on the
            // same height.
            Create<DialogBehaviour>("SpeechBubble").ShowDialogAtPosition(new(-90, 0), "Roger that!", 60);
            Create<DialogBehaviour>("SpeechBubble").ShowDialogAtPosition(new(20, 0), "On my way, Captain! I took the stairs.", 60);
        }),
        ("Requirements", () => Create<RequirementsPanel>("RequirementsExample").InitializeRequirementsDisplay(
        [
            All(new OvRequirement { type = RequirementConditionType.ShipLevel, requirementOperator = RequirementOperator.GreaterOrEquals, goal = 3 }),
            All(new OvRequirement { type = RequirementConditionType.Trophies, requirementOperator = RequirementOperator.GreaterOrEquals, goal = 150 },
                new OvRequirement { type = RequirementConditionType.Membership, requirementOperator = RequirementOperator.Equals, goal = 1 }),
            Either(new OvRequirement { type = RequirementConditionType.Ridudiv, requirementOperator = RequirementOperator.Greater, goal = 5000 },
                new OvRequirement { type = RequirementConditionType.CharactersOfLevel, argument = "1", requirementOperator = RequirementOperator.GreaterOrEquals, goal = 2 }),
        ])),
        ("Flash", () => Create<FlashPanelBehaviour>("FlashPanel").SetFlashMessage(
            "<color=orange>3 Season Tasks</color> <color=white>Completed!</color>")),
        ("Sort crew", () => crewSort.OpenPanel(default, default, (int)SortType.RAR)),
        ("Filter items", () => itemFilter.OpenPanel(InventoryFilterType.Item, default, default, (int)ItemFilter.ALL)),
    ];

    /// <summary>
    /// Wraps a lone requirement as well: All(ship level of at least 3) is an And set with one part.
    /// With two parts, as for 150 trophies and membership, both have to hold.
    /// </summary>
    private static OvRequirementSet All(params OvRequirementSet[] parts) => Join(RequirementSetOperator.And, parts);
    /// <summary>
    /// One part that holds is enough. In the example the Ridudiv part uses Greater, so exactly 5000
    /// doesn't meet it, while the other part uses GreaterOrEquals and is met at its goal of 2.
    /// </summary>
    private static OvRequirementSet Either(params OvRequirementSet[] parts) => Join(RequirementSetOperator.Or, parts);

    /// <summary>
    /// Makes a new set on each call and adds the parts in the order given. A part may itself be a
    /// joined set, which is how conditions nest; no parts at all leave the set empty.
    /// </summary>
    private static OvRequirementSet Join(RequirementSetOperator how, OvRequirementSet[] parts)
    {
        OvRequirementSet set = new() { requirementOperator = how };
        set.requirements.AddRange(parts);
        return set;
    }
}
