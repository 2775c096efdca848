using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Entities.Crew.Menus;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Visuals.Core;
using Orvane.Game.Visuals.Crew;
using Orvane.Game.Visuals.Widgets.Followers;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Home.Crew.Merging;

/// <summary>Chooses the copy that a crew member learns from.</summary>
public sealed class CrewMergeSelectionPanel : MenuPanel<OvCharacter>
{
    private static readonly Color locked = new(0.5f, 0.5f, 0.5f);

    public Action<OvMainCharacter?>? consumeAction;
    public CharacterUIEntity? currentSelectedCharacterEntity;

    public SceneObject candidateCrewContainer = null!, candidateCrewSelector = null!, nobodyText = null!;
    public Button consumeButton = null!;

    protected override OvCharacter Sample => ShipManager.Instance.PlayerShip.OvMainCharacters[0];

    public override void ShowMenu()
    {
        base.ShowMenu();
        UpdateCandidateCrews();
    }

    public void UpdateCandidateCrews()
    {
        SharedManager.Instance.DestroyAllChildObjects(candidateCrewContainer);
        consumeButton.Interactable = false;
        CharacterUIEntity? first = null;
        foreach (OvMainCharacter copy in ShipManager.Instance.PlayerShip.OvMainCharacters.Where(copy => CrewGrowth.CanConsume(Subject, copy)))
        {
            CharacterUIEntity candidate = CharacterManager.Instance.CreateNonStandardCrew(null, candidateCrewContainer, copy, CrewInputEvent);
            first ??= candidate;
            if (!copy.IsFavourite) continue;
            CrewFigure figure = candidate.Figure!;
            foreach (CharacterPartObject part in figure.parts) SpriteRendererOverride.SetColor(part.Object, locked);
            Stage.Templates.Create("GenericCenterObject", figure.container).SetImageSprite(SpriteManager.GetSpriteByKey("FavouriteLock_On"));
        }
        nobodyText.Active = first == null;
        if (first != null) SelectCrew(first);
    }

    /// <summary>Who is chosen a second time shows their card.</summary>
    public void SelectCrew(CharacterUIEntity selectedCrew)
    {
        SoundManager.Instance.PlaySound("Click.ogg");
        consumeButton.Interactable = true;
        if (currentSelectedCharacterEntity?.Character?.CharacterId == selectedCrew.Character?.CharacterId)
        {
            selectedCrew.Figure?.OpenCrewStatsProfileMenu();
            return;
        }
        currentSelectedCharacterEntity = selectedCrew;
        candidateCrewSelector.Active = true;
        candidateCrewSelector.Get<FollowObject>()!.target = selectedCrew.Object;
    }

    public void CrewInputEvent(SceneObject crew, PointerMoment type, PointerEvent data)
    {
        if (type == PointerMoment.Click && EntityPicture.Of<CharacterUIEntity>(crew) is { } figure) SelectCrew(figure);
    }

    public void ConsumeButtonClicked()
    {
        SoundManager.Instance.PlaySound("Click.ogg");
        if (currentSelectedCharacterEntity?.Character is not { } copy) return;
        if (copy.IsFavourite)
        {
            AlertController.ShowAlert("Error".Translate(), "You cannot consume this crew because you have locked it as a favourite.".Translate(), true);
            return;
        }
        AlertController.ShowOptionPanel(ResearchManager.Instance.GetResearchDesignById(CrewGrowth.EnhancingResearch)?.ResearchName ?? "",
            "Are you sure you want to consume {0} to enhance {1}?".Translate(Describe(copy), Describe(Subject)), () =>
        {
            consumeAction?.Invoke(copy as OvMainCharacter);
            HandleClose();
        });
    }

    private static string Describe(OvCharacter member) => $"<color=yellow>{"Lv.".Translate()}{member.Level}</color> <color=lime>{member.CharacterName}</color>";
}
