namespace Orvane.Game.Engine.Menus.Parts;

/// <summary>A short message that comes and goes by itself.</summary>
public sealed class FlashPanelBehaviour : Component
{
    public Text FlashTextComp = null!;

    /// <summary>The object is destroyed when it is hidden.</summary>
    public bool destroyOnDisable = true;

    public Action? onDestroyDelegate;
    public Action? onClickDelegate;

    public void SetFlashMessage(string msg) => FlashTextComp.Value = msg;
    public void PlayAppearSound() => SoundManager.Instance.PlaySound("collect.ogg");

    public void ButtonClicked()
    {
        SoundManager.Click();
        onClickDelegate?.Invoke();
    }

    /// <summary>Called at the end of the animation.</summary>
    public void Leave() => Object.Active = false;

    protected override void OnDisable()
    {
        if (destroyOnDisable) Object.Destroy();
    }

    protected override void OnDestroy() => onDestroyDelegate?.Invoke();
}
