using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Shared.Helper;

public static partial class UGCConstants
{
    public static (int Width, int Height) RoomTypeSizePixels(this RoomType roomType)
    {
        (int columns, int rows) = RoomTypeSize[roomType];
        return (columns * roomChunkSize, rows * roomChunkSize);
    }
}
