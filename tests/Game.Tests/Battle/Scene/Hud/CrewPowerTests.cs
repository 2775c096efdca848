using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Scene;
using Orvane.Game.Battle.Scene.Hud;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Entities.Ship;

namespace Orvane.Game.Tests.Battle.Scene.Hud;

/// <summary>What the player sees of the crew in a fight, and the powers that they set free.</summary>
public sealed class CrewPowerTests
{
    private const int FullStop = 101, HullSnail = 1611;

    private readonly Bench game = Player.Aboard(FullStop).PlayAboard();

    [Fact]
    public void A_press_on_the_sign_over_somebody_uses_their_power()
    {
        game.GoToBattle();
        game.RunUntilFight();
        BattleSceneController scene = game.Stage.Find<BattleSceneController>()!;
        game.Click("viewPlayerShipButton");
        CharacterBattleEntity[] crew = [.. scene.attackingShipEntity!.characterEntities.OfType<CharacterBattleEntity>()];
        Assert.DoesNotContain(scene.defendingShipEntity!.characterEntities, static member => member.touchAble);
        CharacterBattleEntity? member = null;
        for (int i = 0; i < 60 && member == null; i++)
        {
            game.Run(0.5f);
            member = Array.Find(crew, static member => member.CanUsePowerNow);
        }
        Assert.NotNull(member);
        string sign = $"{member.Figure!.Object.Name}/{SignOf(member).Name}";

        // Only over whoever is chosen.
        Assert.False(SignOf(member).Active);
        game.Do(() => game.Stage.Find<BattleSceneUIManager>()!.CrewPressed(member!));
        game.Run(0.05f);
        Assert.Equal([member], crew.Where(static member => SignOf(member).Active));
        // Who is stunned can be told, and uses it afterwards.
        member.StunCount = 10;
        game.Run(0.05f);
        Assert.True(SignOf(member).Active);

        game.Click(sign);
        game.Run(0.1f);
        Assert.Contains(scene.Frames!.allBattleCommands,
            command => command.CommandType == BattleCommandType.UseSpecialPower && command.actor == member);
        // Who walks uses it when they arrive.
        for (int i = 0; i < 100 && !member.SpecialUsed; i++) game.Run(0.1f);
        Assert.True(member.SpecialUsed);
        Assert.False(SignOf(member).Active);

        // Whoever is struck shows it as long as it lasts.
        scene.Frames.replayPause = true;
        CrewBattleFigure figure = (CrewBattleFigure)crew[0].Figure!;
        crew[0].StunCount = 10;
        game.Run(0.05f);
        SceneObject stars = figure.stunAnimation!;
        crew[0].StunCount = 20;
        game.Run(0.05f);
        Assert.NotEqual(stars, figure.stunAnimation);
        crew[0].StunCount = 0;
        game.Run(0.05f);
        Assert.Null(figure.stunAnimation);

        // The ice rises once and stays, unless they are frozen again.
        crew[0].PauseCount = 100;
        game.Run(2);
        SceneObject ice = figure.freezeAnimation!;
        Assert.False(ice.Get<AnimationObjectNew>()!.animating);
        crew[0].PauseCount = 150;
        game.Run(0.05f);
        Assert.NotEqual(ice, figure.freezeAnimation);
        crew[0].PauseCount = 0;
        game.Run(0.05f);
        Assert.Null(figure.freezeAnimation);

        // A pet lies down when its owner does.
        game.Do(() =>
        {
            figure.WearView(Lookups.Current.Find<ItemDesign>(HullSnail), ItemSubType.EquipmentPet);
            scene.Frames.View.Died(crew[0]);
        });
        game.Run(0.5f);
        Assert.Equal(180, figure.pet!.Box.Rotation);
        game.Do(() => scene.Frames.View.Revived(crew[0]));
        game.Run(0.5f);
        Assert.Equal(0, figure.pet.Box.Rotation);
    }

    [Fact]
    public void Nobody_hides_behind_somebody()
    {
        game.GoToBattle();
        game.RunUntilFight();
        BattleSceneController scene = game.Stage.Find<BattleSceneController>()!;
        scene.Frames!.replayPause = true;
        CharacterBattleEntity[] crew = [.. scene.attackingShipEntity!.characterEntities.OfType<CharacterBattleEntity>().Take(2)];
        CharacterBattleEntity host = crew[0], guest = crew[1];
        foreach (CharacterBattleEntity member in crew) SignOf(member).Active = true;
        game.Run(0.02f);
        Vector2[] before = Signs();
        game.Run(0.5f);
        Assert.Equal(before, Signs());
        game.Do(() =>
        {
            RoomBattleEntity room = host.CurrentRoom!;
            // To the other half of the room, where the sign stands on the other side.
            host.Position += new Vector2Double(2 * (room.LocalPosition.x - host.LocalPosition.x), 0);
            guest.CurrentRoom!.CharacterLeave(guest);
            guest.CurrentRoom = room;
            room.CharacterEnter(guest);
            guest.Position = host.Position;
        });
        // Numbers and signs make room for each other, but none leaps away from who reads or presses it.
        game.Run(0.02f);
        Assert.All(before.Zip(Signs()), static places => Assert.True(Vector2.Distance(places.First, places.Second) < 5));
        game.Run(0.5f);
        Assert.True(Math.Abs(guest.Figure!.Box.Position.X - host.Figure!.Box.Position.X) > 10);
        Assert.NotEqual(guest.Figure.barText!.Box.Offset, host.Figure.barText!.Box.Offset);

        game.Do(() => guest.CurrentRoom!.CharacterLeave(guest));
        game.Run(0.5f);
        Assert.Equal(host.LocalPosition.ConvertToVector2(), host.Figure.Box.Position);

        Vector2[] Signs() => [.. crew.SelectMany(static member => new[] { member.Figure!.barText!.Box.Offset, SignOf(member).Box.Offset })];
    }

    [Fact]
    public void Friend_and_foe_can_be_told_apart_without_red_and_green()
    {
        game.GoToBattle();
        game.RunUntilFight();
        BattleSceneController scene = game.Stage.Find<BattleSceneController>()!;
        Assert.Equal((true, false), (HasPlate(scene.attackingShipEntity!), HasPlate(scene.defendingShipEntity!)));

        static bool HasPlate(ShipEntity ship) =>
            ship.characterEntities.Select(static member => member.Figure!.crewLevelFrame!.Find("Plate")!.Active).Distinct().Single();
    }

    private static SceneObject SignOf(CharacterBattleEntity member) => ((CrewBattleFigure)member.Figure!).powerButton!;
}
