/*
 * Opens an announcement whose picture comes from a local server, and waits until the picture shows
 * and the card is gone. The assets' data goes to a temporary folder that lives as long as the
 * test.
 */
using Quillo.Game.Popups.Announcements;
using Quillo.Game.Sdk.Assets;
using Quillo.Protocol;
using Quillo.Server;

namespace Quillo.Game.Tests.Social;

public sealed class LetterPictureTests : WholeGameTest, IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("letter");

    /// <summary>
    /// The game ends first, so that nothing uses the folder when it is deleted.
    /// </summary>
    void IDisposable.Dispose()
    {
        Dispose();
        _folder.Delete(recursive: true);
    }

    protected override void AddServices() => Stage.Services.Set(new AssetPlaces { DataFolder = _folder.FullName });

    [Fact]
    public async Task A_picture_of_the_web_takes_the_place_of_a_postcard()
    {
        await using var server = new LocalServer(files: null);
        await server.StartAsync();
        Play("until Login/PlayButton 10000");
        AnnouncementController.Open(new Announcement { ImgUrl = $"{server.Address}{Neighbour.All[0].SocialId}/picture" }, onCloseOver: null);
        Play("until Sheet/Photo/Picture 100000\ngone Sheet/Photo/Card 1");
    }
}
