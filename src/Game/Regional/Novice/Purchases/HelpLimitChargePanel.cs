/*
 * Builds the help text from the subject, which is the time that the opener passes, and the fixed
 * rules below it, each with a yellow label and a blank line between. The text is set before
 * base.ShowMenu runs.
 */
namespace Orvane.Game.Regional.Novice.Purchases;

/// <summary>The rules for rewards on several days, after the time in which they hold.</summary>
public sealed class HelpLimitChargePanel : MenuPanel<string>
{
    private static readonly (string Label, string Rule)[] rules =
    [
        ("活动描述：", "活动时间内，玩家每天参与任意充值则累计其充值天数，满足对应的天数则可以解锁领取对应的档位奖励。"),
        ("注意事项：", "活动时间内，连充的不会中断，累计充值天数统计在每天08:00刷新。"),
        ("情景举例：", "玩家A本次活动第1天和第5天参与了充值，但第2、3、4天均无充值，则在第5天充值后仍然会解锁活动页面“累计2天充值”的活动奖励。"),
    ];

    private Text desText = null!;

    protected override string Usual => "";

    public override void ShowMenu()
    {
        desText.Value = string.Join("\n\n",
            rules.Select(static line => $"<color=yellow>{line.Label.Translate()}</color> {line.Rule.Translate()}").Prepend(Subject));
        base.ShowMenu();
    }
}
