namespace Orvane.Game.Battle.Crew;

/// <summary>A crew member in a battle.</summary>
public sealed partial class CharacterBattleEntity : CharacterEntity
{
    /// <summary>The ship that the member is on, and the other one's when it boards.</summary>
    public ShipBattleEntity? currentShip;

    /// <summary>Where it was when the battle began.</summary>
    public RoomBattleEntity? OriginRoom { get; set; }

    public new RoomBattleEntity? CurrentRoom { get => base.CurrentRoom as RoomBattleEntity; set => base.CurrentRoom = value; }

    /// <summary>Where it is going, or working.</summary>
    public RoomBattleEntity? TargetRoom
    {
        get;
        set
        {
            Pending.Note();
            field = value;
        }
    }

    /// <summary>Where it goes as soon as it can.</summary>
    public RoomBattleEntity? preferredTargetRoom;

    /// <summary>The teleport through which it last left its ship.</summary>
    public TeleportRoomEntity? lastTeleportRoomEntity;

    public bool justTeleported;

    /// <summary>The frame of its last attack on somebody.</summary>
    public int lastAttackFrame;

    public OvBattleCharacter? OvBattleCharacter => Character as OvBattleCharacter;
    public bool IsOnAnotherShip => currentShip?.OvShip?.ShipId != shipEntity?.OvShip?.ShipId;
    public bool Cloaking => CloakingFrame > 0;
    public bool IsResurrecting => Pending.Noted(false);

    /// <summary>Gives it the AI lines of its design.</summary>
    public void TakeNewActions(List<CharacterDesignAction> designActions) => Pending.Note();

    /// <summary>The lift that it called is here.</summary>
    public void LiftArrived() => (isWaitingLift, isBoardingLift) = (false, true);

    /// <summary>The ability of the member's collection, if it answers the trigger; it can change the value.</summary>
    public bool CheckCollectionAbility(CollectionTriggerType trigger, ref double returnValue, double argument,
        CharacterBattleEntity? targetCharacter, RoomBattleEntity? targetRoom) => Pending.Noted(false);
}
