namespace Orvane.Game.Regional.Novice.Week;

/// <summary>What so much experience brings to everybody, and to those who have paid.</summary>
public sealed record PassRung(NovicePassesItem Free, NovicePassesItem? Paid);

/// <summary>A level of the pass.</summary>
public sealed class NovicePassesProgressPanel : ListRow<PassRung>
{
    private Text nameText = null!, titleText = null!;
    private NovicePassesRewardItem regularRewardItem = null!, specialRewardItem = null!;

    protected override void Fill(PassRung rung)
    {
        nameText.Value = rung.Free.Title ?? "";
        titleText.Value = rung.Free.RequirementExp ?? "";
        regularRewardItem.Show(rung.Free);
        specialRewardItem.Object.Active = rung.Paid != null;
        if (rung.Paid != null) specialRewardItem.Show(rung.Paid);
    }
}
