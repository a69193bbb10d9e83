/*
 * Checks downloads through NetworkFileIOManager against the local server, and the limits of the
 * memory cache. The constructor puts a 300-byte face.png on the server and starts the game. Ask
 * then requests a file, and its callback adds to _answers, so a test steps the game with Until
 * before it compares.
 */
using Quillo.Game.Sdk.Assets.Pictures;

namespace Quillo.Game.Tests.Sdk.Assets;

public sealed class PictureTests : InstalledGame
{
    private readonly List<(bool IsSuccess, int Length, int Status)> _answers = [];

    private static NetworkFileIOManager Pictures => Manager<NetworkFileIOManager>.Instance;

    public PictureTests()
    {
        Directory.CreateDirectory(Folder("server"));
        File.WriteAllBytes(Folder("server/face.png"), new byte[300]);
        new TestBuild("v1").WritePackage(Folder("package"));
        Start();
    }

    [Fact]
    public void One_download_serves_all_who_ask_and_the_next_run()
    {
        // Nothing is in memory yet, so the call gives null and the bytes come later. The second
        // request joins the download under way.
        Assert.Null(Ask("face.png"));
        Ask("face.png");
        Until(() => _answers.Count == 2);
        // The callback has run by the time Ask returns, with status 0 because no request was made.
        Assert.Equal(300, Ask("face.png")!.Length);
        Assert.Equal([(true, 300, 200), (true, 300, 200), (true, 300, 0)], _answers);

        Server.Faults.IsOffline = true;
        Start();
        Ask("face.png");
        Until(() => _answers.Count == 4);
        Assert.Equal((true, 300, 200), _answers[^1]);
    }

    [Fact]
    public void A_failure_is_told_and_not_kept()
    {
        Ask("nobody.png");
        Until(() => _answers.Count == 1);
        Server.Faults.IsOffline = true;
        Ask("nobody.png");
        Until(() => _answers.Count == 2);
        // The second status is 0 and not 404, so the first failure was not remembered.
        Assert.Equal([(false, 0, 404), (false, 0, 0)], _answers);
        Assert.False(Pictures.IsImageDownloaded(Server.Address + "nobody.png"));
    }

    [Fact]
    public void Whoever_leaves_does_not_hear_of_the_picture()
    {
        Ask("face.png");
        Pictures.RemoveGetFileBytesResponse(Server.Address + "face.png");
        Until(() => Pictures.IsImageDownloaded(Server.Address + "face.png"));
        Assert.Empty(_answers);
    }

    [Fact]
    public void Memory_holds_what_was_used_last()
    {
        const int MiB = 1 << 20;
        var memory = new FileMemoryCacheManager();
        for (var i = 0; i < 12; i++)
            memory.AddDataToMemoryCache($"{i}", new byte[4 * MiB]);
        // The twelve entries fill 48 MiB. Reading "0" makes "1" the oldest, and an entry of 5 MiB
        // is not taken in, so the size stays.
        memory.GetDataFromMemoryCache("0");
        memory.AddDataToMemoryCache("large", new byte[5 * MiB]);
        Assert.Equal(48 * MiB, memory.CurrentMemoryCacheSize);

        memory.AddDataToMemoryCache("a", new byte[(5 * MiB) - 1]);
        memory.AddDataToMemoryCache("b", new byte[(5 * MiB) - 1]);
        Assert.Equal(["1", "2"], Enumerable.Range(0, 12).Select(i => $"{i}").Where(key => memory.GetDataFromMemoryCache(key) is null));
    }

    private byte[]? Ask(string name) =>
        Pictures.GetFileBytesWithUrl(Server.Address + name, (isSuccess, data, status) => _answers.Add((isSuccess, data.Length, status)));
}
