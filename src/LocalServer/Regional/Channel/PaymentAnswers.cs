using Orvane.Model.Rules.Requests;

namespace Orvane.LocalServer;

/// <summary>The operator's till. Nobody can pay with money here, so it only gives numbers for what the game's own till can give.</summary>
internal static class PaymentAnswers
{
    /// <summary>The first number belongs to one pay app, the second to the other; here they are the same.</summary>
    [Serves("/sdk/pay/wx.php", Anonymous = true)]
    [Serves("/sdk/pay/wx-tap.php", Anonymous = true)]
    private static object NumberForWeChat(World world, string token, string description, string productId, string amount, string price,
        string gameId, string t, string ext, string sign)
    {
        string number = Number(world, token, description, productId, amount, price, gameId, t, ext, sign);
        return new
        {
            Code = OperatorCodes.Yes,
            data = new { partnerid = gameId, prepayid = number, noncestr = Player.NewToken(), timestamp = t, sign },
        };
    }

    [Serves("/sdk/pay/zfb.php", Anonymous = true)]
    [Serves("/sdk/pay/zfb-tap.php", Anonymous = true)]
    private static object NumberForAlipay(World world, string token, string description, string productId, string amount, string price,
        string gameId, string t, string ext, string sign) =>
        new
        {
            Code = OperatorCodes.Yes,
            data = new { orderInfo = Number(world, token, description, productId, amount, price, gameId, t, ext, sign) },
        };

    private static string Number(World world, string token, string description, string productId, string amount, string price,
        string gameId, string t, string ext, string sign)
    {
        OperatorAnswers.Expect(sign, OperatorAnswers.WordsOf(world).Payment,
            $"&amount={amount}&description={description}&ext={ext}&gameId={gameId}&price={price}&productId={productId}&t={t}&token={token}");
        Player player = ChannelAccount.PlayerOf(world, token);
        int promotion = ext.Split('|').ElementAtOrDefault(1).ToNumber();
        using Player.Scope rules = player.Rules();
        PurchaseAnswers.Expect(player, productId, promotion);
        return Player.NewToken();
    }
}
