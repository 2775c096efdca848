using Orvane.Game.Visuals.Crew;
using Orvane.Game.Visuals.Effects;

namespace Orvane.Game.Entities.Crew.Figures;

/// <summary>A crew member as it is seen at home: with a pet, and with its bars in layers that the whole crew shares.</summary>
public sealed class CrewHomeFigure : CrewFigure
{
    /// <summary>Squared. Nobody would see less.</summary>
    private const float SmallestMove = 9.9999994e-11f;

    private SceneObject? currentPrestigeSceneObject;
    private Text? nameText;
    private bool isPointedAt;

    /// <summary>It hangs in a layer that the whole crew shares.</summary>
    public override SceneObject? TouchableSign => crewLevelFrame;

    public override void OnPointer(PointerMoment moment)
    {
        base.OnPointer(moment);
        if (moment is not (PointerMoment.Enter or PointerMoment.Exit)) return;
        isPointedAt = moment == PointerMoment.Enter;
        if (nameText != null) return;
        nameText = CrewBuilder.AddName(Object);
        // The sign of whoever is chosen has it, too.
        Follow(() => isPointedAt && !Member.isSelected ? Record?.CharacterName ?? "" : "", ShowName);
    }

    private void ShowName(string name)
    {
        SceneObject plate = nameText!.Object.Parent!;
        plate.Active = name.Length > 0;
        nameText.Value = name;
        plate.Box.Size = plate.Box.Size with { X = ((IContent)nameText).Measure(0).Preferred + 6 };
    }

    public override void MoveToWorldContainer(BatchingContainer batchingController)
    {
        if (Record is not { IsAvailable: true } || !barContainer.Exists()) return;
        hasMovedToWorld = true;
        lastWorldPosition = Box.WorldPosition;
        bar?.MoveTo(batchingController.Bar, keepsWorldPlace: true);
        crewLevelFrame?.MoveTo(batchingController.CrewLevelFrameContainer, keepsWorldPlace: true);
        staminaBar?.MoveTo(batchingController.StaminaBar, keepsWorldPlace: true);
        barBackground?.MoveTo(batchingController.BarBackground, keepsWorldPlace: true);
    }

    public override void UpdateWorldObjectsPosition()
    {
        if (!hasMovedToWorld || Member.isSelected) return;
        Vector2 moved = Box.WorldPosition - lastWorldPosition;
        if (moved.LengthSquared() < SmallestMove) return;
        lastWorldPosition += moved;
        Follow(bar, moved);
        Follow(crewLevelFrame, moved);
        Follow(staminaBar, moved);
        Follow(barBackground, moved);
    }

    /// <summary>Only the legs are left, with nothing above them.</summary>
    public override void Die()
    {
        base.Die();
        if (accessory.Exists()) accessory.Active = false;
        EnableObjects(false);
    }

    /// <summary>A member who is at a post already goes on with what it does there.</summary>
    public override void ShowGears()
    {
        base.ShowGears();
        if (Member.CurrentRoom != null) Member.InitializeAnimation();
    }

    public override void WearView(ItemDesign? itemDesign, ItemSubType subType)
    {
        base.WearView(itemDesign, subType);
        if (subType == ItemSubType.EquipmentPet && itemDesign != null) KeepPet(itemDesign);
    }

    /// <summary>Two have become one: the camera looks, a curtain opens, and somebody steps out.</summary>
    public override void MergeTimerExpired()
    {
        SetMergeState(false);
        GameController.CurrentUIManager?.LookAt(Object);
        Object.Alpha = 0;
        (Member as CharacterMainEntity)?.shouldWander = false;
        // Beside the member, who can't be seen yet.
        currentPrestigeSceneObject = Stage.Templates.Create("CrewMergeCapsule", Object.Parent);
        currentPrestigeSceneObject.Box.WorldPosition = Box.WorldPosition;
        CrewMergeCapsule capsule = currentPrestigeSceneObject.Get<CrewMergeCapsule>()!;
        capsule.showCrewDelegate += ShowPrestigeCrew;
        capsule.animationEndedDelegate += CleanUpPrestigeAnimation;
        Object.After(1, () => currentPrestigeSceneObject.Get<Animator>()!["runAnimation"] = true);
    }

    protected override void Start() => FollowAbsence();

    protected override void Appear()
    {
        base.Appear();
        // The arm comes down with what it holds. Head and legs go on with what they do.
        if (parts is [_, var body, _]) body.ShowStandard();
    }

    private void ShowPrestigeCrew() => Object.Fade(1, 0.2f);

    private void CleanUpPrestigeAnimation()
    {
        currentPrestigeSceneObject?.Destroy();
        currentPrestigeSceneObject = null;
        if (Member is not CharacterMainEntity member) return;
        member.shouldWander = true;
        member.BeginWander();
    }

    private static void Follow(SceneObject? item, Vector2 moved)
    {
        if (item.Exists()) item.Box.Offset += moved;
    }
}
