namespace Orvane.Game.Engine.Menus.Parts;

/// <summary>Gives the links of the text on the same object something to do.</summary>
public sealed class TextHyperlinkHandler : Component
{
    private readonly Dictionary<string, Action> actionsDictionary = [];

    public void SetLinkAction(string key, Action linkedAction) => actionsDictionary[key] = linkedAction;

    protected override void Awake()
    {
        Object.Get<Text>()?.LinkClicked = link => actionsDictionary.GetValueOrDefault(link)?.Invoke();
    }
}
