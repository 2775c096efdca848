namespace Orvane.Runtime.Tests;

public sealed class DiskFilesTests
{
    [Fact]
    public void A_drive_that_does_not_tell_its_size_is_not_taken_for_a_full_one()
    {
        Assert.Null(new DiskFiles("/proc").FreeBytes);
        Assert.NotNull(new DiskFiles(Path.GetTempPath()).FreeBytes);
    }
}
