/*
 * Adds volley animations, tints and the maker's details to the common look of a skin. Animations
 * are looked up from their ids through links, and the creation date travels as a text that
 * CreationDateString converts both ways.
 */
using System.Text.Json.Serialization;
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Shared;

namespace Orvane.Model.Designs.Metadata;

/// <summary>What a skin changes beside its picture, and who made it.</summary>
public sealed class SkinMetadata : LookMetadata
{
    private static readonly DateCodec dateTexts = new(DateForm.Sortable);
    private Link<OvAnimation> volley, volleyLaunch;

    public int VolleyAnimationId { get; set; }
    public OvAnimation? VolleyAnimation => volley.Get(VolleyAnimationId);
    public int VolleyLaunchAnimationId { get; set; }
    public OvAnimation? VolleyLaunchAnimation => volleyLaunch.Get(VolleyLaunchAnimationId);
    public bool UseDefaultIdleAnimation { get; set; }
    public RgbaColor LaunchTintColor { get; set; } = RgbaColor.White;
    public RgbaColor FlightTintColor { get; set; } = RgbaColor.White;
    public RgbaColor HitTintColor { get; set; } = RgbaColor.White;
    public int CreatorUserId { get; set; }
    public string? CreatorUserName { get; set; }
    public int OriginalUGCSkinSetId { get; set; }

    /// <summary>
    /// Kept out of the JSON because CreationDateString takes the same name there, and two
    /// properties can't share one. Assigned dates pass through GameDate.Stored; the initial origin
    /// goes straight into the field.
    /// </summary>
    [JsonIgnore] public DateTime CreationDate { get; set => field = GameDate.Stored(value); } = GameDate.Origin;

    [JsonPropertyName("CreationDate")]
    public string? CreationDateString
    {
        // The origin stands for no date, so it's written as an empty text.
        get => CreationDate == GameDate.Origin ? "" : $"{CreationDate:s}";
        set
        {
            // Null or empty resets the date, while a text that can't be read leaves it as it was.
            if (string.IsNullOrEmpty(value)) CreationDate = GameDate.Origin;
            else if (dateTexts.Read(value, out DateTime date)) CreationDate = date;
        }
    }
}
