using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Scene.Results;
using Orvane.Game.Entities.Crew;

namespace Orvane.Game.Battle.Scene.Hud;

/// <summary>What the player sees when the battle is over.</summary>
public sealed partial class BattleSceneUIManager
{
    /// <summary>Who has fought on the player's side: those with a post, who are the player's own.</summary>
    private IEnumerable<CharacterEntity> Fighters => uiShipEntity.characterEntities.Where(static member => member is CharacterBattleEntity
    {
        CurrentRoom: not null, Character: { IsBorrowedCrew: false, IsAvailable: true, CharacterDesign: { } design },
    } && ((CharacterDesignFlagType)design.Flags).HasFlag(CharacterDesignFlagType.IsCrew));

    /// <summary>Tells how it has ended. The action leads home.</summary>
    public void ShowEnd(OutcomeType outcome, Action home)
    {
        battleUILayer.Active = false;
        ILookup<bool, OvCharacter> crew = Fighters.ToLookup(static member => member.IsAlive, static member => member.Character!);
        new BattleEnd(Frames.CurrentBattle!, outcome, IsReplay, home) { Survivors = [.. crew[true]], Fallen = [.. crew[false]] }.Show();
    }

    /// <summary>A lost battle may bring an offer.</summary>
    public void ShowDefeatGift(int battleID, bool isWin, OutcomeType outcomeType) => Pending.Note();
}
