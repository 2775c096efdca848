namespace Orvane.Model.Shared.Apis.Designs;

/// <summary>Asks for the tables of game data that change often.</summary>
public sealed class ListAllDynamicDesignsApi : DesignVersionsApi
{
    public int ListItemDesignVersion { get; set; }
    public int ListAllPromotionDesignVersion { get; set; }
    public int ListAllTaskDesignVersion { get; set; }
}
