using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Home.Scene.Status;

/// <summary>A rim within a picture, such as that of a store that is full.</summary>
public sealed class UltimateOutline : Component
{
    private float fade;

    public void EnableOutline(bool enable)
    {
        if (fade == (enable ? 1 : 0)) return;
        fade = enable ? 1 : 0;
        UpdateUI();
    }

    public void UpdateUI()
    {
        if (Object.Get<Image>() is not { } image) return;
        image.Material ??= Stage.Templates.FindMaterial("UltimateInnerOutline");
        image.Values.Set(ShaderController.InnerOutlineFadeRange, fade);
    }
}
