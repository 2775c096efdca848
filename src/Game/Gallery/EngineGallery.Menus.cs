/*
 * Gives the gallery its samples of questions, option panels, speech bubbles and dropdown menus.
 * Each entry joins a button name to an action, and the gallery's Start makes a button for it. The
 * alerts go straight through AlertController, while bubbles and the flash are created from
 * templates on the gallery's stage, and the two dropdowns are held in fields.
 */
namespace Orvane.Game.Gallery;

public sealed partial class EngineGallery
{
    /// <summary>
    /// Read only when "Sort crew" is pressed, since the lambda captures the gallery and not the
    /// menu.
    /// </summary>
    private CrewSortTypeFilterDropdownMenu crewSort = null!;
    private InventoryFilterDropdownMenu itemFilter = null!;

    /// <summary>
    /// The answers lead nowhere: callbacks are empty or null, so "Delete account" deletes nothing.
    /// In that entry the parameter is written out as a string, which ties the call to the overload
    /// whose callback takes the typed text. The requirement text is parsed when its button is
    /// pressed, so a mistake in it shows up then and not while the gallery starts.
    /// </summary>
    private (string Name, Action Show)[] Menus() =>
    [
        ("Question", static () => AlertController.ShowOptionPanel("Retire Una Wick",
            "She gets a farewell cake. Nobody has ever come back from one.", static _ => { }, "Cake", "Keep", countdownTime: 3)),
        ("Text question", static () => AlertController.ShowOptionPanel("Delete account",
            "Your ship goes to the fleet, your crew to the pub. Write the word below to go on.", static (string _) => { }, "Delete", null,
            "The word", "DELETE")),
        ("Purchase", static () => AlertController.ShowPurchaseOptionPanel("Hurry the refit", new(CurrencyType.Ridudiv, 137),
            "The fitters are done at once. They prefer not to say how.", null, "Wait", SpriteManager.GetSpriteByKey("iconCash"))),
        ("Options", static () => AlertController.ShowOptionPanel("Change Server", "Choose a server to change to:",
            [.. new[] { "Dev", "Prod", "Staging", "Backup", "China", "ChinaDev", "TapTap" }
                .Select(name => new AlertOptionButton(name, null))])),
        ("Feature locked", static () => AlertController.ShowFeatureLockedPanel("Feature Locked",
            "Trading needs a registered account, so that your goods find their way home.", "Register", null, isCodeVerification: false)),
        ("Code", static () => AlertController.ShowFeatureLockedPanel("Account Verification",
            "We have sent a code to your mailbox. It is the one with the numbers.", "Send again", null)),
        ("Requirements", static () => AlertController.ShowAlert(new("Hangar", "The door is open. The paperwork is not.",
            Requirements:
            OvRequirementSet.ParseRequirementSets("shiplevel>=3 and (trophy>=150 and isvip) and (ridudiv>5000 or charactersoflevel:30x2) and (gascapacity+mineralcapacity)>=1000")))),
        ("Speech", () =>
        {
            // Each call creates a bubble of its own, so the two stand side by side, at -90 and at
            // 20.
            Create<DialogBehaviour>("SpeechBubble").ShowDialogAtPosition(new(-90, 0), "Roger that!", 60);
            Create<DialogBehaviour>("SpeechBubble").ShowDialogAtPosition(new(20, 0), "On my way, Captain! I took the stairs.", 60);
        }),
        ("Flash", () => Create<FlashPanelBehaviour>("FlashPanel").SetFlashMessage(
            "<color=orange>3 Season Tasks</color> <color=white>Completed!</color>")),
        ("Sort crew", () => crewSort.OpenPanel(default, default, (int)SortType.RAR)),
        ("Filter items", () => itemFilter.OpenPanel(InventoryFilterType.Item, default, default, (int)ItemFilter.ALL)),
    ];
}
