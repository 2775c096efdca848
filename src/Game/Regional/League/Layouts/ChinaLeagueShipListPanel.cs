using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Home.Scene.Hud;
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
        if (_selectedIndex != ShipLayout.recommendIndex) UseSaveIndex();
        else AlertController.ShowOptionPanel("推荐布局".Translate(),
            "The recommended ship is a new copy of the one that you have at home. Do you want to use it?".Translate(), UseSaveIndex);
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

    /// <summary>The league's home is built anew around the other ship.</summary>
    private void UseSaveIndex()
    {
        BaseChannelSDK.Instance.ReportBuriedPoint(_selectedIndex == ShipLayout.recommendIndex
            ? BuriedPointEnum.ClickLeagueUseRecommendedLayout : BuriedPointEnum.ClickLeagueUseLayout);
        AlertController.ShowWaitPanel("正在加载新布局。。。".Translate());
        ShipManager.Instance.UseSaveIndex(this.WhileHere<OvShip>(ended =>
        {
            if (!ended.Succeeded)
            {
                End(ended);
                return;
            }
            if (ended.Value is OvMainShip own) LeagueShip.Board(own);
            League.DownloadShipList(this.WhileHere<LeagueShipList>(listed =>
            {
                End(listed);
                if (listed.Succeeded && LeagueMainSceneController.Instance != null)
                    Departures.Instance?.GoToScene(nameof(GameSceneName.LeagueMainScene), "正在前往新联赛...".Translate());
            }), Player);
        }), Player, _selectedIndex);
    }

    private void End(Outcome ended)
    {
        AlertController.HideWaitPanel();
        if (ended.Succeeded) RefreshPanel();
        else AlertController.ShowAlert("小问题".Translate(), ended.Message, isError: true);
    }
}
