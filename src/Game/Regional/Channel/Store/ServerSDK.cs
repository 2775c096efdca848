/*
 * Answers for a store through the game's own server and dialogs, so that channels can call it like
 * any other INativeSDK. Login and ReportRole send requests through UserManager, while Pay asks the
 * player in a dialog. Login and Pay hand their results to the callback they were given.
 */
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport;
using Orvane.Game.Regional.Channel.Payments;
using Orvane.Game.Regional.Channel.SignIn;
using Orvane.Game.Store;
using Orvane.Game.Store.Payments;
using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Regional.Channel.Store;

/// <summary>
/// Stands for the programs of stores and pay apps, which nobody has here: the game's own server is the store, and its till pays.
/// </summary>
internal sealed class ServerSDK : INativeSDK
{
    public void Login(Action<Outcome<StoreUser>> ended) =>
        UserManager.Instance.AskOperator($"{Configuration.Instance.ServerUrl}/sdk/store/login.php",
            new() { ["di"] = DeviceKeyHelper.GetDeviceKey() }, answer =>
            {
                OperatorReply reply = OperatorReply.Read(answer);
                // SignsIn needs both the code for yes and a token. A yes without a token therefore
                // ends as a failure with the reply's message.
                if (reply.SignsIn) ended(new(new StoreUser(reply["openId"], reply.Token, reply["username"])));
                else ended(new OvServerMessage(reply.Msg));
            });

    /// <summary>
    /// The entries go out as one text in the caller's order, so their places carry the meaning.
    /// Nobody is told how the request ended.
    /// </summary>
    public void ReportRole(params string[] role) =>
        UserManager.Instance.AskOperator($"{Configuration.Instance.ServerUrl}/sdk/store/role.php",
            new() { ["role"] = string.Join('|', role) }, null);

    /// <summary>Shows the price as a pay app would. No money is taken.</summary>
    public void Pay(ChannelPurchase purchase, Action<bool> ended)
    {
        string question = "The price would be {0}, but this till is only for show: no money is taken."
            .Translate($"<color=yellow>{Till.PriceOf(purchase.ProductId)}</color>");
        // Asked before the dialog opens, because the question names the amount; with zero the
        // extra line is left out.
        int taken = TillHours.Take(purchase.ProductId,
            PromotionManager.Instance.GetPromotionDesignByID(purchase.PromotionDesignId.ToNumber()));
        if (taken > 0)
            question += "\n" + "It takes {0} of the {1} Ridudiv that the till holds.".Translate(taken, TillHours.Held(My.User, My.Now));
        // The dialog gets the purchase's own callback, so the player's choice there is the result
        // of the payment.
        AlertController.ShowOptionPanel(purchase.PackageName, question, ended, "Ok".Translate(), "Cancel".Translate());
    }

    /// <summary>
    /// Ends at once with false, which callers read as the community's program not being installed.
    /// </summary>
    public void JoinGroup(string key, Action<bool> ended) => ended(false);

    public void OpenReviews()
    {
        // Without a configured page nothing happens.
        if (Configuration.Instance.AppStoreLink is { Length: > 0 } page) WebPages.Open(page);
    }
}
