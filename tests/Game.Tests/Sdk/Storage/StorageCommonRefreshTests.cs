/*
 * Checks how StorageCommonRefresh fills the StorageCommon record from device facts and an
 * attribution provider. Record and provider live as long as the test, while Refresh makes a new
 * refresher over them, so what must outlast a refresher has to stand in the record.
 */
using Quillo.Game.Sdk.Storage.Device;
using Quillo.Game.Sdk.Storage.Records.Common;

namespace Quillo.Game.Tests.Sdk.Storage;

public sealed class StorageCommonRefreshTests
{
    private readonly StorageCommon _common = new();
    private readonly FakeProvider _provider = new();

    [Fact]
    public void It_asks_less_and_less_often()
    {
        var refresh = Refresh(versionCode: 7);
        var seconds = new List<int>();
        for (var second = 1; second <= 300; second++)
        {
            _common.Platform = 0;
            // A hair over a second keeps rounding from delaying a call due on a whole second, and
            // adds only 0.3 seconds in 300 steps. The gaps expected below are 2, 4, 8, 16, 32 and
            // then 64 seconds, where the doubling stops.
            refresh.Update(1.001f);
            if (_common.Platform != 0)
                seconds.Add(second);
        }

        Assert.Equal([1, 3, 7, 15, 31, 63, 127, 191, 255], seconds);
    }

    [Fact]
    public void The_first_answer_stays()
    {
        var refresh = Refresh(versionCode: 7);
        refresh.UpdateStorageCommon();
        Assert.Equal("", _common.Marketing.Network);
        Assert.Equal(("model", "4096"), (_common.DeviceModel, _common.DeviceMemory));

        _provider.Attribution = new InstallAttribution("t", "first", "", "a", "c", "l");
        _provider.TrackeeId = "one";
        refresh.UpdateStorageCommon();
        // Network is filled already and stays "first"; Campaign was still empty and takes "late".
        _provider.Attribution = new InstallAttribution("t", "second", "late", "a", "c", "l");
        _provider.TrackeeId = "two";
        refresh.UpdateStorageCommon();

        Assert.Equal(("first", "late", "one"), (_common.Marketing.Network, _common.Marketing.Campaign, _common.AdjustId));
    }

    [Fact]
    public void An_update_of_the_program_is_reported_once()
    {
        var changes = new List<(string Old, string New)>();
        // The first 7 has no predecessor, the second is no change, the first 8 reports ("7", "8"),
        // and the last finds 8 in the record.
        foreach (var version in new[] { 7, 7, 8, 8 })
        {
            var refresh = Refresh(version);
            refresh.NativeVersionChanged += (old, now) => changes.Add((old, now));
            refresh.UpdateStorageCommon();
        }

        Assert.Equal([("7", "8")], changes);
    }

    private StorageCommonRefresh Refresh(int versionCode) =>
        new(_common, new DeviceFacts(3, "type", "model", 4096, versionCode)) { Attribution = _provider };

    private sealed class FakeProvider : IAttributionProvider
    {
        public string TrackeeId { get; set; } = "";

        public string InviteCode => "";

        public string Idfa => "";

        public InstallAttribution? Attribution { get; set; }

        public void SetSessionParameter(string key, string value)
        {
        }

        public void SetPushToken(string token)
        {
        }
    }
}
