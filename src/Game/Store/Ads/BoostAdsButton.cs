namespace Orvane.Game.Store.Ads;

/// <summary>Leads to the mining boost, and glows while one runs.</summary>
public sealed class BoostAdsButton : Component
{
    private SceneObject effect = null!;

    protected override void Start() =>
        Follow(static () => My.User.BoostEndDate > My.Now, isBoosting =>
        {
            effect.Active = isBoosting;
            if (isBoosting) Object.SetFrame(SpriteManager.GetSpriteByKey("BoostingButton"));
        });
}
