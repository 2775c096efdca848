using System.Collections;

namespace Orvane.Game.Galaxy.Missions;

/// <summary>What was in the box, one thing after the other.</summary>
public sealed class GSGiftBoxDetailPanel : Component
{
    public Template giftTemplate = null!;
    public SceneObject giftContainer = null!;

    private OvResourceGroup[] _ovResourceGroups = [];

    public void UpdateRewardInfo(OvResourceGroup[] rewards)
    {
        _ovResourceGroups = rewards;
        if (IsRunning) UpdateGift();
    }

    public void UpdateGift()
    {
        StopRoutines();
        Run(LayOut());
    }

    /// <summary>In templates "Destroy" would mean the button.</summary>
    public void Close() => Destroy();

    public new void Destroy()
    {
        if (Object.Exists()) Object.Destroy();
    }

    /// <summary>It comes by itself: whoever was about to press something on the map reads it first.</summary>
    protected override void Start()
    {
        Stage.IgnoreInput(AlertController.UnheardSeconds);
        SoundManager.Instance.PlaySound("collect.ogg");
    }

    private IEnumerator LayOut()
    {
        for (int shown = 1; shown <= _ovResourceGroups.Length; shown++)
        {
            giftTemplate.Fill(giftContainer, _ovResourceGroups.Take(shown),
                static (GSReward gift, OvResourceGroup reward) => gift.UpdateUI(reward));
            yield return Yielders.Get(0.1f);
        }
    }
}
