using Orvane.Game.SeasonPass.Track;

namespace Orvane.Game.SeasonPass.Premium;

/// <summary>A reward that the premium pass opens. They come alive one after the other.</summary>
public sealed class BPVIPInfoCellController : ListRow<BPCardData>
{
    private const float Delay = 0.1f, GrowSeconds = 0.2f;

    private BPCardUI cardBaseUI = null!;

    protected override void Start()
    {
        cardBaseUI.Box.Scale = default;
        cardBaseUI.Object.Grow(1, GrowSeconds).With(Ease.BackOut).After(Record.Place * Delay);
    }

    protected override void Fill(BPCardData record)
    {
        cardBaseUI.UpdateUI(record.RewardDesign);
        cardBaseUI.UpdateState(BPCardStateEnum.Unlock, RewardType.BattlePassPremium);
    }
}
