/*
 * Creates crew members' entities for rooms, battles, menus and adventures, with figures to be seen
 * and touched. Each Create method picks the entity type and the parent object; all but
 * CreateCrewTemplate then go through SetUpFigure, which builds the figure, hands over the record,
 * connects the pointer and enters the member into the ship's list. ShowCrew adds a figure to an
 * entity that has its record already. Without a layer a member has no figure, so the shared steps
 * check for null.
 */
using Orvane.Game.Battle.Crew;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Crew.Adventure;
using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Entities.Crew.Menus;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Ship;

namespace Orvane.Game.Home.Crew;

/// <summary>Crew members aboard a ship, in menus and on an adventure.</summary>
public sealed partial class CharacterManager
{
    /// <summary>
    /// What a caller's delegate hears of. Drag, DragEnd and Wheel are only here;
    /// SetCharacterEventTriggers doesn't pass them to the figure's own OnPointer.
    /// </summary>
    private static readonly PointerMoment[] crewMoments =
    [
        PointerMoment.Enter, PointerMoment.Exit, PointerMoment.Click, PointerMoment.DragStart, PointerMoment.Drag, PointerMoment.DragEnd,
        PointerMoment.Down, PointerMoment.Up, PointerMoment.Wheel,
    ];

    /// <summary>
    /// Brings a crew member aboard a ship, into a room if one is given. There is a figure where the ship has a picture, and
    /// for those without a ship.
    /// </summary>
    public CharacterEntity CreateCrew(EntityCategory category, ShipEntity? shipEntity, RoomEntity? roomEntity, OvCharacter ovCharacter,
        CrewButtonClickDelegate? del, bool showsStats)
    {
        CharacterEntity member = category switch
        {
            EntityCategory.Battle => new CharacterBattleEntity(),
            _ => new CharacterMainEntity(),
        };
        // Only a member without a ship gets a new layer. A ship without a Figure gives null here,
        // and SetUpFigure then builds no figure; ShowCrew can add one later.
        SceneObject? layer = shipEntity == null ? Stage.Create("Crew") : shipEntity.Figure?.characterLayer;
        SetUpFigure(member, shipEntity, roomEntity, ovCharacter, layer.Exists() ? layer : null, del);
        if (roomEntity != null) ResetCrewPlacement(member, roomEntity);
        member.Figure?.showsStats = showsStats;
        return member;
    }

    /// <summary>Shows a crew member in a menu. On the cards of a ship, those who are lent to it have the fleet's mark.</summary>
    public CharacterUIEntity CreateNonStandardCrew(SceneObject parent, OvCharacter ovCharacter,
        CrewButtonClickDelegate? del = null, bool showsStats = false, ShipEntity? ship = null)
    {
        CharacterUIEntity member = new();
        SetUpFigure(member, ship, null, ovCharacter, parent, del);
        member.MenuFigure?.showsStats = showsStats;
        return member;
    }

    /// <summary>Shows a crew member as they are at home, in a place of the caller's.</summary>
    public CharacterEntity CreateNonStandardCrewNew(SceneObject parent, OvCharacter ovCharacter)
    {
        CharacterMainEntity member = new();
        SetUpFigure(member, null, null, ovCharacter, parent, null);
        member.Figure?.showsStats = false;
        return member;
    }

    /// <summary>Shows a crew member, only to be looked at.</summary>
    public CharacterEntity CreateCrewTemplate(SceneObject container, OvCharacter ovCharacter, bool hideHpBar)
    {
        CharacterUIEntity member = new();
        // Goes past SetUpFigure: ship, room, pointer events and alliance are left unset, and the
        // record follows once the figure is built.
        CrewFigure figure = CrewBuilder.Build(member, container, $"{ovCharacter.CharacterName}{ovCharacter.CharacterId}");
        figure.showsStats = false;
        member.Character = ovCharacter;
        if (hideHpBar) figure.barContainer!.Active = false;
        return member;
    }

    public CharacterAdventureEntity CreateAdventureCrew(SceneObject parent, OvBattleCharacter ovCharacter, CrewButtonClickDelegate? del,
        Action<CharacterAdventureEntity>? deathDel, bool showsStats)
    {
        CharacterAdventureEntity member = new() { characterDeathDelegate = deathDel };
        SetUpFigure(member, null, null, ovCharacter, parent, del);
        // There is a figure only once SetUpFigure has built it, which needs a parent that exists.
        CrewAdventureFigure figure = member.AdventureFigure!;
        figure.showsStats = showsStats;
        CrewBuilder.AddAdventureParts(figure);
        return member;
    }

    private static void SetUpFigure(CharacterEntity member, ShipEntity? ship, RoomEntity? room, OvCharacter record, SceneObject? layer,
        CrewButtonClickDelegate? del)
    {
        if (layer.Exists()) CrewBuilder.Build(member, layer, $"{record.CharacterName}-{record.CharacterId}");
        member.SetCharacterEntity(ship, room, record);
        SetCharacterEventTriggers(member, del);
        member.Figure?.InitializeAlliance();
        // A member already listed isn't added twice, and one whose IsUI is true stays out of the
        // list even when a ship is given.
        if (ship != null && !member.IsUI && !ship.characterEntities.Contains(member)) ship.characterEntities.Add(member);
        member.Figure?.ApplyGroupColor();
    }

    /// <summary>Gives a member who lives already a figure.</summary>
    internal static void ShowCrew(CharacterEntity member, SceneObject layer, CrewButtonClickDelegate? del)
    {
        // The record must be set beforehand. SetCharacterEntity isn't called here and the ship's
        // list isn't touched; the new figure catches up through its own CharacterUpdate.
        OvCharacter record = member.Character!;
        CrewBuilder.Build(member, layer, $"{record.CharacterName}-{record.CharacterId}").CharacterUpdate();
        SetCharacterEventTriggers(member, del);
        member.Figure!.InitializeAlliance();
        member.Figure.ApplyGroupColor();
        member.PlacePicture();
        member.InitializeAnimation();
    }

    private static void SetCharacterEventTriggers(CharacterEntity member, CrewButtonClickDelegate? del)
    {
        if (member.Figure is not { container: { } container } figure) return;
        PointerMoment[] moments = [PointerMoment.Enter, PointerMoment.Exit, PointerMoment.Down, PointerMoment.Up, PointerMoment.Click,
            PointerMoment.DragStart];
        // With a TouchableSign both objects listen, and the delegate gets figure.Object whichever
        // was touched. One part takes 6 triggers for the figure and, with a delegate, 9 more: 15,
        // or 30 with the sign.
        SceneObject[] touched = figure.TouchableSign is { } sign ? [container, sign] : [container];
        // Skip(1) leaves out the container, so this makes only pictures below the sign block the
        // pointer; without a sign the loop does nothing.
        foreach (Image picture in touched.Skip(1).SelectMany(static part => part.GetAllBelow<Image>())) picture.BlocksPointer = true;
        foreach (SceneObject part in touched)
        {
            foreach (PointerMoment moment in moments)
                SharedManager.Instance.SetEventTrigger(part, moment, _ => figure.OnPointer(moment));
            if (del == null) continue;
            foreach (PointerMoment moment in crewMoments)
                SharedManager.Instance.SetEventTrigger(part, moment, data => del(figure.Object, moment, data));
        }
    }
}
