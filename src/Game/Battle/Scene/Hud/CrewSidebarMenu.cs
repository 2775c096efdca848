using Orvane.Game.Battle.Crew;

namespace Orvane.Game.Battle.Scene.Hud;

/// <summary>
/// The attacker's crew, below their ship's plate. Whoever is chosen there gets the next command, as if they had been clicked on the ship.
/// </summary>
public sealed class CrewSidebarMenu : Component
{
    private const string CrewIsHidden = "CrewSidebarDisabled";

    private SceneObject crewPanel = null!;
    private ScrollList crewList = null!;
    private Image crewArrow = null!;

    private BattleSceneUIManager Display => Object.GetAbove<BattleSceneUIManager>()!;

    /// <summary>Those who join later have no entry. Whoever is chosen on the ship comes into view here too.</summary>
    public void Reload(IEnumerable<CharacterBattleEntity> members)
    {
        CharacterBattleEntity[] crew = [.. members];
        crewList.Show(crew, Display.CrewPressed);
        Follow(() => Display.SelectedMember, chosen =>
        {
            int index = Array.IndexOf(crew, chosen);
            if (index >= 0 && crewList.RowOf(index) == null) crewList.JumpTo(index);
        });
        Follow(static () => Configuration.Instance.CrewSidebarDisabled, isHidden =>
        {
            crewPanel.Active = !isHidden;
            crewArrow.FlipY = !isHidden;
        });
    }

    private void Collapse()
    {
        Stage.Platform.Prefs.Set(CrewIsHidden, Configuration.Instance.CrewSidebarDisabled ? 0 : 1);
        PlayerPrefsHelper.Save();
    }
}
