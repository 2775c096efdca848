using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>What players set in their accounts.</summary>
internal static class ProfileAnswers
{
    /// <summary>What players decide for themselves. The other bits tell what they bought or did, or were forbidden.</summary>
    public const UserStatus FreeToChoose = UserStatus.MutePublicChat | UserStatus.MuteDonation | UserStatus.DisableAds
        | UserStatus.DisableGalaxyMap | UserStatus.SkippedTutorial | UserStatus.SkippedTips;

    private const int LongestLanguageKey = 10;

    /// <summary>True for keys such as "en" or "pt-BR".</summary>
    public static bool IsLanguage(string key) => key.Length is > 0 and <= LongestLanguageKey;

    [Serves("/UserService/AddStatus")]
    private static Reply AddStatus(Player player, UserStatus userStatus) => Change(player, userStatus, isOn: true);

    [Serves("/UserService/RemoveStatus")]
    private static Reply RemoveStatus(Player player, UserStatus userStatus) => Change(player, userStatus, isOn: false);

    [Serves("/UserService/SetTutorialStatus")]
    private static Reply SetTutorialStatus(Player player, TutorialStep tutorialStatus) =>
        new(player.Change(user => user.TutorialStatus = (int)tutorialStatus));

    [Serves("/UserService/SetTipStatus")]
    private static Reply SetTipStatus(Player player, long tipStatus) => new(player.Change(user => user.TipStatus = tipStatus));

    [Serves("/UserService/UpdateUserLanguageKey")]
    private static Reply SetLanguage(Player player, string languageKey)
    {
        if (!IsLanguage(languageKey)) throw new Refusal("There is no such language.");
        Player person = Helm.PersonOf(player);
        string former = person.Language;
        OvUser user = person.Change(user => user.LanguageKey = languageKey);
        Sky.Rename(person);
        Shipyard.Rename(person, former);
        return new(Helm.AccountFor(player, user));
    }

    /// <summary>The badge of an achievement; without one the captain's own face.</summary>
    [Serves("/UserService/UseIconForAchievement")]
    private static Reply SetIcon(Player player, int achievementId)
    {
        if (achievementId == 0)
        {
            OvMainCharacter captain = player.All<OvMainCharacter>().Find(static member => member.IsCaptain)
                ?? throw new Refusal(World.Missing);
            return new(player.Change(user => user.IconSpriteId = captain.CharacterDesign!.ProfileSpriteId));
        }
        OvAchievement achievement = player.Get<OvAchievement>(achievementId);
        if (!achievement.Collected) throw new Refusal("Collect this achievement first.");
        return new(player.Change(user =>
            user.IconSpriteId = player.World.Get<AchievementDesign>(achievement.AchievementDesignId).SpriteId));
    }

    [Serves("/WebApi/UserService/ChangeUserName")]
    private static Reply Rename(Player player, string userName)
    {
        string name = CaptainNames.Check(userName);
        // Whoever asks again because the answer got lost has paid.
        if (name == player.Get<OvUser>().Name) return new(player.Get<OvUser>());
        OvUser user = player.Today;
        int price = RenamePrices.Next(user) ?? throw new Refusal("You have changed your name often enough. Your friends can't keep up.");
        if (!CaptainNames.IsFree(player, name))
            throw new Refusal("Somebody else is called {0}. {1} is free.", name,
                CaptainNames.Like(player, name, player.World.IsRegional ? Names.LongestLater(player.Language) : TextLimit.Name));
        player.Pay(new(CurrencyType.Ridudiv, price));
        CaptainNames.GiveName(player, user, name);
        user.ChangeNameTimes++;
        player.Save(user);
        if (user.AllianceId != 0) FleetNews.Refresh(player.World, user.AllianceId);
        FriendAnswers.Refresh(player);
        // Ship and captain go by it, too.
        return new Reply(user).With([.. player.All<OvShip>(),
            .. player.All<OvMainCharacter>().Where(member => member.CharacterDesignId == user.CaptainCharacterDesignId)]);
    }

    private static Reply Change(Player player, UserStatus status, bool isOn)
    {
        if ((status & ~FreeToChoose) != 0) throw new Refusal("You can't change that yourself.");
        return new(Helm.AccountFor(player, Helm.PersonOf(player)
            .Change(user => user.UserStatus = isOn ? user.UserStatus | (int)status : user.UserStatus & ~(int)status)));
    }
}
