namespace Orvane.Game.Battle.Scene.Hud;

/// <summary>What the player sees when the battle is over.</summary>
public sealed partial class BattleSceneUIManager
{
    /// <summary>Tells how it has ended, and after a won mission how its story goes on. The action leads home, also when nothing can be shown.</summary>
    public void ShowEnd(OutcomeType outcome, Action home)
    {
        OvBattle battle = Frames.CurrentBattle!;
        battleUILayer.Active = false;
        CharacterBattleEntity[] crew = [.. uiShipEntity.characterEntities.OfType<CharacterBattleEntity>().Where(static member => member is
            { CurrentRoom: not null, Character: { IsBorrowedCrew: false, IsAvailable: true, CharacterDesign: { } design } } && ((CharacterDesignFlagType)design.Flags).HasFlag(CharacterDesignFlagType.IsCrew))];
        BattleEnd end = new(battle, outcome, IsReplay, () => TellStory(outcome, home))
        {
            Survivors = [.. crew.Where(static member => member.IsAlive).Select(static member => member.Character!)],
            Fallen = [.. crew.Where(static member => !member.IsAlive).Select(static member => member.Character!)],
        };
        if (end.Show() == null) home();
    }

    /// <summary>A lost battle may bring an offer.</summary>
    public void ShowDefeatGift(int battleID, bool isWin, OutcomeType outcomeType) => Pending.Note();

    private void TellStory(OutcomeType outcome, Action home)
    {
        List<string> texts = !IsReplay && outcome == OutcomeType.AttackerWon ? BattleManager.Instance.missionEvent?.EndDescriptionTexts ?? [] : [];
        if (texts.Count == 0 || BattleStoryPanel.Open(new BattleStory(texts, home)) == null) home();
    }
}
