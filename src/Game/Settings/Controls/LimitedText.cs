using Orvane.Model.Rules;

namespace Orvane.Game.Settings.Controls;

/// <summary>Beside a text field: it takes as many letters as the server.</summary>
public sealed class LimitedText : Component
{
    public TextLimit limit;

    protected override void Awake() => Object.Get<TextField>()!.MaxLength = (int)limit;
}
