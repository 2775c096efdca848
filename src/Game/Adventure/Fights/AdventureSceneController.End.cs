using Orvane.Game.Battle.Scene.Results;
using Orvane.Game.Entities.Crew.Adventure;
using Orvane.Game.Net.Account;
using Orvane.Model.Rules.Battle;

namespace Orvane.Game.Adventure.Fights;

/// <summary>From the start of the fight to its report. The server is told who was chosen, and at the end what they have done.</summary>
public sealed partial class AdventureSceneController
{
    /// <summary>The last words fade before the way home begins.</summary>
    private const float HomeDelay = 0.6f;

    private bool hasEnded;

    /// <summary>Empty until the fight begins.</summary>
    private string[] chosen = [];

    /// <summary>Who was chosen, and then what the player has decided in the fight.</summary>
    private string ManualCommandsString => BattleCommands.Write([.. chosen, .. Fight.Turns.Select(static turn => turn.Serialize())]);

    public string? PriceOfClosing => !hasEnded && Fight.BattleCharacterEntities.Count > 0 && !HeartbeatManager.Instance.IsAtRest
        ? "This fight breaks off. Once a day you can begin it again, after that it counts as a retreat.".Translate() : null;

    public void StartAdventure()
    {
        foreach (CharacterAdventureEntity member in Fight.selectedCharacterEntities) member.IsAlive = true;
        Run(Fight.Run());
    }

    public void SendCrewSelectionManualCommandToServer()
    {
        chosen = [.. Fight.selectedCharacterEntities.Select(static (member, index) =>
            $"""<Command Index="{index}" CommandType="{BattleCommandType.SelectCharacter}" Frame="0" CharacterId="{member.Id}" />""")];
        if (Battles.currentBattle is { } battle) Battles.SendCommandsToServer(battle.BattleId, ManualCommandsString);
    }

    /// <summary>Shows how it went while the server books it. The player leaves when both are done.</summary>
    public void FinalizeBattle(OutcomeType outcome)
    {
        if (hasEnded) return;
        hasEnded = true;
        uiManager.HideFight();
        if (Battles.currentBattle is not { } battle)
        {
            GoToScene(GameSceneName.MainScene);
            return;
        }
        battle.OutcomeType = outcome;
        EndPhase phase = new(Leave);
        phase.StartFinalizeBattle();
        // Whoever leaves before the fight has taken nobody along, and reads of no defeat.
        bool hasBegun = Fight.BattleCharacterEntities.Count > 0;
        ILookup<bool, OvCharacter> crew = (hasBegun ? Fight.selectedCharacterEntities : [])
            .ToLookup(static member => member.IsAlive, static member => member.Character!);
        ShowEnd(battle, hasBegun ? outcome : OutcomeType.AttackerRetreated, crew, phase);
        if (outcome == OutcomeType.AttackerWon && Battles.missionEvent is { } step) MissionManager.Instance.CompleteMissionEvent(step);
        Book(battle, crew[true], phase);
    }

    /// <param name="crew">Those who still stand, and those who don't.</param>
    private static void ShowEnd(OvBattle battle, OutcomeType outcome, ILookup<bool, OvCharacter> crew, EndPhase phase) =>
        new BattleEnd(battle, outcome, IsReplay: false, () =>
        {
            if (phase.finalizing) AlertController.ToggleTransitionScreen(true, "", "Syncing Data...".Translate());
            phase.Tap();
        })
        {
            // Guests of the fleet go back to it.
            Survivors = [.. crew[true].Where(static member => !member.IsBorrowedCrew)],
            Fallen = [.. crew[false].Where(static member => !member.IsBorrowedCrew)],
            Phase = phase,
            Call = "ALL CREW ARE KIA, LETS REGROUP AND TRY AGAIN!",
            Cause = outcome switch
            {
                OutcomeType.AttackerRetreated => "You left before it began.".Translate(),
                OutcomeType.Draw => "Everybody is too tired to go on. Nobody has won.".Translate(),
                _ => null,
            },
        }.Show();

    private void Book(OvBattle battle, IEnumerable<OvCharacter> standing, EndPhase phase) =>
        Battles.FinaliseMission(battle, ManualCommandsString, string.Join(',', standing.Select(static member => member.CharacterId)),
            this.WhileHere(_ =>
            {
                My.Ship.InitializeShip();
                phase.SyncEnd();
            }));

    /// <summary>After a won mission its people speak before the player goes home.</summary>
    private void Leave()
    {
        AlertController.ToggleTransitionScreen(false);
        if (Battles.currentBattle?.OutcomeType != OutcomeType.AttackerWon
            || Battles.missionEvent is not { EndDescriptionTexts: { Count: > 0 } texts }
            || BattleStoryPanel.Open(new BattleStory(texts, () => Object.After(HomeDelay, GoHome))) == null)
            GoHome();

        void GoHome() => GoToScene(GameSceneName.MainScene);
    }
}
