namespace Orvane.Game.Engine.Media.Widgets;

/// <summary>A picture of the world that looks pressed while it is held.</summary>
public sealed class SpriteRendererButton : Component
{
    public string SPRITE_KEY_BUTTON_ON = "skill_button_Active";
    public string SPRITE_KEY_BUTTON_OFF = "skill_button_standard";

    private Image? _spriteRenderer;

    public Action? ClickEvent { get; set; }

    public void ClickActive() => Show(SPRITE_KEY_BUTTON_ON);
    public void ClickInactive() => Show(SPRITE_KEY_BUTTON_OFF);

    protected override void Start()
    {
        SharedManager.Instance.SetEventTrigger(Object, PointerMoment.Down, _ => ClickActive());
        SharedManager.Instance.SetEventTrigger(Object, PointerMoment.Up, _ => ClickInactive());
        SharedManager.Instance.SetEventTrigger(Object, PointerMoment.Click, _ => ClickEvent?.Invoke());
        ClickInactive();
    }

    private void Show(string key)
    {
        Image picture = _spriteRenderer ??= Object.GetOrAdd<Image>();
        picture.Sprite = SpriteManager.GetSpriteByKey(key)?.EngineSprite;
        // An image without a sprite would be a plain area.
        picture.Enabled = picture.Sprite != null;
    }
}
