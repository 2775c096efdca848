using Orvane.Game.Battle.Scene;
using Orvane.Game.Battle.Scene.Effects;
using Orvane.Game.Battle.Service;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Model.Rules.Battle;

namespace Orvane.Game.Tests.Battle.Scene;

/// <summary>A player who goes from home into a fight and back, by clicks.</summary>
internal sealed class FightVisit
{
    private const int LongestFight = 240;

    private const float Step = 0.02f;

    /// <summary>From "attack" to the first moving picture.</summary>
    private const float LongestWait = 1;

    private readonly HomeVisit visit;
    private bool isShortened;

    /// <param name="prepare">What the player has when the game starts.</param>
    public FightVisit(Action<Player>? prepare = null, RestartingServer? server = null) =>
        visit = new(shipLevel: 3, prepare: prepare, server: server);

    public Bench Game => visit.Game;
    public Player Player => visit.Player;
    public BattleSceneController Scene => Game.Stage.Find<BattleSceneController>()!;
    public BattleFrameController Frames => Scene.Frames!;
    public OvBattle Battle { get; private set; } = null!;

    public T Ask<T>(Func<T> question) => visit.Ask(question);

    /// <summary>From the ship's bridge to the first frame, against a ship that the server finds.</summary>
    /// <param name="timeLimit">In frames; 0 leaves the server's.</param>
    public void FindOpponent(int timeLimit = 0)
    {
        isShortened = timeLimit > 0;
        Game.Click("mapButton");
        Game.Run(2);
        Game.Click("pvpButton");
        Game.Run(1);
        Game.Click("okButton"); // the hull isn't whole yet
        Game.RunUntilShown("matchmakingStartBattleButton");
        Game.Click("matchmakingStartBattleButton");
        float waited = 0;
        for (; Game.Stage.Find<BattleSceneController>() is not { Frames: not null }; waited += Step)
        {
            // The answer to the attack brings the battle's final record, and the scene binds it soon after.
            if (isShortened && Ask(() => BattleManager.Instance.currentBattle) is { } battle) battle.timeLimit = timeLimit;
            Game.Run(Step);
        }
        Assert.InRange(waited, 0, LongestWait);
        Begin();
    }

    /// <summary>Against a ship that strays on the map.</summary>
    public void Intercept(int marker)
    {
        Game.GoToBattle(marker);
        Begin();
    }

    private void Begin()
    {
        Game.RunUntilFight();
        Battle = Ask(() => BattleManager.Instance.currentBattle!);
    }

    public void Press(GameEntity entity)
    {
        Vector2 pixel = Scene.gameCamera.ToScreen(SceneBattleView.PlaceOf(entity));
        foreach (bool isDown in new[] { true, false })
        {
            Game.Stage.Pointer.Set(pixel, isDown);
            Game.Run(0.05f);
        }
    }

    /// <summary>Until the results are to be read. Whoever fights it again from its record must see the same end.</summary>
    public OutcomeType Finish()
    {
        BattleFrameController frames = Frames;
        double HullOf() => Math.Max(0, frames.attackingShipEntity!.Hp) / 100;
        Game.RunUntil(() => frames.Outcome != OutcomeType.Playing, LongestFight);
        BattleVerdict verdict = Ask(() =>
        {
            OvBattle record = Battle.Copy();
            record.Commands = frames.ManualCommandsString;
            return new BattleJudge().Judge(record);
        });
        if (!isShortened)
            Assert.Equal((frames.Outcome, frames.EndFrame, HullOf()), (verdict.Outcome, verdict.EndFrame, verdict.AttackingHp));
        Game.RunUntilShown("gameOverButton");
        Game.Run(2);
        return frames.Outcome;
    }

    public void GoHome()
    {
        Game.Click("gameOverButton");
        Game.RunUntilHome();
    }
}
