namespace Orvane.Game.Social.Fleet;

/// <summary>One of the things that ranks differ in.</summary>
public sealed class FleetPermissionCell : ListRow<FleetPermission>
{
    private Text permissionText = null!;

    protected override void Fill(FleetPermission record) =>
        permissionText.Value = $"{record.Label.Translate()}: "
            + (record.IsGranted ? $"<color=lime>{"Yes".Translate()}</color>" : $"<color=red>{"No".Translate()}</color>");
}
