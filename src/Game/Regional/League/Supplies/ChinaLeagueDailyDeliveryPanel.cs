/*
 * Shows the goods of one supply day and names the crew it brought who have no post yet. Init fills
 * the panel and keeps the setting, because HandleClose needs the day's end to store how long the
 * player wants quiet.
 */
using System.Globalization;
using Orvane.Game.Home.Crew;
using Orvane.Game.Regional.League.Home;
using Orvane.Game.Store.Bank;

namespace Orvane.Game.Regional.League.Supplies;

/// <summary>What the day has brought for the player's ship. They can ask not to be told by itself again before the next day.</summary>
public sealed class ChinaLeagueDailyDeliveryPanel : MenuPanel
{
    private ScrollList goodsList = null!;
    private SceneObject nullPanel = null!;
    private Text placeText = null!;
    private Toggle quietToggle = null!;
    private DailySuppliesSetting? dssData;

    /// <param name="setting">Null on a day without supplies.</param>
    public void Init(DailySuppliesSetting? setting)
    {
        dssData = setting;
        goodsList.Show((setting?.Goods() ?? []).Select(static good => new BankReward(good)));
        nullPanel.Active = setting == null;
        // Members are matched by design, so one of the same design who was aboard before is named
        // too. Without a setting nobody matches and the text is hidden.
        placeText.Value = string.Join('\n', My.Ship.OvMainCharacters.Where(member => IsAtNoPost(member)
            && setting?.TheCharacters.Exists(sent => sent.CharacterDesignId == member.CharacterDesignId) == true).Select(Jobs.TellPlace));
        placeText.Object.Active = placeText.Value.Length > 0;
    }

    public override void HandleClose()
    {
        base.HandleClose();
        if (!quietToggle.IsOn) return;
        // Without supplies the quiet lasts until the next midnight: closed at 14:00, it ends ten
        // hours later. Ticks are written culture-free so that they read back the same under any
        // language.
        DateTime end = dssData?.EndTimeDate ?? My.Now.Date.AddDays(1);
        Stage.Platform.Prefs.Set(LeagueSupplies.QuietUntil, end.Ticks.ToString(CultureInfo.InvariantCulture));
        PlayerPrefsHelper.Save();
    }

    /// <summary>
    /// A member without a room, or whose room has no design, counts as having no post.
    /// </summary>
    private static bool IsAtNoPost(OvCharacter member) =>
        My.Ship.GetRoomByRoomId(member.RoomId)?.RoomDesign is not { IsStation: true };

    protected internal override void TakeSample() =>
        Init(ChinaLeagueManager.Instance.GetDailySuppliesSettings().FirstOrDefault(static day => day.TheCharacters.Count > 0));
}
