using Orvane.Game.Entities.Crew.Menus;

namespace Orvane.Game.Home.Crew.Merging;

/// <summary>Two of a kind meet, and one is left who knows more.</summary>
public sealed class CrewMergeTransition : MenuPanel<CrewMerge>
{
    private const float PauseSeconds = 0.5f, LightSeconds = 3, FadeSeconds = 1;

    public Image background = null!;
    public SceneObject crewMergePanel = null!, characterLayer = null!, character1Target = null!, character2Target = null!;

    /// <summary>Runs when the panel closes.</summary>
    public Action? closeAction;

    private CharacterUIEntity? consumingCharacterEntity, consumedCharacterEntity;

    protected override CrewMerge Sample =>
        new(My.Ship.OvMainCharacters[0], My.Ship.OvMainCharacters[0]);

    public override void ShowMenu()
    {
        (OvCharacter member, OvCharacter copy) = Subject;
        if (SceneViewManager.Instance.CurrentOvBackground?.BackgroundSprite is { } sky) background.SetPicture(sky);
        base.ShowMenu();
        SharedManager.Instance.DoFadePanel(crewMergePanel, 1, FadeSeconds, zeroAlpha: true);
        OvCharacter before = member.DeepCopy();
        before.BoostLevel = 0;
        consumingCharacterEntity = Walkers.Enter(characterLayer, before, -1);
        consumedCharacterEntity = Walkers.Enter(characterLayer, copy, 1);
        Walkers.Walk(consumingCharacterEntity, character1Target)
            .Then(() => Walkers.Walk(consumedCharacterEntity, character2Target)
                .Then(() => Object.After(PauseSeconds, StartConsumeAnimation)));
    }

    public void StartConsumeAnimation()
    {
        consumedCharacterEntity?.CharacterDie();
        Object.After(PauseSeconds, CompleteAnimation);
    }

    public void CompleteAnimation()
    {
        consumingCharacterEntity?.Figure?.TintToWhite(true);
        consumedCharacterEntity?.Object?.Fade(0, PauseSeconds);
        Object.After(LightSeconds, BeginCloseAnimation);
    }

    public void BeginCloseAnimation()
    {
        crewMergePanel.Alpha = 0;
        Object.After(FadeSeconds, HandleClose);
    }

    public override void HandleClose()
    {
        base.HandleClose();
        Action? told = closeAction;
        closeAction = null;
        told?.Invoke();
    }
}
