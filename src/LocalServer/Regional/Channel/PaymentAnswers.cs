using Orvane.Model.Rules.Requests;

namespace Orvane.LocalServer;

/// <summary>
/// The operator's till. Nobody can pay with money here, so it only gives numbers for what the game's own till can give. A store's players
/// have pages of their own, which say the same.
/// </summary>
internal static class PaymentAnswers
{
    [Serves("/sdk/pay/wx.php", Anonymous = true)]
    [Serves("/sdk/pay/wx-tap.php", Anonymous = true)]
    private static object NumberForWeChat(World world, OperatorPurchase purchase) => new
    {
        Code = OperatorCodes.Yes,
        data = new
        {
            partnerid = purchase.GameId, prepayid = Number(world, purchase), noncestr = Player.NewToken(), timestamp = purchase.T,
            sign = purchase.Sign,
        },
    };

    [Serves("/sdk/pay/zfb.php", Anonymous = true)]
    [Serves("/sdk/pay/zfb-tap.php", Anonymous = true)]
    private static object NumberForAlipay(World world, OperatorPurchase purchase) =>
        new { Code = OperatorCodes.Yes, data = new { orderInfo = Number(world, purchase) } };

    private static string Number(World world, OperatorPurchase purchase)
    {
        OperatorAnswers.Expect(purchase.Sign, OperatorAnswers.WordsOf(world).Payment, purchase.SignedText);
        Player player = ChannelAccount.PlayerOf(world, purchase.Token);
        using Player.Scope rules = player.Rules();
        PurchaseAnswers.Expect(player, purchase.ProductId, purchase.PromotionId);
        return Player.NewToken();
    }
}
