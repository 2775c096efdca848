namespace Orvane.Game.Home.Items;

/// <summary>Finding items in the tables by what they are.</summary>
public sealed partial class ItemManager
{
    /// <summary>Where the upgrades of a root end.</summary>
    public ItemDesign? GetTopLevelItemDesign(int rootItemDesignId) =>
        designs.Rows.Where(design => design.RootItemDesignId == rootItemDesignId).MaxBy(static design => design.Level);

    /// <summary>Finds what can be traded under a name, the best match first. The id tells the caller which search was answered.</summary>
    public void SearchForItemDesignByName(string query, int max, int searchId, Action<List<ItemDesign>, int>? callback)
    {
        ItemDesign[] all = [.. designs.Rows];
        SharedManager.Instance.RunActionAsync(() =>
        {
            List<ItemDesign> found = [.. all.Where(static design => design.IsTradable)
                .Select(design => (Design: design, Name: MatchOf(design)))
                .Where(static match => match.Name != null)
                .OrderBy(static match => match.Name!.Length).Take(max).Select(static match => match.Design)];
            SharedManager.Instance.SendTaskToMainThread(() => callback?.Invoke(found, searchId), overridePrefs: true);
        }, overridePrefs: true);

        string? MatchOf(ItemDesign design) => new[] { design.ItemDesignName, design.ItemDesignNameEN }
            .FirstOrDefault(name => name.Contains(query, StringComparison.CurrentCultureIgnoreCase));
    }
}
