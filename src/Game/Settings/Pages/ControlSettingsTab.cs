using Orvane.Game.Settings.Controls;

namespace Orvane.Game.Settings.Pages;

/// <summary>The keys of all actions, by category, and new ones for each.</summary>
public sealed class ControlSettingsTab : SerializableSettingTab
{
    /// <summary>The button of a place that has keys.</summary>
    private static readonly Color assigned = new(0, 1, 0.9f);

    private SceneObject ContentPanel = null!;
    private Template CategoryKeyObject = null!, KeyObject = null!;

    private readonly Dictionary<string, SceneObject> Categories = [], Keys = [];

    public void RefreshKeysUI()
    {
        OvsKeyBindings bindings = OvsKeyBindings.Instance;
        foreach (OvsKeyInput keys in bindings.Map.Values.ToArray())
            UpdateKeyUI(bindings.CategoryMap[keys.Action], keys.Action, keys.Primary, keys.Secondary);
    }

    public void UpdateKeyUI(string category, string actionName, Key[] keyCodesPrimary, Key[] keyCodesSecondary)
    {
        if (!Categories.TryGetValue(category, out SceneObject? header))
        {
            Categories[category] = header = CategoryKeyObject.Create(ContentPanel);
            header.Find("Category")!.Find("Label")!.Get<Text>()!.Value = category.Translate();
        }
        if (!Keys.TryGetValue(actionName, out SceneObject? row))
        {
            Keys[actionName] = row = KeyObject.Create(ContentPanel);
            row.Name = actionName;
            row.Index = header.Index + 1;
            row.Find("ActionName")!.Find("Label")!.Get<Text>()!.Value = actionName.Translate();
            Begin(row, "PrimaryButton", actionName, keys => OvsKeyBindings.Instance.SaveAction(actionName, keys, null));
            Begin(row, "SecondaryButton", actionName, keys => OvsKeyBindings.Instance.SaveAction(actionName, null, keys));
        }
        Show(row.Find("PrimaryButton")!, keyCodesPrimary);
        Show(row.Find("SecondaryButton")!, keyCodesSecondary);
    }

    /// <summary>All keys are the usual ones again.</summary>
    public void Reset()
    {
        OvsKeyBindings.Instance.ResetToDefault();
        RefreshKeysUI();
    }

    protected override void Start() => RefreshKeysUI();

    private void Begin(SceneObject row, string place, string actionName, Func<Key[], string?> save)
    {
        KeyboardControlButton button = row.Find(place)!.Get<KeyboardControlButton>()!;
        button.ActionName = actionName;
        button.OnKeyCapture = keys =>
        {
            string? loser = save(keys);
            RefreshKeysUI();
            if (loser != null) TellOfLoss(loser, keys);
        };
    }

    /// <summary>Its line may be far down the list.</summary>
    private static void TellOfLoss(string action, Key[] keys)
    {
        bool hasOther = OvsKeyBindings.Instance.Map[action] is not { Primary: [], Secondary: [] };
        AlertController.ShowAlert("Controls".Translate(), (hasOther ? "{0} was \"{1}\", which still has another key."
            : "{0} was \"{1}\". That has no key now.").Translate(Describe(keys), action.Translate()));
    }

    private static string Describe(Key[] keys) => string.Join(" + ", keys.Select(OvsKeyBindings.GetDescription));

    private static void Show(SceneObject place, Key[] keys)
    {
        place.Find("Label")!.Get<Text>()!.Value = keys.Length > 0
            ? Describe(keys) : "Click to assign a key".Translate();
        place.Get<Image>()!.Color = keys.Length > 0 ? assigned : Color.White;
    }
}
