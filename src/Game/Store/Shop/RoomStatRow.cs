using Orvane.Game.Home.Crew.Profile;

namespace Orvane.Game.Store.Shop;

public sealed class RoomStatRow : ListRow<StatChange>
{
    private AttributeMenuItem line = null!;

    protected override void Fill(StatChange record)
    {
        line.titleText.Value = record.Title;
        line.barText.Value = record.Words;
        line.barText.Color = record.Ink ?? Color.White;
        line.barFrame.Object.Active = record.Share != null;
        line.currentBar.FillAmount = record.Share ?? 0;
        line.upgradeBar.FillAmount = record.ShareBehind;
        line.upgradePanel!.Active = record.Change != null;
        if (record.Change != null) line.TellChange(record.Change, record.IsBetter);
    }
}
