using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Profile;
using Orvane.Game.Home.Rooms;
using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Store.Bank;

/// <summary>One line of what the player gets. Whoever comes aboard stands there in person, a room with its frame and doors.</summary>
public sealed class BankPurchaseInfoReward : ListRow<BankReward>
{
    private Image profileImage = null!;
    private SceneObject figure = null!, badgePanel = null!;
    private Template characterBadgeTemplate = null!;
    private Text nameText = null!, quantityText = null!;

    public void ShowInfoMenu() => InfoCards.ShowInfoPanel(Record.Reward);

    protected override void Fill(BankReward record)
    {
        OvResourceGroup reward = record.Reward;
        CharacterDesign? member = reward.resourceType switch
        {
            CurrencyType.Character => CharacterManager.Instance.GetCharacterDesignByID(reward.resourceId),
            CurrencyType.CharacterId => CharacterManager.Instance.GetCharacterByID(reward.resourceId)?.CharacterDesign,
            _ => null,
        };
        RoomDesign? room = reward.resourceType == CurrencyType.Room ? RoomManager.Instance.GetRoomDesignById(reward.resourceId) : null;
        figure.Active = member != null || room != null;
        if (member != null) CrewCards.CreateFigure(figure, CrewCards.Beginner(member));
        if (room != null) RoomManager.Instance.CreateRoomTemplate(room, My.Ship, isUI: true).PlaceIn(figure);
        profileImage.Object.Active = !figure.Active;
        profileImage.SetPicture(reward.GetProfileSpriteForReward() ?? reward.GetSpriteForReward());
        badgePanel.Active = member != null;
        if (member != null) CrewCards.ShowRarity(badgePanel, characterBadgeTemplate, member.Rarity);
        nameText.Value = record.IsForFleet ? $"{"Gifts for Fleet".Translate()}: {reward.GetRewardName()}" : reward.GetRewardName();
        if (!record.IsForFleet && Usefulness.WhyNot(My.Ship, reward) is { } objection)
            nameText.Value += $" ({objection.Title.Translate()})";
        nameText.Color = reward.GetRarityColor();
        quantityText.Value = $"x{reward.quantity.ToWholeString()}";
    }
}
