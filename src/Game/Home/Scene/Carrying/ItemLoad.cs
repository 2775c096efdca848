using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Rooms.Home;
using Orvane.Game.Home.Scene.Orders;

namespace Orvane.Game.Home.Scene.Carrying;

/// <summary>
/// An item is carried to somebody who can wear or use it, or to a building site that it hurries. The crew shows who can take it.
/// </summary>
public sealed class ItemLoad(OvMainItem item) : HoveringLoad
{
    private static readonly Color grey = new(0.5f, 0.5f, 0.5f);

    private CharacterEntity? receiver;
    private RoomMainEntity? site;

    private ItemDesign Design => item.ItemDesign!;
    private bool IsForRooms => Design.ItemSubType == ItemSubType.SpeedUpConstruction;
    private bool IsForCrew => (Design.Flags & (int)ItemDesignFlagType.UseOnCrew) != 0;

    /// <summary>Nothing leaves the inventory before somebody takes the item.</summary>
    public override void Drop()
    {
        base.Drop();
        Return();
        if (site != null) ItemOrders.Instance?.AskToSpeedUp(item, site);
        else if (receiver is { Character: { } record } && item.QuantityAvailable > 0 && Fits(record))
            ItemOrders.Instance?.Equip(receiver, record, item);
        else if (receiver != null && item.QuantityAvailable > 0 && IsForCrew) ItemOrders.Instance?.UseItemOnCrew(item, receiver);
        else ItemOrders.Instance?.AskToEjectItem(item);
    }

    public override void Return()
    {
        foreach (CharacterEntity member in Ship.characterEntities) member.Figure?.ResetCharacterDisplay();
    }

    protected override SceneObject Show()
    {
        if (item.CanBeWorn)
        {
            foreach (CharacterEntity member in Ship.characterEntities)
            {
                if (member is not { Character: { } record, Figure: { } figure }) continue;
                bool isEligible = item.QuantityAvailable > 0 && Fits(record);
                figure.SetPartsColor(isEligible ? Color.White : grey, includeSubPart: true);
                figure.SetBorderState(isEligible);
            }
        }
        return Highlight.AddPicture("Item", Design.ImageSprite, "SelectionCanvas").Object;
    }

    protected override Prospect HoverOver(RoomMainEntity? room)
    {
        site = IsForRooms && room?.Room is { ConstructionTimeRemaining: > 0 } ? room : null;
        CharacterEntity? found = IsForRooms ? null : FindMember(Highlight.Box.Position);
        if (receiver != found) receiver?.Figure?.ResetCharacterDisplay();
        receiver = found;
        if (site != null) return Prospect.Good(site.RoomDesign!.RoomName);
        if (receiver is not { Character: { } record }) return Prospect.Bad();
        bool isGood = item.QuantityAvailable > 0 && (item.CanBeWorn ? Fits(record) : IsForCrew);
        receiver.Figure?.OverrideGroupColor(isGood ? CharacterPartBorderColor.Green : CharacterPartBorderColor.Red);
        return isGood ? Prospect.Good(record.CharacterName) : Prospect.Bad(ReasonFor(record));
    }

    private bool Fits(OvCharacter member) =>
        item.CanBeWorn && !member.IsWearingItem(item.ItemId) && member.CharacterDesign?.CanWear(Design.ItemSubType) == true;

    private string ReasonFor(OvCharacter member) => (member.IsWearingItem(item.ItemId) ? "{0} wears this already."
        : item.QuantityAvailable < 1 ? "Somebody else wears this." : "{0} has no use for this.").Translate(member.CharacterName);

    /// <summary>The player's own crew, as long as it isn't lent.</summary>
    private static CharacterEntity? FindMember(Vector2 place) =>
        Ship.characterEntities.Find(member => member is { Character.IsOwnCrewNotDonated: true }
            && Math.Abs(place.X - (float)member.Position.x) < member.Width / 2
            && Math.Abs(place.Y - (float)member.Position.y) < member.Height / 2);
}
