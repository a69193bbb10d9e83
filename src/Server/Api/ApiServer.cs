using System.Globalization;
using System.Text;
using Google.Protobuf;
using Microsoft.AspNetCore.Http;
using Quillo.Protocol;
using Quillo.Server.Api.Accounts;
using Quillo.Server.Api.Calendar;
using Quillo.Server.Api.Coupons;
using Quillo.Server.Api.Documents;
using Quillo.Server.Api.Events;
using Quillo.Server.Api.Gifts;
using Quillo.Server.Api.Help;
using Quillo.Server.Api.Letters;
using Quillo.Server.Api.Payments;
using Quillo.Server.Api.Pictures;
using Quillo.Server.Api.Players;
using Quillo.Server.Api.Profiles;
using Quillo.Server.Api.Ranks;
using Quillo.Server.Api.Shop;

namespace Quillo.Server.Api;

/// <summary>
/// The game server: keeps accounts and saves. It answers one request after the other, and what a request changes is
/// changed as a whole or not at all.
/// </summary>
/// <param name="setup">Where it keeps what it knows.</param>
/// <param name="faults">What goes wrong on purpose.</param>
/// <param name="address">Its own, with a slash at the end.</param>
/// <param name="calendar">When events come.</param>
/// <param name="files">What they need.</param>
internal sealed class ApiServer(ApiSetup setup, ServerFaults faults, string address, Lazy<EventCalendar> calendar, EventFiles files) : IDisposable
{
    private const string PicturePath = "pictures/";

    private static readonly Dictionary<(string Path, string Method), APIEntry> Entries =
        APIConfig.APIEntries.Values.ToDictionary(entry => (entry.Uri, entry.Method));

    private readonly Lazy<byte[]> _secret = new(() => Encoding.UTF8.GetBytes(setup.Secret()));
    private readonly Lock _lock = new();
    private readonly ResourceServer _pictures = new(setup.PictureFolder);
    private State? _state;

    /// <summary>Pictures that players have shared are for everybody.</summary>
    public static bool IsPicture(HttpRequest request) => request.Path.StartsWithSegments("/" + PicturePath.TrimEnd('/'));

    public Task GivePicture(HttpContext context)
    {
        context.Request.Path = context.Request.Path.Value![PicturePath.Length..];
        return _pictures.Answer(context);
    }

    public async Task Answer(HttpContext context)
    {
        var request = context.Request;
        var entry = Entries.GetValueOrDefault((request.Path.Value!, request.Headers[MessageHeaders.Method].ToString()));

        // Any page in the player's browser can send something here. What no game asks for is not taken in.
        using var body = new MemoryStream();
        if (entry is not null)
            await request.Body.CopyToAsync(body, context.RequestAborted).ConfigureAwait(false);

        var now = setup.Clock().ToUnixTimeMilliseconds();
        var (code, message, answer) = Answer(entry, request, body.ToArray(), now);
        var packed = answer is null
            ? new MessageBody([], IsGzip: false)
            : MessageBody.Pack(answer, _secret.Value, request.Headers.ContainsKey(MessageHeaders.AcceptGzip));

        var headers = context.Response.Headers;
        headers[MessageHeaders.ErrorCode] = ((int)code).ToString(CultureInfo.InvariantCulture);
        headers[MessageHeaders.ErrorMessage] = message;
        headers[MessageHeaders.ServerTime] = now.ToString(CultureInfo.InvariantCulture);
        if (packed.IsGzip)
            headers[MessageHeaders.Gzip] = "1";
        context.Response.ContentLength = packed.Bytes.Length;
        await context.Response.Body.WriteAsync(packed.Bytes, context.RequestAborted).ConfigureAwait(false);
    }

    public void Dispose()
    {
        lock (_lock)
            _state?.Data.Dispose();
    }

    private (ErrorCode Code, string Message, IMessage? Answer) Answer(APIEntry? entry, HttpRequest request, byte[] body, long now)
    {
        if (entry is null)
            return (ErrorCode.ApiNotExistsError, "no such request", null);
        if (faults.TakeRefusal(entry.Name) is { } refusal)
            return (refusal, "refused on purpose", null);
        try
        {
            var packed = new MessageBody(body, request.Headers.ContainsKey(MessageHeaders.Gzip));
            return (ErrorCode.Success, "", Answer(entry, packed.Unpack(entry.Request, _secret.Value), request.Headers, now));
        }
        catch (ApiError error)
        {
            return (error.Code, error.Message, error.Answer);
        }
        catch (InvalidDataException)
        {
            return (ErrorCode.ParameterError, "this can't be read", null);
        }
    }

    private IMessage Answer(APIEntry entry, IMessage message, IHeaderDictionary headers, long now)
    {
        var tokenName = entry.IgnoreAuth ? null : SessionTable.NameOf(headers[MessageHeaders.Token].ToString());
        lock (_lock)
        {
            var (data, accounts, answers) = _state ??= Open();
            try
            {
                return data.Do(() =>
                {
                    var playerId = tokenName is null ? 0 : accounts.PlayerOf(tokenName, now);
                    return answers.Answer(entry, message, new ApiCall(playerId, now, headers.AcceptLanguage.ToString()));
                });
            }
            catch (Exception failure) when (ServerDatabase.IsDamage(failure))
            {
                // The next request opens it anew, which finds out what is left.
                data.Dispose();
                _state = null;
                throw;
            }
        }
    }

    /// <summary>Only when somebody asks: the game's first picture must not wait for it.</summary>
    private State Open()
    {
        var data = ServerDatabase.Open(setup.DatabaseFile, setup.Warn);
        var accounts = new AccountAnswers(data, _secret.Value, setup.IsForOneGame);
        var answers = new ApiAnswers();
        accounts.AddTo(answers);
        new ProfileAnswers(data).AddTo(answers);
        new DocumentAnswers().AddTo(answers);
        var told = new ToldCalendar(data, calendar.Value);
        new CalendarAnswers(told, files).AddTo(answers);
        new PaymentAnswers(data, _secret.Value).AddTo(answers);
        new EventAnswers(data).AddTo(answers);
        new GiftAnswers(data).AddTo(answers);
        new InviteAnswers(data).AddTo(answers);
        new PersonasAnswers(data).AddTo(answers);
        new RankAnswers(data, told).AddTo(answers);
        new ShopAnswers(told).AddTo(answers);
        new LetterAnswers(data).AddTo(answers);
        new CouponAnswers(data).AddTo(answers);
        new HelpAnswers(data, address + "help").AddTo(answers);
        new PictureAnswers(setup.PictureFolder, address + PicturePath).AddTo(answers);
        return new State(data, accounts, answers);
    }

    private sealed record State(ServerDatabase Data, AccountAnswers Accounts, ApiAnswers Answers);
}
