using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Entities.Crew.Menus;
using Orvane.Game.Home.Scene;

namespace Orvane.Game.Home.Crew.Merging;

/// <summary>Two veterans give a farewell party. Whoever will clean up is aboard already.</summary>
public sealed class CrewMergeSceneController : CanvasSceneController<CrewMergeSceneController, CrewMerge>
{
    private const float FadeSeconds = 1, CurtainDelay = 1, LastLook = 3;
    private const int Hearts = 4;
    private const float HeartPause = 0.1f, HeartSeconds = 0.75f, HeartRise = 20;

    public SceneObject crewMergePanel = null!, characterLayer = null!, character1Target = null!, character2Target = null!;
    public Image background = null!;
    public Button crewMergeSkipButton = null!;

    private CharacterUIEntity? character1Entity, character2Entity;

    protected override CrewMerge Sample =>
        new(My.Ship.OvMainCharacters[0], My.Ship.OvMainCharacters[1]);

    protected override void Start()
    {
        if (SceneViewManager.Instance.CurrentOvBackground?.BackgroundSprite is { } sky) background.SetPicture(sky);
        StartMergeAnimation();
    }

    /// <summary>Called by the skip button, and at the end of the party.</summary>
    public void ReturnToMainScene()
    {
        SoundManager.Click();
        HomeScene.Return();
    }

    public override void HandleEscapeButtonPress() => crewMergeSkipButton.TryClick();

    private void StartMergeAnimation()
    {
        SharedManager.Instance.DoFadePanel(crewMergePanel, 1, FadeSeconds, zeroAlpha: true);
        CharacterUIEntity one = character1Entity = Walkers.Enter(characterLayer, Subject.consumingCharacter, -1);
        CharacterUIEntity other = character2Entity = Walkers.Enter(characterLayer, Subject.consumedCharacter, 1);
        character1Target.Box.Position = new(-one.Object!.Box.Size.X / 2, 0);
        character2Target.Box.Position = new(other.Object!.Box.Size.X / 2, 0);
        Walkers.Walk(one, character1Target).Then(() => Walkers.Walk(other, character2Target).Then(StartHeartsAnimations));
    }

    private void StartHeartsAnimations()
    {
        for (int i = 0; i < Hearts; i++) Object.After(i * HeartPause, () =>
        {
            SceneObject heart = Play("Character-combine-animation1",
                float.Lerp(character1Target.Box.Position.X, character2Target.Box.Position.X, Random.Shared.NextSingle()), 0);
            heart.Slide(heart.Box.Offset + new Vector2(0, HeartRise), HeartSeconds);
        });
        Object.After(CurtainDelay, () => CreateShieldAnimation(CreateEgg));
    }

    private void CreateShieldAnimation(Action endAction) => Play("characters-combine-animation2", Middle, 0, endAction);

    /// <summary>Shows the cake that is left when the party is over.</summary>
    private void CreateEgg()
    {
        SceneObject cake = Stage.Templates.Create("GenericCenterObject", characterLayer);
        cake.Get<Image>()!.SetImageSprite(SpriteManager.GetSpriteByKey("CharactersBreedingTube"));
        cake.Box.Position = new(Middle, 0);
        foreach ((CharacterUIEntity? figure, int side) in new[] { (character1Entity, -1), (character2Entity, 1) })
        {
            if (figure?.Figure is not { } shown) continue;
            foreach (CharacterPartObject part in shown.parts)
                Play("Fire2", shown.Box.Position.X + (side * shown.Box.Size.X / 2), part.Box.Position.Y);
            shown.Object.Destroy();
        }
        Object.After(LastLook, ReturnToMainScene);
    }

    private float Middle => (character1Target.Box.Position.X + character2Target.Box.Position.X) / 2;

    private SceneObject Play(string key, float x, float y, Action? ended = null)
    {
        SceneObject played = AnimationManager.Instance.CreateAnimationObject(AnimationManager.Instance.GetAnimationByKey(key),
            "AnimationObject", default, characterLayer, destroy: true, endAction: ended);
        played.Box.Position = new(x, y);
        return played;
    }
}
