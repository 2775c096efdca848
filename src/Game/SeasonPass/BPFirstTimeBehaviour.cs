namespace Orvane.Game.SeasonPass;

/// <summary>The season's button in a better light. It lies exactly over the real one, which is still hidden.</summary>
public sealed class BPFirstTimeBehaviour : Component
{
    public Image icon = null!;
    public Action? OnFinishDelegate;

    public void UpdateUI(SceneObject refButton)
    {
        refButton.Alpha = 0;
        Box.Size = refButton.Box.Size;
        Box.WorldPosition = refButton.Box.GetWorldCenter();
        icon.SetPicture(SeasonManager.Instance.CurrentActiveSeasonDesign?.IconSprite);
    }

    /// <summary>Called by the movement itself.</summary>
    public void PlayCardRevealSound() => SoundManager.Instance.PlaySound("RewardReveal.ogg");

    public void Finish() => OnFinishDelegate?.Invoke();
}
