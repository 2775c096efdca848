namespace Orvane.Model.Records.Account;

/// <summary>A skin set that a player owns.</summary>
public sealed class UserSkin : OvObject
{
    [Wire] public int UserSkinId { get; set; }
    [Wire] public int UserId { get; set; }
    [Wire] public int SkinSetId { get; set; }
    [Wire(Date = DateForm.Sortable)] public DateTime DateUpdated { get; set; } = DateTime.UtcNow;
}
