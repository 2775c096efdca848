namespace Orvane.Game.Regional.Novice.Crew;

/// <summary>What a crew member is good for, in a word.</summary>
public sealed class ChinaCharacterTagItem : Component
{
    private static readonly string[] roles = ["加速", "防御", "跑修", "站桩", "科技", "武器", "导航", "引擎", "追杀", "跳帮"];

    public Text tagText = null!;
    public SceneObject selectImage = null!;

    /// <summary>The tag stands in the editor.</summary>
    private bool m_isSelect;

    public bool IsSelected => selectImage.Active;

    /// <summary>Tags go from 1 to 10. In the editor they can be chosen.</summary>
    public void SetData(int tag, bool isSelect)
    {
        m_isSelect = isSelect;
        selectImage.Active = false;
        if (tag >= 1 && tag <= roles.Length) tagText.Value = roles[tag - 1].Translate();
    }

    public void SetTagTextColor(Color color) => tagText.Color = color;
    public void SetTagTextFontSize(int fontSize) => tagText.Font = fontSize;
    public void SetSelect() => selectImage.Active = true;

    public void SelectCharacterTag()
    {
        if (m_isSelect) selectImage.Active = !selectImage.Active;
        else ChinaCharacterTagInfoPanel.Open();
    }
}
