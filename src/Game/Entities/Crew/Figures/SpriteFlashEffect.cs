using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Entities.Crew.Figures;

/// <summary>Lets a part of a crew member glow who can use their power, as long as the player has selected them.</summary>
public sealed class SpriteFlashEffect : Component
{
    public Color FlashColor = Color.Parse("#ffa500");

    private Image? picture;
    private CharacterPartObject? body;

    protected override void Awake()
    {
        picture = Object.Get<Image>();
        body = Object.Get<CharacterPartObject>();
    }

    protected override void Update()
    {
        picture?.Values.Set(ShaderController.PingPongGlowTo, FlashColor);
        Glow(body?.characterEntity is { isSelected: true });
    }

    protected override void OnDisable() => Glow(false);

    private void Glow(bool isOn) => picture?.Values.Set(ShaderController.PingPongGlowFade, isOn ? 1 : 0);
}
