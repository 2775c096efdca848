using Orvane.Game.Battle.Service;
using Orvane.Game.Net.Account;
using Orvane.Model.Rules;

namespace Orvane.Game.Cosmetics;

/// <summary>The looks that things can have, and which of them players own. An id of 0 never stands for a skin.</summary>
public sealed partial class SkinManager : DesignManager<SkinManager>
{
    private readonly DesignTable<Skin> skins;
    private readonly DesignTable<SkinSet> skinSets;
    private readonly Dictionary<int, UserSkin> userSkinDict = [];

    public SkinManager()
    {
        skins = Table("SkinDesigns", SkinDesignContainer.LoadFromText, all => all.SkinDesignContainer, skin => skin.SkinId);
        skinSets = Table("SkinSets", SkinSetContainer.LoadFromText, all => all.SkinSetContainer, set => set.SkinSetId);
        skins.LastCounts = skinSets.LastCounts = true;
    }

    protected override string ServiceName => nameof(UserManager);

    public List<Skin> GetSkinDesigns() => [.. skins.Rows];
    public List<SkinSet> GetSkinSets() => [.. skinSets.Rows];

    /// <summary>Skins without a name are not for players.</summary>
    public Skin? GetSkinBySkinId(int skinId) =>
        skins.Find(skinId) is { } skin && !string.IsNullOrWhiteSpace(skin.SkinName) ? skin : null;

    public SkinSet? GetSkinSetById(int skinSetId) => skinSets.Find(skinSetId);

    public List<Skin> GetAllSkinsBySkinSetId(int skinSetId) =>
        skinSetId == 0 ? [] : skins.Rows.FindAll(skin => skin.SkinSetId == skinSetId);

    /// <summary>All looks of one design.</summary>
    public List<Skin> GetSkinsOfTypeAndRootId(SkinType type, int refId) =>
        skins.Rows.FindAll(skin => skin.SkinType == type && skin.ReferenceId == refId);

    /// <summary>What a set shows in place of a picture. A refId of 0 stands for any design; a skin may be for one race only.</summary>
    public Skin? GetSkinBySkinSetIdAndSpriteId(SpriteType type, int skinSetId, int originalSpriteId, int refId, int raceId) =>
        Configuration.Instance.BattleVerificationMode ? null : skins.Rows.ForSprite(type, skinSetId, originalSpriteId, refId, raceId);

    public Skin? GetSkinBySkinSetIdAndSpriteId(int skinSetId, int originalSpriteId, int refId, int raceId) =>
        GetSkinBySkinSetIdAndSpriteId(SpriteType.None, skinSetId, originalSpriteId, refId, raceId);

    public Skin? GetSkinBySkinSetIdAndAnimationId(SpriteType type, int skinSetId, int originalAnimationId, int refId, int raceId) =>
        Configuration.Instance.BattleVerificationMode ? null : skins.Rows.ForAnimation(type, skinSetId, originalAnimationId, refId, raceId);

    /// <summary>A set of stickers is also the player's when all of them are aboard, wherever they came from.</summary>
    public bool Owns(SkinSet set) => My.User.HasUnlockedSkin(set.SkinSetId)
        || GetAllSkinsBySkinSetId(set.SkinSetId) is { Count: > 0 } all && all.TrueForAll(static skin => skin.SkinType == SkinType.Sticker
            && My.Ship.Items.Any(item => item is { Quantity: > 0, ItemDesign: { ItemSubType: ItemSubType.Sticker } sticker }
                && sticker.ModuleArgument == skin.SkinId));

    public List<UserSkin> GetUserSkinsByUserId(int userId) => [.. userSkinDict.Values.Where(skin => skin.UserId == userId)];

    public void Take(UserSkin skin) => userSkinDict[skin.UserSkinId] = skin;

    public void DownloadUserSkins(Action<Outcome>? handler) =>
        Send(Request.Get("/UserService/ListUserSkins").Authorized(), handler, reply =>
        {
            if (reply.IsRefused) return;
            userSkinDict.Clear();
            reply.Keep();
        }, "ListUserSkins");

    /// <summary>The id is that of the room or item that wears the skin. Set and skin 0 give it its own look back.</summary>
    public void SetSkin(SkinType skinType, int id, int skinSetId, int skinId, Action<Outcome>? endAction) =>
        Send(Request.Post("/UserService/SetSkin3").With("skinType", skinType).With("id", id).With("skinSetId", skinSetId)
            .With("skinId", skinId).Authorized(), endAction);

    /// <summary>Dresses all ammunition of a room.</summary>
    public void SetAmmoSkins(int id, int skinSetId, Action<Outcome>? endAction) =>
        Send(Request.Post("/UserService/SetAmmoSkins").With("id", id).With("skinSetId", skinSetId).Authorized(), endAction);

    public void PurchaseSkin(int skinSetId, Action<Outcome>? endAction) =>
        Send(Request.Post("/UserService/PurchaseSkin").With("skinSetId", skinSetId).Signed("clientDateTime skinSetId accessToken key"),
            endAction ?? AlertController.ShowFailure);
}
