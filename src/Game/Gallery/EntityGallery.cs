/*
 * Fills a scene with the player's crew, rooms and ship as menus draw them, and lines up two small
 * teams. Start builds it all from the player's ship and hands up to six crew members to AddMember,
 * which puts them on alternating sides. AddMember collects the fighters in a list whose order
 * Fight relies on to give each one a part.
 */
using Orvane.Game.Entities.Crew.Adventure;
using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Ships;

namespace Orvane.Game.Gallery;

/// <summary>
/// What stands on a ship as it is shown in menus, and two teams that fight in turns: "tools/view EntityGallery --ship 53 --click Fight"
/// draws a round of theirs.
/// </summary>
public sealed class EntityGallery : Component
{
    private SceneObject crew = null!, rooms = null!, ship = null!, ground = null!;
    /// <summary>
    /// In the order of joining: even places belong to the player's team, odd ones to the other.
    /// </summary>
    private readonly List<CharacterAdventureEntity> teams = [];

    protected override void Start()
    {
        // Without a ship nothing is built and the teams stay empty, so Fight does nothing either.
        if (My.ShipIfAny is not { } own) return;
        foreach (OvCharacter member in own.Characters.Take(8)) CharacterManager.Instance.CreateNonStandardCrew(crew, member);
        // Repeated designs go before seven are taken, so seven rooms mean seven different designs.
        // Rooms without a design and those of a single grid are left out.
        IEnumerable<OvRoom> samples = own.Rooms.Where(room => room.RoomDesign is { IsSingleGrid: false })
            .DistinctBy(room => room.RoomDesignId).Take(7);
        foreach (OvRoom room in samples)
        {
            RoomTemplate view = RoomManager.Instance.CreateRoomTemplate(room.RoomDesign!, own, isUI: true);
            view.container.MoveTo(rooms);
            // Counted after the move, so that the room itself is included and the numbers rise by
            // one from room to room.
            view.view.ShowQuantity(rooms.Children.Count);
        }
        ShipManager.Instance.CreateCanvasShip(own, ship, null,
            entity => RoomManager.Instance.CreateCanvasRooms(entity, null, persistSprites: false));
        ship.Box.Scale = new(0.5f);
        // Members without a design are dropped before the count, so the indexes have no gaps and
        // the sides stay even.
        foreach ((int i, OvCharacter member) in own.Characters.Where(static member => member.CharacterDesign != null).Take(6).Index())
            AddMember(member, i);
    }

    /// <summary>
    /// Index 0 stands at -60 with number 1, index 1 faces it at 60 with the same number, and index
    /// 5 stands at 60 + 2 * 40 = 140 with number 3.
    /// </summary>
    private void AddMember(OvCharacter member, int index)
    {
        int team = index % 2 == 0 ? CharacterAdventureEntity.PlayersTeam : CharacterAdventureEntity.OtherTeam;
        // The fighter is built on a record of its own, filled from the member, and not on the
        // ship's record.
        OvBattleCharacter record = new();
        record.CopyFrom(member);
        CharacterAdventureEntity fighter = CharacterManager.Instance.CreateAdventureCrew(ground, record, null, null, showsStats: false);
        fighter.adventureTeam = team;
        fighter.InBattle = true;
        // Everybody starts at full health, whatever was copied from the member.
        fighter.Hp = fighter.MaxHp;
        CrewAdventureFigure figure = fighter.AdventureFigure!;
        figure.groundCircle!.Active = true;
        figure.groundCircleText!.Value = $"{(index / 2) + 1}";
        figure.Box.Offset = new((team == CharacterAdventureEntity.PlayersTeam ? -1 : 1) * (60 + (index / 2 * 40)), 0);
        fighter.SwitchFacing(team == CharacterAdventureEntity.OtherTeam);
        figure.ResetColors();
        teams.Add(fighter);
    }

    private void Fight()
    {
        // Needs exactly six fighters; with fewer it returns without a word. First, third and fifth
        // are the player's, so the first strikes an opponent.
        if (teams is not [var first, var second, var third, var fourth, var fifth, var sixth]) return;
        first.AdventureAttackAction(second, null);
        third.AdventureFigure!.ShowDefendShield();
        fourth.fireLength = 200;
        fourth.AdventureFigure!.ApplyFireAnimation();
        fifth.AdventureChargeAction();
        sixth.PauseCount = 30;
        // Nine checks for each fighter run at once within this call, without waiting for frames,
        // so the actions begun above are moved on right away.
        for (int i = 0; i < 9; i++)
            foreach (CharacterAdventureEntity fighter in teams) fighter.AdventureCheck();
    }
}
