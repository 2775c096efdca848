namespace Orvane.Game.Tests.Engine.Requests;

public sealed partial class FileStoreTests
{
    [Fact]
    public void Texts_can_be_written_in_binary_digits() =>
        Assert.Equal(("0100111101101011", "Ok"), (SimpleManager.StringToBinary("Ok"), SimpleManager.BinaryToString("0100111101101011")));
}
