/*
 * Answers logins, and requests that tie a Facebook or Apple account or a push address to a player.
 * A login finds its player by refresh token, by account or by device; the latter two make a player
 * when none is found. It then hands the device to that player and begins a session. The bind
 * requests work on the player whom the call already names.
 */
using System.Security.Cryptography;
using System.Text;
using Quillo.Protocol;

namespace Quillo.Server.Api.Accounts;

/// <summary>Logs players in, and ties their accounts to those they have elsewhere.</summary>
internal sealed class AccountAnswers(ServerDatabase data, byte[] secret, bool isForOneGame)
{
    private readonly PlayerTable _players = new(data);
    /// <summary>
    /// Remembers recent sessions and forgets them when a login begins, so Login and PlayerOf have
    /// to share this instance: a second one could go on accepting a replaced token from memory.
    /// </summary>
    private readonly SessionTable _sessions = new(data);

    public void AddTo(ApiAnswers answers)
    {
        answers.Add<CLogin, SLogin>(Login);
        answers.Add<CBindFacebook, SBindFacebook>(BindFacebook);
        answers.Add<CBindApple, SBindApple>(BindApple);
        answers.Add<CBindFirebase, SBindFirebase>(BindFirebase);
    }

    /// <exception cref="ApiError">The token belongs to no living login.</exception>
    public long PlayerOf(string tokenName, long now) => _sessions.PlayerOf(tokenName, now);

    private SLogin Login(CLogin request, ApiCall call)
    {
        // Every way of logging in stores a session under this id, so even a refresh token needs
        // it.
        if (request.DeviceId.Length == 0)
            throw new ApiError(ErrorCode.ParameterError, "no device");
        TextLimit.Check(TextLimit.Name, request.DeviceId);
        // The first filled field decides: beside a refresh token, a Facebook token is not even
        // read.
        var player = request switch
        {
            { RefreshToken.Length: > 0 } => _players.Get(_sessions.PlayerToRenew(request.RefreshToken)),
            { FacebookToken.Length: > 0 } => FindOrMake(Read(SocialProviders.Facebook, request.FacebookToken, call), request, call),
            { AppleIdentityToken.Length: > 0 } => FindOrMake(Read(SocialProviders.Apple, request.AppleIdentityToken, call), request, call),
            { Email.Length: > 0 } => throw new ApiError(ErrorCode.ParameterError, "nobody has that e-mail address"),
            _ => FindOrMake(request, call),
        };

        // From now on the device finds its player again without any other account.
        _players.GiveDevice(player.Id, request.DeviceId);
        var (token, refreshToken) = _sessions.Begin(player.Id, request.DeviceId, call.Now);
        return new SLogin
        {
            PlayerId = (ulong)player.Id,
            Token = token,
            RefreshToken = refreshToken,
            Expire = (ulong)SessionTable.Lifetime.TotalMilliseconds,
            Timestamp = (ulong)player.CreatedAt,
            Region = HomeRegion.Find(),
            FacebookId = player.FacebookId,
            FacebookName = player.FacebookName,
            FacebookEmail = player.FacebookEmail,
            AppleAccountId = player.AppleId,
            GroupId = request.GroupId,
        };
    }

    /// <summary>
    /// For logins without any token. The checksum must be the SHA-1 of the device id's UTF-8 bytes
    /// followed by the secret, as 40 lowercase hex digits.
    /// </summary>
    private Player FindOrMake(CLogin request, ApiCall call)
    {
        var proof = Convert.ToHexStringLower(SHA1.HashData([.. Encoding.UTF8.GetBytes(request.DeviceId), .. secret]));
        if (!CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(proof), Encoding.UTF8.GetBytes(request.Checksum)))
            throw new ApiError(ErrorCode.ChecksumError, "the device does not know the secret");
        return FindOrMakeByDevice(request, call);
    }

    /// <summary>
    /// A known device comes first, then, with isForOneGame, the player of the session that expires
    /// last, then a new player, who gets KnownPlayerId if it is above zero and still free.
    /// </summary>
    private Player FindOrMakeByDevice(CLogin request, ApiCall call) =>
        _players.FindByDevice(request.DeviceId) ?? (isForOneGame ? _players.FindLast() : null) ?? _players.Add(call.Now, request.KnownPlayerId);

    /// <summary>Whoever comes for the first time keeps what was played on the device, unless an account leads there already.</summary>
    private Player FindOrMake(SocialUser user, CLogin request, ApiCall call)
    {
        if (_players.FindBy(user) is { } known)
            return known;
        var player = FindOrMakeByDevice(request, call);
        // Say the device leads to player 7, who has an Apple account, and an unknown Facebook user
        // signs in: they get a new player, and 7 keeps its account.
        if (player.HasAccount)
            player = _players.Add(call.Now);
        _players.Bind(player.Id, user);
        // The record in hand is older than Bind, and Login's answer needs the account's details
        // from the row.
        return _players.Get(player.Id);
    }

    private SBindFacebook BindFacebook(CBindFacebook request, ApiCall call)
    {
        var user = Bind(SocialProviders.Facebook, request.FacebookToken, ErrorCode.FacebookAlreadyBindedError, call);
        return new SBindFacebook { FacebookId = user.Id, FacebookName = user.Name, FacebookEmail = user.Email };
    }

    private SBindApple BindApple(CBindApple request, ApiCall call) => new()
    {
        AppleAccountId = Bind(SocialProviders.Apple, request.AppleIdentityToken, ErrorCode.AppleIdAlreadyBindedError, call).Id,
    };

    private SocialUser Bind(string provider, string token, ErrorCode takenError, ApiCall call)
    {
        var user = Read(provider, token, call);
        if (_players.FindBy(user) is { } owner && owner.Id != call.PlayerId)
            throw new ApiError(takenError, "this account belongs to another player");
        // Bind overwrites the column: a player with account A who brought B would no longer be
        // found by A.
        if (AccountOf(_players.Get(call.PlayerId), provider) is { Length: > 0 } bound && bound != user.Id)
            throw new ApiError(ErrorCode.ParameterError, "the player has another account there");
        _players.Bind(call.PlayerId, user);
        return user;
    }

    private SBindFirebase BindFirebase(CBindFirebase request, ApiCall call)
    {
        TextLimit.Check(TextLimit.Address, request.FirebaseInstanceId);
        _players.KeepPushAddress(call.PlayerId, request.FirebaseInstanceId);
        return new SBindFirebase();
    }

    private SocialUser Read(string provider, string token, ApiCall call)
    {
        var isFacebook = provider == SocialProviders.Facebook;
        if (SocialPass.Read(token, provider, secret) is not var (user, expires))
            throw new ApiError(ErrorCode.ParameterError, "nobody has signed in with this token");
        TextLimit.Check(TextLimit.Name, user.Id, user.Name, user.Email);
        // A sign-in that expires at 5000 passes at 4999 and fails at 5000.
        return call.Now < expires.ToUnixTimeMilliseconds()
            ? user
            : throw new ApiError(isFacebook ? ErrorCode.FacebookAuthExpireError : ErrorCode.AppleIdAuthExpireError, "the sign-in has expired");
    }

    /// <summary>
    /// Whatever is not Apple counts as Facebook, as in PlayerTable's choice of column. The two have
    /// to agree, or Bind would check one account and overwrite the other.
    /// </summary>
    private static string AccountOf(Player player, string provider) =>
        provider == SocialProviders.Apple ? player.AppleId : player.FacebookId;
}
