/*
 * Sends the server what it has to refuse and checks the error code for each: wrong proofs and
 * tokens, saves that are stale or broken, texts and files that are too long, and a request that is
 * none of the protocol's. Most tests log in through a ServerCaller first, so that a refusal comes
 * from the check in question and not from a missing login. Each also has a valid counterpart where
 * that is needed to show that the refusal is not general.
 */
using System.Net.Sockets;
using System.Text;
using Quillo.Protocol;

namespace Quillo.Game.Tests.Net;

/// <summary>What the server must not believe.</summary>
public sealed class ServerChecksTests : ServerTest
{
    [Fact]
    public async Task Nobody_gets_at_a_player_without_a_secret()
    {
        using var caller = new ServerCaller(Secret) { Address = Server.Address };
        var login = await caller.Login("device");
        // Shows that the token works before the same request is refused with others.
        Assert.Equal(ErrorCode.Success, await CodeOf(new CHeartBeat()));

        Assert.Equal(ErrorCode.ChecksumError, await CodeOf(new CLogin { DeviceId = "device", Checksum = new string('0', 40) }));
        // A session token must not pass as a refresh token, and further down a refresh token must
        // not pass as a session token.
        Assert.Equal(ErrorCode.TokenExpireError, await CodeOf(new CLogin { DeviceId = "device", RefreshToken = login.Token }));
        Assert.Equal(ErrorCode.ParameterError, await CodeOf(new CLogin { DeviceId = "device", FacebookToken = "e30.e30" }));
        // SignIn makes a pass for Facebook, which must not bind an Apple account.
        Assert.Equal(ErrorCode.ParameterError, await CodeOf(new CBindApple { AppleIdentityToken = SignIn("ada") }));
        caller.Token = login.RefreshToken;
        Assert.Equal(ErrorCode.TokenExpireError, await CodeOf(new CHeartBeat()));

        caller.Token = login.Token;
        // A pass from SignIn holds for 60 days from Now, whatever ClockShift is, so after 61 days
        // both the session and the pass have run out.
        ClockShift = TimeSpan.FromDays(61);
        Assert.Equal(ErrorCode.TokenExpireError, await CodeOf(new CHeartBeat()));
        Assert.Equal(ErrorCode.FacebookAuthExpireError, await CodeOf(new CLogin { DeviceId = "device", FacebookToken = SignIn("ada") }));

        // Asking for the bare IMessage lets one helper take the answers to all these requests.
        async Task<ErrorCode> CodeOf(Google.Protobuf.IMessage request) => (await caller.Call<Google.Protobuf.IMessage>(request)).Code;
    }

    [Fact]
    public async Task A_save_is_only_replaced_by_a_game_that_knows_it_and_never_by_nonsense()
    {
        using var caller = new ServerCaller(Secret) { Address = Server.Address };
        await caller.Login("device");
        Assert.Equal(ErrorCode.ProfileNotExistsError, (await caller.Call<SGetProfile>(new CGetProfile())).Code);
        // An update never creates the first save, even with an old version of 0.
        Assert.Equal(ErrorCode.ProfileNotExistsError, (await Update(0, 5, "{}")).Code);
        Assert.Equal(ErrorCode.ParameterError, (await caller.Call<SCreateProfile>(new CCreateProfile { Profile = new Profile { Json = "{" } })).Code);
        // The save starts at version 7, from which the updates below count.
        var first = new CCreateProfile { Profile = new Profile { Json = "{}", Version = 7 } };
        Assert.Equal(ErrorCode.Success, (await caller.Call<SCreateProfile>(first)).Code);
        Assert.Equal(ErrorCode.ProfileExistsError, (await caller.Call<SCreateProfile>(first)).Code);

        // The old version is right here, so only the empty text can be the reason for the refusal.
        Assert.Equal(ErrorCode.ParameterError, (await Update(7, 8, "")).Code);
        // 6 is not the stored 7. The answer brings the stored save along, which also shows that
        // the refused update has changed nothing.
        var (code, answer) = await Update(6, 8, """{"a": 1}""");
        Assert.Equal((ErrorCode.ProfileVersionConflictionError, first.Profile), (code, answer.Profile));
        (code, answer) = await Update(7, 8, """{"a": 1}""");
        Assert.Equal((ErrorCode.Success, 8ul), (code, answer.Profile.Version));

        // Another device id is another player, who must not see the first one's save.
        await caller.Login("another device");
        Assert.Equal(ErrorCode.ProfileNotExistsError, (await caller.Call<SGetProfile>(new CGetProfile())).Code);

        // An update is accepted only if oldVersion is the version that the server has stored.
        Task<(ErrorCode Code, SUpdateProfile Answer)> Update(ulong oldVersion, ulong version, string json) => caller.Call<SUpdateProfile>(
            new CUpdateProfile { OldVersion = oldVersion, Profile = new Profile { Json = json, Version = version } });
    }

