namespace Orvane.Game.Entities.Crew;

/// <summary>A crew member.</summary>
public partial class CharacterEntity : GameEntity
{
    /// <summary>Whoever stands here stands on the floor, not in it.</summary>
    private const double FloorHeight = 2;

    private Vector2Double position;

    /// <summary>A new record changes the figure too.</summary>
    public virtual OvCharacter? Character
    {
        get;
        set
        {
            field = value;
            CharacterUpdate();
            if (value is CharacterInterface) ResetLevelUpAnimation();
        }
    }

    /// <summary>Where the member stands; none for one who isn't placed.</summary>
    public virtual RoomEntity? CurrentRoom { get; set; }

    /// <summary>A room that made the member, and hears of the death.</summary>
    public RoomEntity? delegateRoomEntity;

    public PetEntity? petEntity;

    public override GameEntityType GameEntityType => GameEntityType.Character;
    public override int Id => Character?.CharacterId ?? 0;
    public override bool IsAlive { get; set; } = true;

    /// <summary>In hundredths, as the record keeps them.</summary>
    public override double Hp
    {
        get => Character?.Hp ?? 0;
        set
        {
            if (Character != null) Character.Hp = Math.Clamp(value, 0, Math.Max(0, MaxHp));
        }
    }

    public override double MaxHp => Character?.MaxHp ?? 0;

    /// <summary>Drawn in a menu.</summary>
    public virtual bool IsUI => false;

    /// <summary>As large as its parts are drawn.</summary>
    public override double Width => Parts.Select(part => part.StandardSprite?.Width ?? 0).DefaultIfEmpty().Max();

    public override double Height => Parts.Sum(part => part.StandardSprite?.Height ?? 0);

    /// <summary>On its ship, in the middle of the cell where it stands or walks.</summary>
    public override Vector2Double Position
    {
        get => position;
        set
        {
            position = value;
            PlacePicture();
        }
    }

    public override Vector2Double LocalPosition => new(Position.x, Position.y + FloorHeight);

    /// <summary>What the member does, and how it looks. The dead do nothing new.</summary>
    public CharacterStatus Status
    {
        get => Character?.characterStatus ?? CharacterStatus.Stand;
        set
        {
            if (!IsAlive || Character == null || Character.characterStatus == value) return;
            Character.characterStatus = value;
            UpdateCharacterStatusAnim();
        }
    }

    // From the left and the bottom edge of the ship.
    public virtual double XCoordinateShipRelative =>
        ((shipEntity?.Width ?? 0) * 0.5 + (shipEntity is { Scale.X: < 0 } ? -Position.x : Position.x)).RoundToDigits(2);

    public virtual double YCoordinateShipRelative => ((shipEntity?.Height ?? 0) * 0.5 + Position.y).RoundToDigits(2);

    private List<OvCharacterPart> Parts => Character?.CharacterParts ?? [];

    /// <summary>Binds the member to its record, its ship and its room.</summary>
    public virtual void SetCharacterEntity(ShipEntity? ship, RoomEntity? room, OvCharacter record)
    {
        Character = record;
        (shipEntity, CurrentRoom) = (ship, room);
        UpdateUI();
    }

    public override void Live(float seconds)
    {
        Wander(seconds);
        Answer(seconds);
        ShowTrainingGains();
    }

    public override void Appear()
    {
        EnableObjects(true);
        if (Character is CharacterInterface record) SetLevelUpIconState(record.CanLevelUp);
    }

    public override void Hide() => EnableObjects(false);

    /// <summary>Its bars may stand in layers that it shares, where nothing else takes them away.</summary>
    public override void Vanish()
    {
        if (hasMovedToWorld)
            foreach (SceneObject? part in WorldBars) part?.Destroy();
        ForgetFleet();
        StopWander();
    }

    public virtual void CharacterDie()
    {
        delegateRoomEntity?.CharacterDeath(this);
        SetControlState(false);
        DeactivateSuperPower();
        PlayDeathAnimation();
        if (accessory.Exists()) accessory.Active = false;
        shipEntity?.CharacterDie(this);
        IsAlive = false;
        if (barContainer.Exists()) barContainer.Active = false;
        Path = [];
    }

    /// <summary>Body and head burst. Who was still merging has only legs to lose.</summary>
    public virtual void PlayDeathAnimation()
    {
        HideWeapon();
        DestroyAllAnimations();
        StopAllPartAnimations();
        ApplyGroupColor();
        if (parts is not [var head, var body, var leg]) return;
        bool isShown = BattleController.Instance is not { CurrentBattleFrameController.frameSkipping: true };
        if (Character is { IsAvailable: true })
        {
            Burst(body, "BodyExplodeAnimation");
            Burst(head, "HeadExplodeAnimation");
        }
        else Burst(leg, "LegExplodeAnimation");
        leg.active = false;
        if (isShown) SoundManager.Instance.PlaySound("CharacterExplosion.ogg", Object!.Box.WorldPosition, isGlobal: false);

        void Burst(CharacterPartObject part, string name)
        {
            part.active = false;
            part.SetStateNew(false);
            if (!isShown) return;
            Vector2 place = part.Box.WorldPosition + new Vector2(0, (float)Grid.GRID_WIDTH / 2);
            Effect("CrewDeath", place, loops: false, endsWithPlay: true).Name = name;
        }
    }

    /// <summary>After the seconds the figure fades away.</summary>
    public void StartDestroyTimer(float time)
    {
        if (Object is not { } picture) return;
        picture.After(time, () => picture.Fade(0, 0.5f).Then(picture.Destroy));
    }

    /// <summary>An animation on the figure.</summary>
    protected SceneObject Effect(string key, Vector2 place, bool loops, bool endsWithPlay, Action? end = null) =>
        AnimationManager.Instance.CreateAnimationObjectNew(AnimationManager.Instance.GetAnimationByKey(key), "AnimationObjectNew", place, Object!, loops, endsWithPlay, end);
}
