using System.Collections;

namespace Orvane.Game.Regional.Guide;

/// <summary>Makes something on a display or in a menu a step of the regional guide.</summary>
public sealed class ChinaGuideStep : Component
{
    public int chinaGuideStepId;
    public ChinaGuideType guideType;

    /// <summary>A button leads on, not the thing itself.</summary>
    public bool isCanClick;

    /// <summary>A key of texts.</summary>
    public string descText = "";

    /// <summary>The step only explains something: nothing on the screen can be touched.</summary>
    public bool isillustrate;

    /// <summary>The step is there in the first frame, before the scene greets the player.</summary>
    public bool isNotDelay;

    public bool isLeftRoleShow = true, isRightArrowShow = true;

    public void RegisterGuide() => ChinaGuideManager.Instance.RegisterGuide(this);

    protected override void OnEnable()
    {
        if (isNotDelay) RegisterGuide();
        else Run(RegisterLater());
    }

    private IEnumerator RegisterLater()
    {
        yield return null;
        RegisterGuide();
    }
}
