namespace Orvane.Game.Social.Fleet;

/// <summary>One of the things that ranks differ in.</summary>
public sealed class FleetPermissionCell : ListRow<FleetPermission>
{
    private Text permissionText = null!;

    protected override void Fill(FleetPermission record) =>
        permissionText.Value = $"{record.Label.Translate()}: <color={(record.IsGranted ? "lime" : "red")}>{(record.IsGranted ? "Yes" : "No").Translate()}</color>";
}
