/*
 * Lets the player enter a creator's code and saves it in two steps. ConfirmCode first asks
 * CreatorManager whether the code is known, and only then has it stored for the player. Both
 * answers end in End, which takes a problem to show, or null for success.
 */
using Orvane.Game.Net.Transport;

namespace Orvane.Game.Store.Offers;

/// <summary>Takes the code of somebody who makes something for the game. For some time the player's purchases count for them.</summary>
public sealed class CreatorSupportPanel : MenuPanel
{
    private Button submitButton = null!;
    private TextField codeInputField = null!;

    private static int Days => SettingsManager.Instance.settings.CreatorCodeDuration;

    /// <summary>The code that counts now; empty when it has run out.</summary>
    private static string Current =>
        (My.Now - My.User.CreatorSupportDate).TotalDays <= Days ? My.User.CreatorCode ?? "" : "";

    public override void ShowMenu()
    {
        base.ShowMenu();
        codeInputField.Value = Current;
        OnCodeInputValueChanged();
    }

    /// <summary>
    /// The code that counts now can't be sent again. Once it has run out, Current is empty and the
    /// same code is accepted anew.
    /// </summary>
    public void OnCodeInputValueChanged() =>
        submitButton.Interactable = !string.IsNullOrWhiteSpace(codeInputField.Value) && codeInputField.Value != Current;

    public void ConfirmCode()
    {
        // This stays up across both requests, so every path has to reach End, which hides it.
        AlertController.ShowWaitPanel();
        // Read once, so that the code stored is the one that was checked.
        string code = codeInputField.Value;
        CreatorManager.Instance.GetCreatorByCreatorCode(code, isKnown =>
        {
            if (isKnown) CreatorManager.Instance.SetCreatorCode(code, ended => End(ended.Succeeded ? null : ("Oops", ended.Message)));
            else End(("Invalid Creator Code", "The submitted Creator Code is not valid! Please try again."));
        });
    }

    private void End((string Title, string Message)? problem)
    {
        AlertController.HideWaitPanel();
        if (problem is { } known)
            AlertController.ShowAlert(known.Title.Translate(), known.Message.Translate(), isError: true);
        else AlertController.ShowAlert("Creator Code Submitted".Translate(),
            "All purchases for the next {0} days will now contribute to supporting your favorite Orvane creator!".Translate(Days),
            closeAction: () =>
            {
                if (this.Exists()) HandleClose();
            });
    }
}
