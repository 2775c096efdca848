using Orvane.Game.Battle.Crew;

namespace Orvane.Game.Battle.Scene.Hud;

/// <summary>
/// The attacker's crew, below their ship's plate. Whoever is chosen there gets the next command, as if they had been clicked on the ship.
/// </summary>
public sealed class CrewSidebarMenu : Component
{
    private const string CrewIsHidden = "CrewSidebarDisabled";
    private const float ScrollSeconds = 0.25f;

    private SceneObject crewPanel = null!;
    private ScrollList crewList = null!;
    private Image crewArrow = null!;

    /// <summary>Chosen in the list itself, which then stays where it is.</summary>
    private CharacterBattleEntity? chosenHere;

    private BattleSceneUIManager Display => Object.GetAbove<BattleSceneUIManager>()!;

    /// <summary>Those who join later have no entry. Whoever is chosen on the ship comes to the middle of the list.</summary>
    public void Reload(IEnumerable<CharacterBattleEntity> members)
    {
        CharacterBattleEntity[] crew = [.. members];
        crewList.Show(crew, Choose);
        Follow(() => Display.SelectedMember, chosen =>
        {
            int index = Array.IndexOf(crew, chosen);
            if (index >= 0 && chosen != chosenHere) ShowInMiddle(index);
            chosenHere = null;
        });
        Follow(static () => Configuration.Instance.CrewSidebarDisabled, isHidden =>
        {
            crewPanel.Active = !isHidden;
            crewArrow.FlipY = !isHidden;
        });
    }

    private void Choose(CharacterBattleEntity member)
    {
        Display.CrewPressed(member);
        chosenHere = Display.SelectedMember;
    }

    private void ShowInMiddle(int index)
    {
        float from = crewList.Scroll.Y;
        float to = crewList.StartOf(index) - (crewList.Box.Size.Y - crewList.RowHeight) / 2;
        Stage.Tweens.StopAll(crewList.Object);
        Stage.Tweens.Change(crewList.Object, ScrollSeconds, share => crewList.Scroll = new(0, float.Lerp(from, to, share))).With(Ease.In);
    }

    private void Collapse()
    {
        Stage.Platform.Prefs.Set(CrewIsHidden, Configuration.Instance.CrewSidebarDisabled ? 0 : 1);
        PlayerPrefsHelper.Save();
    }
}
