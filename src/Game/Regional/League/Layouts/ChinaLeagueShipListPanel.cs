using Orvane.Game.Net.Account;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.League.Home;

namespace Orvane.Game.Regional.League.Layouts;

/// <summary>
/// The ships that the player has saved for the league: one is in use, one defends. Whoever opens it has fetched their list.
/// </summary>
public sealed class ChinaLeagueShipListPanel : MenuPanel
{
    private ScrollList layoutList = null!;
    private SceneObject saveBtn = null!, useBtn = null!, defendBtn = null!;
    private int _selectedIndex;

    private static ChinaLeagueManager League => ChinaLeagueManager.Instance;
    private static int Player => UserManager.Instance.userLogin.UserId;

    public override void ShowMenu()
    {
        _selectedIndex = League.GetCurUseShipLayoutIndex();
        RefreshPanel();
        base.ShowMenu();
    }

    public void OnClickSaveBtn() => AlertController.ShowOptionPanel("保存存档".Translate(),
        "要把当前使用的{0}覆盖到{1}吗？".Translate(ShipLayout.NameOf(League.GetCurUseShipLayoutIndex()), ShipLayout.NameOf(_selectedIndex)),
        SaveLayout);

    public void OnClickSetDefendBtn() =>
        AlertController.ShowOptionPanel("防守".Translate(),
            "要把当前选中的存档布局{0}设置为防守布局吗？".Translate(ShipLayout.DigitOf(_selectedIndex)), SetDefendLayout);

    public void OnClickUseBtn()
    {
        if (ShipLayout.QuestionBefore(League, _selectedIndex) is not { } question) UseSaveIndex();
        else AlertController.ShowOptionPanel("推荐布局".Translate(), question.Translate(), UseSaveIndex);
    }

    private void RefreshPanel()
    {
        ShipLayout[] layouts = ShipLayout.All(League);
        layoutList.Show(layouts, Select);
        ShipLayout? chosen = Array.Find(layouts, layout => layout.Index == _selectedIndex);
        layoutList.Chosen = chosen;
        ChangeButtonStatus(chosen);
    }

    private void Select(ShipLayout layout)
    {
        _selectedIndex = layout.Index;
        ChangeButtonStatus(layout);
    }

    private void ChangeButtonStatus(ShipLayout? layout)
    {
        saveBtn.Active = layout?.CanBeSaved == true;
        useBtn.Active = layout?.CanBeUsed == true;
        defendBtn.Active = layout?.CanDefend == true;
    }

    private void SaveLayout()
    {
        BaseChannelSDK.Instance.ReportBuriedPoint(BuriedPointEnum.ClickLeagueSaveLayout);
        AlertController.ShowWaitPanel("保存布局中。。。".Translate());
        League.CopyShipFromSaveIndex(this.WhileHere<LeagueShipList>(ended => End(ended)), Player,
            League.GetCurUseShipLayoutIndex(), _selectedIndex);
    }

    private void SetDefendLayout()
    {
        int defence = _selectedIndex;
        AlertController.ShowWaitPanel("设置防守布局。。。".Translate());
        League.SetDefendSaveIndex(this.WhileHere<bool>(ended =>
        {
            if (ended.Succeeded) League.GetShipList()?.DefendLayoutSaveIndex = new() { CurDefendSaveIndex = defence };
            End(ended);
        }), Player, defence);
    }

    private void UseSaveIndex()
    {
        BaseChannelSDK.Instance.ReportBuriedPoint(_selectedIndex == ShipLayout.recommendIndex
            ? BuriedPointEnum.ClickLeagueUseRecommendedLayout : BuriedPointEnum.ClickLeagueUseLayout);
        LeagueLayouts.PutToUse(this, _selectedIndex, End);
    }

    private void End(Outcome ended)
    {
        AlertController.HideWaitPanel();
        if (ended.Succeeded) RefreshPanel();
        else AlertController.ShowAlert("小问题".Translate(), ended.Message, isError: true);
    }
}
