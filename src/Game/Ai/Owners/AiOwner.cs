using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Social.Fleet;
using Orvane.Model.Rules.Fleets;

namespace Orvane.Game.Ai.Owners;

/// <summary>
/// Who follows orders: a room or a crew member. The list changes when the server has agreed, right before whoever asked hears of it.
/// </summary>
public abstract class AiOwner
{
    /// <summary>On a visit to the fleet's starbase, only some members may change orders.</summary>
    public static bool MayEdit => FleetRights.Has(HelmDeed.EditOrders);

    public abstract AIEntityType Kind { get; }
    public abstract int Id { get; }
    public abstract IReadOnlyList<OvAIAction> Orders { get; }

    /// <summary>Null for crew.</summary>
    public virtual RoomDesign? Room => null;

    /// <summary>What a room loads, in the order in which the battle counts it.</summary>
    public virtual IReadOnlyList<OvItem> Items => [];

    public RoomType RoomType => Room?.RoomType ?? RoomType.None;

    /// <summary>Somebody's orders lie ready who could give them to this owner.</summary>
    public bool IsPasteValid => MayEdit && (AIManager.Instance.CopiedItem is { } book ? CanUse(book) : HasSource);

    protected abstract bool HasSource { get; }

    public static AiOwner? Of(GameEntity? entity) => entity switch
    {
        RoomEntity { Room: { } room, shipEntity: var aboard } => new RoomOwner(room, aboard?.OvShip ?? My.Ship),
        CharacterEntity { Character: { } member } => new CrewOwner(member),
        _ => null,
    };

    public string GetActionTypeName(ActionTypeDesign? action) => AiWords.NameOf(action, Items);

    public abstract bool CanUse(OvItem book);

    /// <summary>Adds an order at the end.</summary>
    public abstract void Create(ConditionTypeDesign condition, ActionTypeDesign action, Action<Outcome> ended);

    public abstract void Edit(int index, ConditionTypeDesign condition, ActionTypeDesign action, Action<Outcome> ended);
    public abstract void Delete(int index, Action<Outcome> ended);
    public abstract void DeleteAll(Action<Outcome> ended);
    public abstract void Move(int from, int to, Action<Outcome> ended);

    /// <summary>These orders can be given to others.</summary>
    public abstract void Copy();

    /// <summary>Goes on as soon as the player agrees that the owner forgets its orders; at once where it has none.</summary>
    public void AskToForget(string title, Action goOn)
    {
        if (Orders.Count == 0) goOn();
        else AlertController.ShowOptionPanel(title.Translate(),
            (Kind == AIEntityType.Room ? "This will delete all AI commands on this room. Are you sure?"
                : "This will delete all AI commands on this crew. Are you sure?").Translate(), goOn, loses: true);
    }

    /// <summary>Replaces the owner's orders by the copied ones.</summary>
    public void Paste(Action<Outcome> ended)
    {
        if (AIManager.Instance.CopiedItem is { } book) Use(book, ended);
        else PasteSource(ended);
    }

    /// <summary>The book's orders take the place of the owner's.</summary>
    public abstract void Use(OvItem book, Action<Outcome> ended);

    /// <summary>Gives the owner one of the sets of orders for beginners.</summary>
    public abstract void UsePreset(int beginnerAIId, Action<Outcome> ended);

    protected abstract void PasteSource(Action<Outcome> ended);
}
