using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Crew.Adventure;
using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Net.Account;

namespace Orvane.Game.Adventure.Fights;

/// <summary>Shows the fight as its rules tell it.</summary>
public sealed partial class AdventureSceneController
{
    private const float WalkSeconds = 0.5f, LeaveSeconds = 1, ArriveSeconds = 1, RoadSpeed = 90;

    /// <summary>In front of all lines, for those who strike and are struck.</summary>
    public SceneObject actionLayer = null!;

    private bool isOnTheRoad;

    /// <summary>While the crew walk on, the land passes them.</summary>
    protected override void Update()
    {
        // Whoever has gone on on another device has left this fight.
        if (HeartbeatManager.Instance.IsAtRest) StopRoutines();
        if (!isOnTheRoad) return;
        Pass(landscape, RoadSpeed / 3);
        Pass(ground, RoadSpeed);

        void Pass(Image picture, float speed)
        {
            SceneObject road = picture.Object.Parent!;
            float width = picture.Box.Size.X;
            float x = road.Box.Offset.X - speed * Fight.battleSpeed * Stage.Clock.Delta;
            road.Box.Offset = road.Box.Offset with { X = x <= -width ? x + width : x };
        }
    }

    private sealed class SceneStage(AdventureSceneController scene) : GroundStage
    {
        private AdventureSceneUIManager Display => scene.uiManager;

        public override float Milliseconds => scene.Stage.Clock.Delta * 1000;

        public override CharacterAdventureEntity AddEnemy(OvBattleCharacter enemy, int line, bool isBoss) =>
            scene.AddEnemy(enemy, line, isBoss, scene.battleLines[line].enemySpawnSlot);

        public override void ShowWave(IReadOnlyList<CharacterAdventureEntity> fallen, int left, Action done)
        {
            foreach (CharacterAdventureEntity member in fallen) member.Object?.Fade(0, LeaveSeconds);
            Display.controlPanel.waveText.Value = $"{"Waves Left".Translate()}: {left}";
            scene.isOnTheRoad = !scene.place.Active;
            scene.Object.After(fallen.Count > 0 ? LeaveSeconds : 0, () =>
            {
                foreach (CharacterAdventureEntity member in fallen) member.Object?.Destroy();
                for (int i = 0; i < scene.battleLines.Length; i++)
                    if (scene.Fight.Lines[i].enemySlotEntity is { Object: { } enemy })
                        Slide(enemy, scene.battleLines[i].enemyStartSlot, ArriveSeconds);
                scene.Object.After(ArriveSeconds, () =>
                {
                    scene.isOnTheRoad = Display.inputLock = false;
                    done();
                });
            });
        }

        public override void BeginTurn(CharacterAdventureEntity member)
        {
            CrewAdventureFigure figure = member.AdventureFigure!;
            figure.SetCharacterPartBorderColor(CharacterPartBorderColor.Yellow);
            figure.SetGroundCircleColor(ColorHelper.Yellow);
            figure.ApplyGroupColor();
        }

        public override void ShowOwnDecision(CharacterAdventureEntity member) => Display.ShowOwnDecision(member);

        public override void AskForCommand(CharacterAdventureEntity member) => Display.ShowCommands(member);

        public override void EndTurn(CharacterAdventureEntity member)
        {
            member.AdventureFigure?.ResetColors();
            Display.ShowEverybody();
        }

        public override void MoveCharacterToSlot(CharacterAdventureEntity member, int line, GroundSpot spot, Action done)
        {
            float seconds = WalkSeconds / scene.Fight.battleSpeed;
            // Not before the last step: what comes next may put the figure into another layer.
            if (member.Object is { } figure)
                Slide(figure, scene.battleLines[line].SlotOf(member.adventureTeam, spot), seconds).Then(done).OrElse(GoOn);
            else scene.Object.After(seconds, done);

            void GoOn()
            {
                if (scene.Exists()) done();
            }
        }

        public override Action PrepareEntitiesForCombatAction(CharacterAdventureEntity attacker, CharacterAdventureEntity target)
        {
            SceneObject? place = target.Object?.Parent;
            foreach (SceneObject? figure in (ReadOnlySpan<SceneObject?>)[target.Object, attacker.Object])
                figure?.MoveTo(scene.actionLayer, keepsWorldPlace: true);
            return () =>
            {
                if (target.Object is { } figure && figure.Exists() && place.Exists()) figure.MoveTo(place, keepsWorldPlace: true);
            };
        }

        public override void Announce(CharacterAdventureEntity caster, Action done) => Display.DisplayAbilityAnimationScreen(caster, done);

        public override void ShowEffect(CharacterAdventureEntity caster, CharacterAdventureEntity target)
        {
            if (caster.Character!.CharacterDesign!.SpecialAbilityType == SpecialAbilityType.Freeze) target.AdventureFigure?.Freeze();
            else if (target.Object is { } figure && AnimationManager.Instance.GetAnimationByKey("PoisonGas") is { } gas)
                AnimationManager.Instance.CreateAnimationObject(gas, "AnimationObject", figure.Box.WorldPosition, scene.actionLayer,
                    destroy: true).Name = $"{caster.Object?.Name}PoisonGasAbilityEffect";
        }

        public override void ShowMember(CharacterAdventureEntity member) => Display.ShowCard(member);

        public override void End(OutcomeType outcome) => scene.FinalizeBattle(outcome);

        private static Tween Slide(SceneObject figure, SceneObject slot, float seconds)
        {
            figure.MoveTo(slot, keepsWorldPlace: true);
            return figure.Slide(default, seconds).With(Ease.Linear);
        }
    }
}
