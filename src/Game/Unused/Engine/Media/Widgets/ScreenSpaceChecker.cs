namespace Orvane.Game.Engine.Media.Widgets;

/// <summary>Hides its object on screens that are too small for it.</summary>
public sealed class ScreenSpaceChecker : Component
{
    public bool checkWidth, checkHeight;

    /// <summary>In pixels. A screen of just that size is too small, too.</summary>
    public float minScreenWidth, minScreenHeight;

    /// <summary>What is hidden stays so until somebody shows it, which is the next check.</summary>
    public void CheckScreen() => Object.Active = !(checkWidth && minScreenWidth >= Stage.Screen.Width)
        && !(checkHeight && minScreenHeight >= Stage.Screen.Height);

    protected override void OnEnable() => CheckScreen();
}
