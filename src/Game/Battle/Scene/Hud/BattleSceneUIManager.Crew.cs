using Orvane.Game.Battle.Crew;
using Orvane.Game.Entities.Crew;

namespace Orvane.Game.Battle.Scene.Hud;

/// <summary>The attacker's crew at the side. Whoever is chosen there gets the next order, as if they had been clicked on the ship.</summary>
public sealed partial class BattleSceneUIManager
{
    private const string CrewIsHidden = "CrewSidebarDisabled";

    public SceneObject crewSidebar = null!, crewPanel = null!;
    public ScrollList crewList = null!;
    public Image crewArrow = null!;

    /// <summary>Who joins later has no entry. Whoever is chosen on the ship comes into view here too.</summary>
    private void ShowCrew()
    {
        crewSidebar.Active = ShowsControls && Frames.CurrentBattle is not { IsAIBattle: true };
        CharacterBattleEntity[] crew = [.. attacker.characterEntities.OfType<CharacterBattleEntity>()];
        foreach (CharacterEntity member in uiShipEntity.characterEntities) member.touchAble = MayCommand;
        crewList.Show(crew, member => CrewPressed(member));
        Follow(() => SelectedMember, chosen =>
        {
            int index = Array.IndexOf(crew, chosen);
            if (index >= 0 && crewList.RowOf(index) == null) crewList.JumpTo(index);
        });
        Follow(() => Configuration.Instance.CrewSidebarDisabled, isHidden =>
        {
            crewPanel.Active = !isHidden;
            crewArrow.FlipY = !isHidden;
        });
    }

    private void Collapse()
    {
        Stage.Platform.Prefs.Set(CrewIsHidden, Configuration.Instance.CrewSidebarDisabled ? 0 : 1);
        Stage.Platform.Prefs.Save();
    }
}
