/*
 * Shows the rewards of each level for one element at a time and, if the subject allows it, lets
 * the player confirm that element. ShowMenu selects the subject's element and fills the levels
 * through ChangeItem, which also runs when another title is picked. Confirming sends the chosen
 * number through DysonSpherePanel.SendRequest.
 */
using Orvane.Game.Regional.LiveOps.Tables;
using Orvane.Game.Regional.LiveOps;

namespace Orvane.Game.Regional.Events.DysonSphere;

/// <summary>What the sphere brings on each level, for each element. The element is chosen here, once.</summary>
public sealed class DysonSphereItemOptionsPanel : MenuPanel<SphereChoice>
{
    private ScrollList m_TitleButtonTrans = null!, levels = null!;
    private SceneObject m_confirmationBtn = null!;

    protected override SphereChoice Usual => new(1, CanChoose: false);

    public override void ShowMenu()
    {
        titleText!.Value = (Subject.CanChoose ? "选择道具" : "道具说明").Translate();
        m_confirmationBtn.Active = Subject.CanChoose;
        SphereElement[] elements = SphereElement.All;
        m_TitleButtonTrans.Show(elements, ChangeItem);
        // Elements count from 1 and the array from 0, so element 1 is at index 0. A subject with
        // element 0 would throw here.
        m_TitleButtonTrans.Chosen = elements[Subject.Element - 1];
        ChangeItem(elements[Subject.Element - 1]);
        base.ShowMenu();
    }

    public void ConfirmationButtonClick()
    {
        if (m_TitleButtonTrans.Chosen is SphereElement element)
            DysonSpherePanel.SendRequest("/php/activity/DysonSphere-SelectLucky.php", element.Number, () =>
            {
                // The answer may come after the panel is gone, hence the check before closing.
                if (this.Exists()) HandleClose();
            });
    }

    private void ChangeItem(SphereElement element) =>
        levels.Show(ActivityManager.Instance.dysonSphereData.Rows()
            .Select(level => new SphereHarvest(level.Number, level.GrowthRewards(element.Number), level.RipeRewards(element.Number))));
}
