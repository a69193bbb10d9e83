/*
 * Packs a message, posts it to the host and turns what comes back into an ApiAnswer. SendAsync
 * makes the call and hands the result to Read, which takes code, text and time from the headers
 * and the message from the body. A web failure or a body that can't be unpacked becomes an answer
 * with an error code.
 */
using System.Globalization;
using Google.Protobuf;
using Quillo.Engine.Web;
using Quillo.Protocol;

namespace Quillo.Game.Net;

/// <summary>Carries messages to the game server and back. It packs and reads them in the background.</summary>
internal sealed class ApiLine(WebTransport web, string host, byte[] secret)
{
    private const int NotModified = 304;

    /// <summary>It never fails, but says how it went.</summary>
    public async Task<ApiAnswer> SendAsync(
        APIEntry entry, IMessage request, Dictionary<string, string> headers, TimeSpan timeout, CancellationToken abort)
    {
        try
        {
            var body = MessageBody.Pack(request, secret, entry.Gzip);
            // This changes the caller's dictionary. Used again for a body without gzip, it would
            // still carry the mark.
            if (body.IsGzip)
                headers[MessageHeaders.Gzip] = "1";
            var call = new WebCall(host + entry.Uri)
            {
                Method = HttpMethod.Post,
                Headers = headers,
                Body = body.Bytes,
                Timeout = timeout,
            };
            return Read(entry, await web.FetchAsync(call, abort).ConfigureAwait(false));
        }
        catch (WebFailureException failure)
        {
            // An abort has the same code as a bad status; only the text differs. Other reasons
            // must bring an inner exception.
            return failure.Reason switch
            {
                WebFailure.Aborted => new ApiAnswer(ErrorCode.HttpError, "http request aborted"),
                WebFailure.TimedOut or WebFailure.ConnectionTimedOut => new ApiAnswer(ErrorCode.HttpTimeoutError, "http request timeout"),
                _ => new ApiAnswer(ErrorCode.UnknownError, failure.InnerException!.Message),
            };
        }
    }

    private ApiAnswer Read(APIEntry entry, WebAnswer answer)
    {
        // A 304 is read like a success. A 500 ends here with the text "500", its headers and body
        // unread.
        if (!answer.IsSuccess && answer.Status != NotModified)
            return new ApiAnswer(ErrorCode.HttpError, answer.Status.ToString(CultureInfo.InvariantCulture));
        try
        {
            var body = new MessageBody(answer.Body, answer.Headers.ContainsKey(MessageHeaders.Gzip));
            return new ApiAnswer(ReadCode(answer), ValuesOf(answer, MessageHeaders.ErrorMessage).FirstOrDefault("Unknow"))
            {
                Message = body.Unpack(entry.Response, secret),
                ServerTime = ReadTime(answer),
            };
        }
        catch (InvalidDataException failure)
        {
            // The code from the header is dropped here, even when it was a success.
            return new ApiAnswer(ErrorCode.UnknownError, failure.GetBaseException().Message) { Failure = failure };
        }
    }

    private static ErrorCode ReadCode(WebAnswer answer) =>
        int.TryParse(ValuesOf(answer, MessageHeaders.ErrorCode).FirstOrDefault(), CultureInfo.InvariantCulture, out var code)
            ? (ErrorCode)code
            : ErrorCode.UnknownError;

    /// <summary>
    /// The last value that is a number counts: "5", "x", "7", "y" gives 7, and none gives null.
    /// </summary>
    private static ulong? ReadTime(WebAnswer answer)
    {
        ulong? last = null;
        foreach (var text in ValuesOf(answer, MessageHeaders.ServerTime))
            last = ulong.TryParse(text, CultureInfo.InvariantCulture, out var time) ? time : last;
        return last;
    }

    private static IReadOnlyList<string> ValuesOf(WebAnswer answer, string header) => answer.Headers.GetValueOrDefault(header) ?? [];
}
