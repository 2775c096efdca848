namespace Orvane.Game.Regional.Channel.Payments;

/// <summary>
/// What a <see cref="PaymentAggregator"/> wants to know. Only the price and
/// the payment's number differ: the game's server knows who has bought what.
/// </summary>
public sealed record PaymentDetails(int Price, string Number)
{
    public string ProductId { get; } = "100001";
    public string ProductName { get; } = "元宝";
    public string ProductDescription { get; } = "购买100元宝，赠送20元宝";
    public int Quantity { get; } = 1;
    public int Coins { get; } = 300;
    public int CoinType { get; } = 1;
    public string ServerId { get; } = "10";
    public string ServerName { get; } = "cp_server_name";
    public string RoleId { get; } = "24532452";
    public string RoleName { get; } = "role_name";
    public int RoleLevel { get; } = 15;
    public int RoleType { get; } = 2;
    public int Vip { get; } = 1;
}
