namespace Orvane.Game.Regional.League.Supplies;

/// <summary>Tells what a missed day costs, or what is missing for it. Only the button leads on.</summary>
public sealed class ReplacementTipPanel : MenuPanel
{
    private Text desText = null!;
    private Action? del;

    public void Init(string des, Action action)
    {
        desText.Value = des;
        del = action;
    }

    public void OnClickOkButton()
    {
        del?.Invoke();
        HandleClose();
    }

    protected internal override void TakeSample() =>
        Init("是否消耗 <color=yellow> {0} {1}</color> 进行补领".Translate(2, ChinaLeagueDDReplacementPanel.Currency?.ItemDesignName), static () => { });
}
