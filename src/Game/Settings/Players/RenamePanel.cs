/*
 * Lets the player type a new name, checks its length and sends it to the server. Start follows the
 * number of changes and whether a request is under way, and InitPanel redraws price, count and
 * button whenever either differs. The answer arrives in Renamed, which tells the opener through
 * reNameComplete and closes the panel after the success message.
 */
using Orvane.Game.Net.Account;
using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Settings.Players;

/// <summary>Another name for the captain. The server takes the price.</summary>
public sealed class RenamePanel : MenuPanel
{
    private Button confirmButton = null!;
    private TextField codeInputField = null!;
    private Text renameConfirmText = null!, renameTimesText = null!;

    /// <summary>Runs after a change.</summary>
    public Action? reNameComplete;

    /// <summary>The next change has another price than the one that is under way.</summary>
    protected override void Start() => Follow(static () => (My.User.ChangeNameTimes, IsUnderWay: Errand.IsAbout(My.User)),
        now => InitPanel(now.ChangeNameTimes, now.IsUnderWay));

    public override void OpenAnimationFinished() => codeInputField.Select();

    public void ConfirmCode()
    {
        string name = codeInputField.Value;
        // Only the length is checked here, and a name of exactly LongestName characters still
        // passes. Whatever else is wrong with a name comes back as the server's message.
        if (name.Length == 0) AlertController.ShowAlert("小问题".Translate(), "新昵称不能为空".Translate());
        else if (name.Length > Edition.Current.LongestName)
            AlertController.ShowAlert("提示".Translate(), "名字最大长度不能超过8".Translate(Edition.Current.LongestName));
        else UserManager.Instance.RenameRequest(name, Renamed);
    }

    private void InitPanel(int times, bool isUnderWay)
    {
        // Null means that no further change is possible, which locks the button; 0 means that the
        // next one is free.
        int? price = RenamePrices.Next(My.User);
        confirmButton.Interactable = price != null && !isUnderWay;
        renameConfirmText.Value = price switch
        {
            null => "确认改名".Translate(),
            0 => "免费改名".Translate(),
            _ => "{0}星币改名".Translate(price),
        };
        // After 2 changes the line speaks of 2 done and the 3rd to come. Without a price it names
        // the highest number of changes instead.
        renameTimesText.Value = price != null ? "您已改名{0}次,当前第{1}次改名".Translate(times, times + 1)
            : "您已改名{0}次，无法再次改名".Translate(RenamePrices.MostChanges);
    }

    private void Renamed(Outcome ended)
    {
        if (!ended.Succeeded)
        {
            // The panel stays open, so the player can try another name.
            AlertController.ShowAlert("Oops".Translate(), ended.Message);
            return;
        }
        reNameComplete?.Invoke();
        AlertController.ShowAlert("改名成功".Translate(), "恭喜您改名成功！".Translate(), closeAction: HandleClose);
    }
}
