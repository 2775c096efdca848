/*
 * Fills one line of a division's prize list with the place it is for, then a picture and a caption
 * for each prize. The division's row calls Show for each line it has prizes for, and passes isOwn
 * for the line the player's rank falls under, which turns the place red.
 */
using Orvane.Game.Home.Rooms;

namespace Orvane.Game.Competition.Tournaments;

/// <summary>What a place in a division brings.</summary>
public sealed class TournamentInfoMenuRewardItem : Component
{
    public Image[] rewardImages = [];
    public Text[] rewardCountTexts = [];

    private Text placeText = null!;

    public void Show(string place, OvResourceGroup[] prizes, bool isOwn)
    {
        placeText.Value = place;
        placeText.Color = isOwn ? ColorHelper.Red : new(0.55f, 0.6f, 0.7f);
        for (int i = 0; i < rewardImages.Length; i++)
        {
            // One index runs through both arrays, so rewardCountTexts needs at least as many
            // entries as rewardImages. With 3 slots and 2 prizes the third slot is hidden; prizes
            // beyond the last slot aren't shown.
            rewardImages[i].Object.Active = rewardCountTexts[i].Object.Active = i < prizes.Length;
            if (i >= prizes.Length) continue;
            rewardImages[i].SetPicture(prizes[i].GetSpriteForReward());
            rewardCountTexts[i].Value = CaptionOf(prizes[i]);
        }
    }

    /// <summary>A single room is named, since pictures of rooms look much alike.</summary>
    private static string CaptionOf(OvResourceGroup prize) => prize.quantity >= 2 ? prize.quantity.ToAmountString()
        : prize.resourceType == CurrencyType.Room ? RoomManager.Instance.GetRoomDesignById(prize.resourceId)?.RoomShortName ?? "" : "";
}
