namespace Orvane.Game.Entities.Crew;

/// <summary>A crew member on the player's own ship.</summary>
public sealed class CharacterMainEntity : CharacterEntity
{
    private const float FocusSeconds = 0.8f, PetSize = 0.6f, SmallestMove = 9.9999994e-11f;

    private SceneObject? currentPrestigeSceneObject;
    private bool isPointedAt;

    public OvMainCharacter? OvMainCharacter => Character as OvMainCharacter;

    /// <summary>A crew at work has no numbers over their heads. Who is looked at has, and who could learn something.</summary>
    protected override bool ShowsBars => isPointedAt || isSelected || (OvMainCharacter is { CanLevelUp: true } && BattleManager.Instance.currentBattle == null);

    protected override bool GoesVisiting => CurrentRoom is { isMainSceneEntity: true } && Character is { TrainingDesignId: 0 };

    /// <summary>Begins what the member is busy with. Its picture calls it whenever it appears.</summary>
    public override void Appear()
    {
        base.Appear();
        if (Character == null) return;
        BeginAbsence();
        ResetLevelUpAnimation();
        UpdateCharacterStatusAnim();
    }

    public override void Vanish()
    {
        base.Vanish();
        RemovePetEntities();
    }

    public override void UpdateUI()
    {
        base.UpdateUI();
        EnableObjects(true);
    }

    public override void OnPointer(PointerMoment moment)
    {
        base.OnPointer(moment);
        if (moment is not (PointerMoment.Enter or PointerMoment.Exit)) return;
        isPointedAt = moment == PointerMoment.Enter;
        EnableObjects(true);
    }

    /// <summary>The player has paid for the end of a merge.</summary>
    public void RushMerge()
    {
        if (Character != null) Character.AvailableDate = SharedManager.Instance.CurrentTime();
        MergeTimerExpired();
    }

    public override void MoveToWorldContainer(BatchingContainer batchingController)
    {
        if (Character is not { IsAvailable: true } || Object is not { } picture || !barContainer.Exists()) return;
        (hasMovedToWorld, lastWorldPosition) = (true, picture.Box.WorldPosition);
        bar?.MoveTo(batchingController.Bar, keepsWorldPlace: true);
        crewLevelFrame?.MoveTo(batchingController.CrewLevelFrameContainer, keepsWorldPlace: true);
        staminaBar?.MoveTo(batchingController.StaminaBar, keepsWorldPlace: true);
        barBackground?.MoveTo(batchingController.BarBackground, keepsWorldPlace: true);
    }

    public override void UpdateWorldObjectsPosition()
    {
        if (!hasMovedToWorld || isSelected || Object is not { } picture) return;
        Vector2 moved = picture.Box.WorldPosition - lastWorldPosition;
        if (moved.LengthSquared() < SmallestMove) return;
        lastWorldPosition += moved;
        Follow(bar, moved);
        Follow(crewLevelFrame, moved);
        Follow(staminaBar, moved);
        Follow(barBackground, moved);
    }

    public override void WearView(ItemDesign? itemDesign, ItemSubType subType)
    {
        base.WearView(itemDesign, subType);
        if (subType != ItemSubType.EquipmentPet || itemDesign == null || Object is not { Parent: { } layer }) return;
        if (!pet.Exists())
        {
            Image animal = layer.AddPicture($"{Object.Name}Pet", itemDesign.ImageSprite, "CharacterParts", 1);
            (animal.KeepsSize, animal.Box.Scale) = (true, new(itemDesign.AnimationId == 0 ? PetSize : 1));
            pet = animal.Object;
            petEntity = new();
            petEntity.ShowOn(pet);
        }
        petEntity!.SetItemDesignModel(itemDesign);
        petEntity.UpdateSprite();
        pet.Active = true;
        petEntity.animationGetPositionDelegate = GivePetCharPos;
        petEntity.ToggleAnimationState(PetEntity.AnimationState.Follow);
    }

    public override void BeginWander(float delay = 0)
    {
        base.BeginWander(delay);
        petEntity?.ToggleAnimationState(PetEntity.AnimationState.Follow);
    }

    public override void StopWander()
    {
        base.StopWander();
        petEntity?.ToggleAnimationState(PetEntity.AnimationState.Instant);
    }

    public override void RemoveDonatedCrew(bool destroy, RoomEntity? teleportTarget = null)
    {
        base.RemoveDonatedCrew(destroy, teleportTarget);
        if (OvMainCharacter is { } record) (shipEntity?.OvShip as OvMainShip)?.OvMainCharacters.Remove(record);
        MainSceneUIManager.Instance?.UpdateAllResourcePanels();
    }

    /// <summary>Two have become one: the camera looks, a curtain opens, and somebody steps out.</summary>
    protected override void MergeTimerExpired()
    {
        DestroyNotification();
        SetMergeState(false);
        if (Object is not { } figure) return;
        MainSceneController.Instance?.SetFocusTarget(figure, true, FocusSeconds, refocusOnShip: true);
        (figure.Alpha, shouldWander) = (0, false);
        if (figure.Stage.Templates.Has("CrewMergeCapsule"))
        {
            currentPrestigeSceneObject = figure.Stage.Templates.Create("CrewMergeCapsule", mergeImage?.Parent?.Parent);
            currentPrestigeSceneObject.Box.WorldPosition = figure.Box.WorldPosition;
            CrewMergeCapsule capsule = currentPrestigeSceneObject.Get<CrewMergeCapsule>()!;
            capsule.showCrewDelegate += ShowPrestigeCrew;
            capsule.animationEndedDelegate += CleanUpPrestigeAnimation;
            figure.After(1, () => currentPrestigeSceneObject.Get<Animator>()!["runAnimation"] = true);
            return;
        }
        ShowPrestigeCrew();
        CleanUpPrestigeAnimation();
    }

    private void ShowPrestigeCrew() => Object?.Fade(1, 0.2f);

    private void CleanUpPrestigeAnimation()
    {
        currentPrestigeSceneObject?.Destroy();
        (currentPrestigeSceneObject, shouldWander) = (null, true);
    }

    private Vector2 GivePetCharPos() => LocalPosition.ConvertToVector2() - new Vector2(0, (float)Grid.GRID_WIDTH / 2);

    private static void Follow(SceneObject? item, Vector2 moved)
    {
        if (item.Exists()) item.Box.Offset += moved;
    }
}
