namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>A room in a battle. What it does depends on its kind.</summary>
public partial class RoomBattleEntity : RoomEntity
{
    /// <summary>The room that it attacks, and the one that a hacker makes it attack.</summary>
    public virtual RoomBattleEntity? TargetRoom { get; set; }

    public RoomBattleEntity? ForcedTargetRoom { get; set; }

    /// <summary>The frame in which a blast last shook it.</summary>
    public int lastFrameHit = -1;

    /// <summary>It charges, and shows how far it is.</summary>
    public bool reloadFunction;

    /// <summary>Shots left of a volley, and what shows them.</summary>
    public int volley;

    public AnimationObjectNew? volleyAnimation;

    public OvBattleRoom? OvBattleRoom => Room as OvBattleRoom;

    public override double Hp
    {
        get => Room?.Hp ?? 0;
        set
        {
            if (Room != null) Room.Hp = value;
        }
    }

    public override double MaxHp => Pending.Noted(0d);

    /// <summary>In whole points.</summary>
    public double VisualHp => Math.Max(Hp, 0) / 100;

    /// <summary>Neither broken nor protected.</summary>
    public bool CanFunction => InvulnerableCount < 1 && DisableCount < 1;

    /// <summary>Not while its action is under way.</summary>
    public bool CanSetPower => Pending.Noted(false);

    /// <summary>It uses or makes power, and is no reactor.</summary>
    public bool CanBeSelected => Pending.Noted(false);

    public bool IsFullProgress => Pending.Noted(false);

    /// <summary>0 in rooms without ammunition.</summary>
    public virtual int GetAmmoCount() => 0;

    /// <summary>The next volleys are stronger by a share.</summary>
    public void AddDamageModToQueue(double bonus, int instances) => Pending.Note();

    /// <summary>A share of its whole charge, or less than none.</summary>
    public virtual void SpeedUpLoading(double argument) => Pending.Note();

    /// <summary>One of its missiles is no more.</summary>
    public virtual void HandleRemovedMissile(MissileEntity missile) { }

    public void RotateLauncher(float rotation) => Pending.Note();
}
