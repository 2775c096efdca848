using Orvane.Model.Rules;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Engine.Config;

/// <summary>What this player may see and do, by their account, their device and the server's settings.</summary>
public sealed partial class Configuration
{
    /// <summary>The game's first day. In records it stands for no date at all.</summary>
    public DateTime OriginDate { get; } = new(2016, 1, 6);

    /// <summary>The folder for all that the game writes, as a path of the player's data: all of it.</summary>
    public string DeviceStoragePath => "";

    public bool MouseInputEnabled => !disableMouseInput;
    public bool ShouldHideChat => false;
    public bool IsUsingWebPlayer => false;

    /// <summary>Always false: replies are read on workers anyhow.</summary>
    public bool ShouldUseMultiThreading => false;

    /// <summary>The account with which the server has battles replayed. It sees no popups and hears nothing.</summary>
    public bool IsBattleVerificationUser => User.UserType == UserType.SyncUser;

    public bool IsSyncTestBuild => IsBattleVerificationUser && syncTestBuild;
    public bool LightingFeatureEnabled => FeatureManager.enableLighting && LightingSettingEnabled;
    public bool DeveloperMode => User.UserType == UserType.Mission || (Server == "Dev" && Stored("DeveloperMode") == 1);
    public bool ShouldShowAds =>
        GameHooks.Current.OffersFilms && Edition.Current.HasFilms && (User.UserStatus & (int)UserStatus.DisableAds) == 0;
    public bool PEventMarketingDisabled => FeatureManager.peventMarketing && !User.PEvent;
    public bool GalaxyMapIsEnabled => (User.UserStatus & (int)UserStatus.DisableGalaxyMap) == 0
        && (User.IsAdmin || FeatureManager.galaxyMapEnabled || FeatureHelper.ShouldEnableFeature(FeatureFlag.FeatureFlagGalaxy));
    public int MaxNumberOfCharactersOwned => CrewPlaces.Most(Settings);

    private static OvUser User => GameHooks.Current.User;
}
