using Orvane.Game.Ai.Owners;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Crew.Profile;
using Orvane.Game.Home.Rooms;

namespace Orvane.Game.Ai;

/// <summary>Whose orders they are, and the way to others of the crew or to other rooms.</summary>
public sealed partial class AIMenuPanel
{
    /// <summary>Shows who or what it is.</summary>
    public SceneObject infoArea = null!;

    public SceneObject tagPanel = null!;
    public Dropdown switcher = null!;
    public Template tagTemplate = null!;

    private GameEntity[] options = [];

    /// <summary>-1 when the chosen one isn't in the list.</summary>
    public int currentCharacterOption => Array.IndexOf(options, selectedEntity);

    /// <summary>Opens the orders of the first of the crew, or of the first room. From there the player turns to the others.</summary>
    public static void OpenFirst(ShipEntity ship, AIEntityType kind)
    {
        if (FollowersOn(ship, kind) is [var first, ..]) AIMenuPanel.Open(first);
    }

    /// <summary>Somebody or something aboard takes such orders.</summary>
    public static bool HasFollowers(AIEntityType kind) =>
        kind == AIEntityType.Character ? My.Ship.Characters.Any(IsOnPost) : My.Ship.Rooms.Any(TakesOrders);

    /// <summary>To the next one or the one before, in a circle.</summary>
    public void NextEntitySelect(int step)
    {
        int next = currentCharacterOption + step;
        if (options.Length > 0) Switch(next < 0 ? options.Length - 1 : next % options.Length);
    }

    private void SetEntity(GameEntity entity)
    {
        selectedEntity = entity;
        Owner = AiOwner.Of(entity) ?? throw new ArgumentException($"{entity.GameEntityType} follows no orders.");
        OvCharacter? member = (entity as CharacterEntity)?.Character;
        if (member != null)
        {
            // A click on them tells who they are.
            CrewFigure figure = CrewCards.CreateFigure(infoArea, member, isTouched: true).Figure!;
            figure.showsStats = figure.showStatsViaProfile = true;
        }
        else if (entity is RoomEntity { RoomDesign: { } design, Room: var room })
            RoomManager.Instance.CreateRoomTemplate(design, My.Ship, ghostRoom: false, room?.CurrentSkin, isUI: true).PlaceIn(infoArea);
        CrewCards.ShowRoles(tagPanel, tagTemplate, member?.TagFlags ?? 0);
        FillBooks();
    }

    private void FillSwitcher()
    {
        options = selectedEntity.shipEntity is { } ship ? FollowersOn(ship, aiEntityType) : [];
        switcher.Options.Clear();
        switcher.Options.AddRange(options.Select(NameOf).ToArray().Numbered().Select(static name => new DropdownOption(name)));
        UpdateSelectedCharacter();
        switcher.Changed = Switch;
    }

    private static GameEntity[] FollowersOn(ShipEntity ship, AIEntityType kind) => kind == AIEntityType.Character
        ? [.. My.Ship.Characters.Where(IsOnPost)
            .Select(member => ship.characterEntities.Find(figure => figure.Id == member.CharacterId)).OfType<GameEntity>()]
        : [.. My.Ship.Rooms.Where(TakesOrders)
            .Select(room => ship.roomEntities.Find(view => view.Id == room.RoomId)).OfType<GameEntity>()];

    private static bool IsOnPost(OvCharacter member) => member.RoomId != 0 && member.ShipId == My.Ship.ShipId;

    private static bool TakesOrders(OvRoom room) => room is { RoomId: not 0, RoomDesign: { } design } && room.ShipId == My.Ship.ShipId
        && room.RoomStatus is not (RoomStatus.Building or RoomStatus.Inventory) && design.FollowsOrders;

    private static string NameOf(GameEntity option) => option is CharacterEntity { Character: { } member } crew
        ? $"{member.CharacterName} {"Lvl. {0}".Translate(member.Level)}\n"
            + $"{"Room".Translate()}: {crew.shipEntity?.roomEntities.Find(room => room.Id == member.RoomId)?.RoomDesign?.RoomName}"
        : (option as RoomEntity)?.RoomDesign?.RoomName ?? "";

    private void Switch(int option)
    {
        if (options[option] == selectedEntity) return;
        SetEntity(options[option]);
        copied = taken = null;
        UpdateSelectedCharacter();
        InitializeAIMenu();
    }

    private void UpdateSelectedCharacter()
    {
        if (currentCharacterOption >= 0) switcher.Value = currentCharacterOption;
    }
}
