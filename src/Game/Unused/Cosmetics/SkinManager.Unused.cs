/*
 * Looks up skins and loads them and their sets through two separate tables, while userSkinDict
 * tells which sets a user has unlocked. A lookup by set gives null for id 0 and passes over skins
 * with a blank name.
 */
namespace Orvane.Game.Cosmetics;

public sealed partial class SkinManager
{
    /// <summary>The first skin of a set.</summary>
    public Skin? GetSkinBySkinSetId(int skinSetId) =>
        skinSetId == 0 ? null : skins.Rows.Find(skin => skin.SkinSetId == skinSetId && !string.IsNullOrWhiteSpace(skin.SkinName));

    /// <summary>
    /// For callers with no sprite type to give: the longer overload gets SpriteType.None.
    /// </summary>
    public Skin? GetSkinBySkinSetIdAndAnimationId(int skinSetId, int originalAnimationId, int refId, int raceId) =>
        GetSkinBySkinSetIdAndAnimationId(SpriteType.None, skinSetId, originalAnimationId, refId, raceId);

    public void DownloadSkinDesigns(Action<Outcome>? handler) => skins.Download(handler);
    public void LoadSkinDesigns(Action<Outcome>? handler) => skins.Load(handler);
    public void DownloadSkinSets(Action<Outcome>? handler) => skinSets.Download(handler);
    public void LoadSkinSets(Action<Outcome>? handler) => skinSets.Load(handler);

    public void ParseSkinDesigns(string xml) => skins.Parse(xml);
    public void ParseSkinDesign(string xml) => skins.ParseRow(xml);
    public void ParseSkinSets(string xml) => skinSets.Parse(xml);
    public void ParseSkinSet(string xml) => skinSets.ParseRow(xml);

    /// <summary>
    /// Both the user and the set must match, so another user's skin doesn't count.
    /// </summary>
    public bool UserHasUnlockedSkin(int userId, int skinSetId) =>
        userSkinDict.Values.Any(skin => skin.UserId == userId && skin.SkinSetId == skinSetId);

    /// <summary>
    /// Clears nothing first, unlike ParseUserSkins.
    /// </summary>
    public void ParseUserSkin(string xml) => GameHooks.Current.Keep(xml);

    /// <summary>Takes the place of all that were known.</summary>
    public void ParseUserSkins(string xml)
    {
        // Has to come before Keep, or it would wipe entries that Keep had just put there.
        userSkinDict.Clear();
        GameHooks.Current.Keep(xml);
    }
}
