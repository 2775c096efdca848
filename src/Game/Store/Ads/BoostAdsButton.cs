/*
 * Switches the button between its usual sprite and the boosting frame with its glow, depending on
 * whether BoostEndDate is still ahead.
 */
namespace Orvane.Game.Store.Ads;

/// <summary>Leads to the mining boost, and glows while one runs.</summary>
public sealed class BoostAdsButton : Component
{
    private SceneObject effect = null!;

    protected override void Start()
    {
        Button button = Object.Get<Button>()!;
        // Kept before the boosting frame can replace it.
        Sprite? idle = button.Sprite;
        Follow(static () => My.User.BoostEndDate > My.Now, isBoosting =>
        {
            effect.Active = isBoosting;
            if (isBoosting) Object.SetFrame(SpriteManager.GetSpriteByKey("BoostingButton"));
            else button.Sprite = idle;
        });
    }
}
