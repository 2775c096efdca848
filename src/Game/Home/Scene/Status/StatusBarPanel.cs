using Orvane.Game.Battle.Scene.Results;

namespace Orvane.Game.Home.Scene.Status;

/// <summary>A value of a ship as a bar of points.</summary>
public sealed class StatusBarPanel : Component
{
    public enum BarType { Energy = 0, Hull = 1, Shield = 2, Evasion = 3 }

    private static readonly (string Icon, string Caption, Color Color)[] looks =
    [
        ("iconXP", "POW", new(1, 209 / 255f, 31 / 255f)), ("iconHP", "HP", new(194 / 255f, 46 / 255f, 46 / 255f)),
        ("iconShield", "SHL", new(45 / 255f, 145 / 255f, 1)), ("iconDodge", "EVA", new(24 / 255f, 110 / 255f, 51 / 255f)),
    ];

    public SceneObject? icon, frame;
    public DivisionBarUI divisionBar = null!;
    public Text text = null!;

    /// <summary>A mark at a share of the bar.</summary>
    public SceneObject? divider;

    public BarType barType;

    /// <summary>Gives the bar its look, and fills it.</summary>
    public void InitBar(BarType newBarType, int maxPoint)
    {
        barType = newBarType;
        if (Enum.IsDefined(newBarType))
        {
            icon.SetPicture(SpriteManager.GetSpriteByKey(looks[(int)newBarType].Icon));
            text.Value = $"{looks[(int)newBarType].Caption.Translate()}: {maxPoint}";
            divisionBar.SetColor(looks[(int)newBarType].Color);
        }
        divisionBar.MAXPoints = maxPoint;
        divisionBar.Point = maxPoint;
    }

    /// <summary>The divider stands at a share of the bar; at 0 there is none.</summary>
    public void UpdateBar(int points, string textValue, float dividerValue = 0)
    {
        divisionBar.Point = points;
        if (Enum.IsDefined(barType)) text.Value = $"{looks[(int)barType].Caption.Translate()}: {textValue}";
        if (divider == null) return;
        divider.Active = dividerValue > 0;
        if (dividerValue <= 0) return;
        divider.Box.AnchorMin = new(dividerValue, 0);
        divider.Box.AnchorMax = new(dividerValue, 1);
        divider.Box.Offset = divider.Box.Offset with { X = 0 };
    }
}
