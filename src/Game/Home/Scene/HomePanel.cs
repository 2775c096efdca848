using System.Collections;

namespace Orvane.Game.Home.Scene;

/// <summary>A window that slides in over the home scene and goes away when it is closed.</summary>
public sealed class HomePanel : Component
{
    private const string OpenFlag = "PanelOpen";
    private const float ClosingSeconds = 0.3f;

    public void Show() => Object.Get<Animator>()![OpenFlag] = true;

    private void HandleClose()
    {
        Object.Get<Animator>()![OpenFlag] = false;
        Object.AcceptsPointer = false;
        Run(Leave());
    }

    private IEnumerator Leave()
    {
        yield return Wait.Seconds(ClosingSeconds);
        Object.Destroy();
    }
}
