namespace Orvane.Game.Entities.Crew;

/// <summary>The bars and signs above the member.</summary>
public partial class CharacterEntity
{
    public SceneObject? barContainer, barFrame, barBackground, bar, staminaBar;
    public SceneObject? crewLevelFrame, crewLevelFrameBg, crewTierFrame, levelUpIcon, levelUpFlash;
    public Text? crewLevelText, barText;
    public Color barColor;

    /// <summary>The value that the bar shows.</summary>
    public SortType sortType = SortType.LVL;

    /// <summary>Where the bars were when they last followed the figure.</summary>
    public Vector2 lastWorldPosition;

    /// <summary>A figure without its frame cannot be touched.</summary>
    public virtual bool ShowHp
    {
        get;
        set
        {
            Pending.Note();
            field = value;
        }
    } = true;

    /// <summary>Shows the member as its record is now.</summary>
    public override void UpdateUI() => Pending.Note();

    public virtual void DefaultBarUpdate() => Pending.Note();
    public virtual void SetBarColor(Color color) => Pending.Note();
    public virtual void SetBarState(bool state) => Pending.Note();
    public virtual void SetBarFrameState(bool state) => Pending.Note();
    public void SetLevelUpIconState(bool state) => Pending.Note();
    public void PlayBounceAnimation() => Pending.Note();
    public virtual void RunLevelUpEffect() => Pending.Note();

    /// <summary>Moves the bars into layers that the whole crew shares, so that each kind is drawn at once.</summary>
    public virtual void MoveToWorldContainer(BatchingContainer batchingController) { }

    /// <summary>Takes them back.</summary>
    public void RevertParent() => Pending.Note();
}