    [Fact]
    public async Task Nothing_is_kept_that_is_longer_than_any_real_text()
    {
        using var caller = new ServerCaller(Secret) { Address = Server.Address };
        await caller.Login("device");
        var longText = new string('x', 9_000_000);
        // A thousand characters do for the Facebook pass, since SignIn repeats the id in the name
        // and the mail address. The type stands on both sides of the comparison only to name the
        // request that fails.
        foreach (var request in new Google.Protobuf.IMessage[]
        {
            new CPreparePayment { ProductId = longText },
            new CBindFirebase { FirebaseInstanceId = longText },
            new CBindFacebook { FacebookToken = SignIn(longText[..1000]) },
            new CUpdatePersonas { Personas = new Personas { Email = longText } },
            new CCreateProfile { Profile = new Profile { Json = $$"""{"a": "{{longText}}"}""" } },
        })
            Assert.Equal((request.GetType(), ErrorCode.ParameterError), (request.GetType(), (await caller.Call<Google.Protobuf.IMessage>(request)).Code));
        // Only the owner may read or write the database. Windows has no such file modes, and the
        // call would throw there.
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, System.IO.File.GetUnixFileMode(DatabaseFile));
    }

    /// <summary>Any web page can send something to a port that it finds.</summary>
    [Fact]
    public async Task What_is_no_request_is_refused_before_it_is_read()
    {
        var address = new Uri(Server.Address);
        using var page = new TcpClient(address.Host, address.Port);
        // Announces 29,000,000 bytes and sends none of them, so a server that waited for the body
        // would never answer.
        await page.Client.SendAsync(Encoding.ASCII.GetBytes($"POST / HTTP/1.1\r\nHost: {address.Authority}\r\nContent-Length: 29000000\r\n\r\n"));
        using var answer = new StreamReader(page.GetStream());
        // A refusal comes with status 200 too, since the protocol has its error code in a header.
        Assert.Equal("HTTP/1.1 200 OK", await answer.ReadLineAsync());
    }

    [Fact]
    public async Task Only_pictures_are_shared()
    {
        using var caller = new ServerCaller(Secret) { Address = Server.Address };
        await caller.Login("device");
        byte[] picture = [0xFF, 0xD8, 0xFF, 1, 2, 3];
        var (code, answer) = await Upload("jpg", picture);
        Assert.Equal(ErrorCode.Success, code);
        // A plain client without a token, as a picture is open to anyone who has its address.
        using var browser = new HttpClient();
        Assert.Equal(picture, await browser.GetByteArrayAsync(answer.FileRul));

        // The same bytes pass as jpg but not as png, so the type has to fit the content.
        Assert.Equal(ErrorCode.ParameterError, (await Upload("png", picture)).Code);
        Assert.Equal(ErrorCode.ParameterError, (await Upload("../jpg", picture)).Code);
        // Begins like the picture that was accepted, so its 5,000,006 bytes are the only reason to
        // refuse it.
        Assert.Equal(ErrorCode.ParameterError, (await Upload("jpg", [.. picture, .. new byte[5_000_000]])).Code);

        Task<(ErrorCode Code, SUploadFile Answer)> Upload(string type, byte[] data) => caller.Call<SUploadFile>(
            new CUploadFile { File = new Quillo.Protocol.File { FileType = type, FileData = Google.Protobuf.ByteString.CopyFrom(data) } });
    }
}
