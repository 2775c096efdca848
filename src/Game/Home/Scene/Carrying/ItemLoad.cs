using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Scene.Deeds;

namespace Orvane.Game.Home.Scene.Carrying;

/// <summary>
/// An item is carried to somebody who can wear or use it, or to a work that it hurries. The crew shows who can take it.
/// </summary>
public sealed class ItemLoad(OvMainItem item) : HoveringLoad
{
    private static readonly Color grey = new(0.5f, 0.5f, 0.5f);

    private CharacterEntity? receiver;
    private RoomMainEntity? site;

    /// <summary>Why the member below it can't take it.</summary>
    private string? refusal;

    private ItemDesign Design => item.ItemDesign!;
    private bool IsForResearch => Design.ItemSubType is ItemSubType.SpeedUpResearch or ItemSubType.ResearchSpeedUp;
    private bool IsForRooms => IsForResearch || Design.ItemSubType is ItemSubType.SpeedUpConstruction or ItemSubType.RoomSpeedUp;
    private bool IsForCrew => Design.HasFlag(ItemDesignFlagType.UseOnCrew);

    public override bool IsGone => item.Quantity < 1;

    public override bool IsPutBack => receiver == null && base.IsPutBack;

    /// <summary>Nothing leaves the inventory before somebody takes the item.</summary>
    public override void Drop()
    {
        Return();
        if (site != null) ItemDeeds.Instance?.Hurry(item, site);
        else if (refusal != null || receiver is not { Character: { } record }) ItemDeeds.Instance?.AskToEjectItem(item);
        else if (item.CanBeWorn) ItemDeeds.Instance?.Equip(receiver, record, item);
        else ItemDeeds.Instance?.UseItemOnCrew(item, receiver);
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
                bool isEligible = RefusalOf(record) == null;
                figure.SetPartsColor(isEligible ? Color.White : grey, includeSubPart: true);
                figure.SetBorderState(isEligible);
            }
        }
        return Highlight.AddPicture("Item", Design.ImageSprite, "SelectionCanvas").Object;
    }

    protected override Prospect HoverOver(RoomMainEntity? room)
    {
        site = room != null && IsFor(room) ? room : null;
        CharacterEntity? found = IsForRooms ? null : FindMember(Highlight.Box.Position);
        if (receiver != found) receiver?.Figure?.ResetCharacterDisplay();
        receiver = found;
        refusal = null;
        if (site != null) return Prospect.Good(site.RoomDesign!.RoomName);
        if (receiver is not { Character: { } member }) return WayOut;
        refusal = RefusalOf(member);
        receiver.Figure?.OverrideGroupColor(refusal == null ? CharacterPartBorderColor.Green : CharacterPartBorderColor.Red);
        return refusal == null ? Prospect.Good(member.CharacterName) : Prospect.Bad(refusal);
    }

    protected override bool IsFor(RoomMainEntity room) => IsForRooms && My.Place.Facilities.Uses(Design) && HasWork(room.Room!);

    private bool HasWork(OvRoom room) => IsForResearch
        ? room.RoomType == RoomType.Research && ResearchManager.Instance.GetCurrentResearch(false) != null
        : room.ConstructionTimeRemaining > 0;

    /// <summary>Null when the member can wear or use it now.</summary>
    private string? RefusalOf(OvCharacter member)
    {
        string? reason = member.IsWearingItem(item.ItemId) ? "{0} wears this already."
            : item.QuantityAvailable < 1 ? "Somebody else wears this."
            : item.CanBeWorn ? WhyNotWear(member)
            : WhyNotUse(member);
        return reason?.Translate(member.CharacterName,
            ItemManager.Instance.SubTypeEnumString(Design.ItemSubType, userReadable: true));
    }

    private string? WhyNotWear(OvCharacter member) =>
        member.CharacterDesign?.CanWear(Design.ItemSubType) == true ? null : "{0} has no slot for this: {1}.";

    private string? WhyNotUse(OvCharacter member)
    {
        if (!IsForCrew) return "{0} has no use for this.";
        if (member.CanConsumeItem(item)) return null;
        if (!member.IsAvailable) return "{0} has no time now.";
        return Design.ItemSubType switch
        {
            ItemSubType.ReduceFatigue => "{0} isn't tired.",
            ItemSubType.InstantTraining => "{0} has learned all there is to learn.",
            ItemSubType.ResetTraining => "{0} has nothing to forget yet.",
            _ => "{0} has no use for this now.",
        };
    }

    /// <summary>The player's own crew, as long as it isn't lent. The sign above them is theirs, as for a click.</summary>
    private static CharacterEntity? FindMember(Vector2 place)
    {
        List<CharacterEntity> crew = Ship.characterEntities.FindAll(static member => member is { Character.IsOwnCrewNotDonated: true });
        return crew.Find(member => Math.Abs(place.X - (float)member.Position.x) < member.Width / 2
                && Math.Abs(place.Y - (float)member.Position.y) < member.Height / 2)
            ?? crew.Find(member => member.Figure?.TouchableSign is { IsShown: true, Box: var sign }
                && sign.Rect.Contains(sign.FromScreen(Pixel)));
    }
}
