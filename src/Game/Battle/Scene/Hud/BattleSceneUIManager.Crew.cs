using Orvane.Game.Battle.Crew;

namespace Orvane.Game.Battle.Scene.Hud;

/// <summary>The attacker's crew at the side. Whoever is chosen there gets the next order, as if they had been clicked on the ship.</summary>
public sealed partial class BattleSceneUIManager
{
    private const string CrewIsHidden = "CrewSidebarDisabled";

    public SceneObject crewSidebar = null!, crewPanel = null!;
    public ScrollList crewList = null!;
    public Image crewArrow = null!;

    /// <summary>Told who was chosen at the side.</summary>
    public Action<CharacterBattleEntity>? CrewChosen { get; set; }

    /// <summary>The crew member who gets the player's next order.</summary>
    public CharacterBattleEntity? SelectedMember { get; set; }

    public SceneObject? selectedCrew => SelectedMember?.Object;

    private void ShowCrew()
    {
        crewSidebar.Active = Frames.CurrentBattle is not { IsAIBattle: true };
        Follow<CharacterBattleEntity>(() => [.. attacker.characterEntities.OfType<CharacterBattleEntity>()], crew => crewList.Show(crew, Choose));
        Follow(() => Configuration.Instance.CrewSidebarDisabled, isHidden =>
        {
            crewPanel.Active = !isHidden;
            crewArrow.FlipY = !isHidden;
        });

        void Choose(CharacterBattleEntity member)
        {
            if (member.IsAlive && MayCommand) CrewChosen?.Invoke(member);
        }
    }

    private void Collapse()
    {
        Stage.Platform.Prefs.Set(CrewIsHidden, Configuration.Instance.CrewSidebarDisabled ? 0 : 1);
        Stage.Platform.Prefs.Save();
    }
}
