using Orvane.Model.Rules;

namespace Orvane.Game.Ai;

/// <summary>Orders for others, from others and from books; and what is still missing.</summary>
public sealed partial class AIMenuPanel
{
    private static readonly (RoomFlags Flag, ActionTypeCategory Category, string Name)[] needs =
    [
        (RoomFlags.RequireItem, ActionTypeCategory.SetItem, "set item"),
        (RoomFlags.RequirePower, ActionTypeCategory.SetPower, "set power"),
        (RoomFlags.RequireTarget, ActionTypeCategory.Target, "set target"),
    ];

    public Button copyButton = null!, pasteButton = null!, bookButton = null!;
    public Text copyText = null!, pasteText = null!, warningText = null!;
    public DropdownMenu bookList = null!;

    private List<OvItem> aiBookItems = [];

    /// <summary>The orders that the player has copied or pasted here.</summary>
    private IReadOnlyList<OvAIAction>? copied, taken;

    public void CopyAICommands()
    {
        Owner.Copy();
        copied = Owner.Orders;
        UpdateAIMenu();
    }

    public void PasteAICommands() => Owner.AskToForget("Paste AI", () =>
    {
        // Whoever was copied may have left meanwhile.
        if (Owner.IsPasteValid) SendAndWait(Owner.Paste, ended => PasteComplete(ended.Succeeded));
        else UpdateAIMenu();
    });

    public void PasteComplete(bool pasted)
    {
        if (!pasted) return;
        taken = Owner.Orders;
        InitializeAIMenu();
    }

    /// <summary>What was done stays on the buttons until the orders are others, or those of somebody else.</summary>
    public void ResetCopyPasteButtons()
    {
        copyButton.Interactable = copied != Owner.Orders;
        pasteButton.Interactable = taken != Owner.Orders;
        copyText.Value = (copyButton.Interactable ? "Copy AI" : "Copied").Translate();
        pasteText.Value = (pasteButton.Interactable ? "Paste AI" : "Pasted").Translate();
    }

    public void UpdateWarnings()
    {
        string? warning = Warning;
        warningText.Object.Active = warning != null;
        warningText.Object.Get<Animator>()!["ShouldFlash"] = warning != null;
        warningText.Value = warning ?? "";
    }

    /// <summary>What would go wrong in a battle, the worst first.</summary>
    private string? Warning
    {
        get
        {
            if (Owner.Orders.Count == 0) return "WARNING: No AI commands assigned. Press New Command to assign AI commands.".Translate();
            HashSet<ActionTypeCategory?> given = [.. Owner.Orders.Select(static order => order.ActionTypeDesign?.ActionTypeCategory)];
            string[] missing = [.. needs.Where(need => Owner.Room?.HasFlag(need.Flag) == true && !given.Contains(need.Category))
                .Select(static need => need.Name.Translate())];
            if (missing.Length > 0) return "WARNING: {0} command is missing".Translate(string.Join(", ", missing));
            bool? aims = Owner.Room?.HasFlag(RoomFlags.RequireTarget);
            // From a book for guns.
            if (aims == false && Owner.Orders.FirstOrDefault(static order =>
                order.ActionTypeDesign?.ActionTypeCategory == ActionTypeCategory.Target) is { } useless)
                return "Order {0} does nothing here: this room aims at nobody.".Translate(useless.Index + 1);
            if (Owner.Orders.FirstOrDefault(IsBelowAlways) is { } idle)
                return "Order {0} is hardly ever reached: it stands below an \"Always\". Drag it up.".Translate(idle.Index + 1);
            // The Heckler can only be given rooms that a condition has found.
            return aims == true && Owner.RoomType != RoomType.Hacker && !Owner.Orders.Any(FindsTarget)
                ? "It may find no target and never fire. End the list with \"Keep Target\" and \"Random Enemy Room\".".Translate() : null;
        }
    }

    /// <summary>Each ship has a reactor.</summary>
    private static bool FindsTarget(OvAIAction order) => order is { ConditionTypeId: OrderList.Always,
        ActionTypeDesign:
        {
            ActionTypeCategory: ActionTypeCategory.Target, IsSkip: false, IsSequel: false, RoomType: RoomType.None or RoomType.Reactor,
        } };

    private bool IsBelowAlways(OvAIAction order) => Owner.Orders.Any(above =>
        above.Index < order.Index && OrderList.Ends(above, order.ActionTypeDesign?.ActionTypeCategory)
        && (LeavesNothing(above.ActionTypeDesign!)
            || (order.ConditionTypeId != OrderList.Always && LeavesLittle(above.ActionTypeDesign!)))
        && !OrderList.IsPassedOver(Owner.Orders, above.Index));

    /// <summary>Where an "Always" finds no room or no ammunition, the next one counts. These nearly always find some.</summary>
    private bool LeavesNothing(ActionTypeDesign action) => action.ActionTypeCategory switch
    {
        ActionTypeCategory.SetItem => !action.IsOrderIndexAction,
        ActionTypeCategory.Target when Owner.Room == null => action is { ActionTypeKey: "TargetCurrentTarget" }
            or { ConditionTypeCategory: ConditionTypeCategory.OriginRoom or ConditionTypeCategory.CurrentRoom },
        ActionTypeCategory.Target => action is { ActionTypeKey: "SetNoTarget" }
            or { ConditionTypeCategory: ConditionTypeCategory.EnemyShip, RoomType: RoomType.None, RoomCategoryType: CategoryType.None },
        _ => true,
    };

    /// <summary>
    /// Many orders for a target often find none: the enemy lacks such a room, or it is broken; no teleporter leads across; and the target
    /// to keep was chosen by what stands below. At home nearly everybody finds a place.
    /// </summary>
    private bool LeavesLittle(ActionTypeDesign action) =>
        action.ActionTypeCategory != ActionTypeCategory.Target || action.ConditionTypeCategory == ConditionTypeCategory.YourShip
        || (Owner.Room != null && (action.RoomType == RoomType.Reactor || action.RoomCategoryType != CategoryType.None));

    public void OpenAIBookDropdown() => bookList.OpenPanel(bookButton.Box.WorldPosition, bookButton.Box.Rect, -1, -5);

    protected override void Awake()
    {
        base.Awake();
        bookList.numberOfCellsDelegate = () => aiBookItems.Count;
        bookList.titleAtIndexDelegate = index => aiBookItems[index].ItemDesign!.ItemDesignName;
        bookList.spriteAtIndexDelegate = index => aiBookItems[index].ItemDesign!.LogoSprite;
        bookList.cellClickedDelegate = OpenBook;
    }

    /// <summary>Lists the books whose orders the chosen owner can follow.</summary>
    private void FillBooks()
    {
        aiBookItems = [.. My.Ship.GetAllItemsBySubType(ItemSubType.AIBook).Where(book => book.QuantityAvailable > 0 && Owner.CanUse(book)
            && (Owner.Room is not { } room || book.ItemDesign!.RoomDesign is not { } written || written.RoomType == room.RoomType))];
        bookButton.Object.Active = aiBookItems.Count > 0 && Owners.AiOwner.MayEdit;
        if (!bookList.Object.Active) return;
        // It may have been opened for somebody else, and can be clicked until it is gone.
        bookList.ReloadFilters();
        bookList.HideControlPanel();
    }

    private void OpenBook(int index)
    {
        if (aiBookItems[index].ItemDesign!.Content.Length == 0) return;
        // The menu may have been closed behind it.
        AlertController.ShowAIItemPanel(aiBookItems[index], selectedEntity, pasted => PasteComplete(pasted && Object.Exists()));
        bookList.HideControlPanel();
    }
}
