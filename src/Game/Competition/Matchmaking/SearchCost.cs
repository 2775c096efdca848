using Orvane.Game.Store.Payments;
using Orvane.Model.Rules.Competition;

namespace Orvane.Game.Competition.Matchmaking;

/// <summary>What the search costs that a button begins. As long as searches are free there is nothing to see.</summary>
public sealed class SearchCost : Component
{
    private Image pvpCostIcon = null!;
    private Text pvpCostText = null!;

    /// <summary>Searches once the player has what it costs, and offers them what is missing.</summary>
    public static void Raise(Component asker, Action search) =>
        PaymentHelper.Instance.Raise(asker, My.User.NextSearchPrice() is { } price ? [price] : [], search);

    protected override void Start() =>
        Follow(static () => My.User.NextSearchPrice() is { } price ? (price, price.quantity) : default, cost =>
        {
            pvpCostIcon.Object.Active = pvpCostText.Object.Active = cost.price != null;
            if (cost.price == null) return;
            pvpCostIcon.SetPicture(cost.price.GetSpriteForReward());
            pvpCostText.Value = cost.quantity.ToWholeString();
        });
}
