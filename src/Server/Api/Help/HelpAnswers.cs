using System.Text.RegularExpressions;
using Quillo.Protocol;
using MessageType = Quillo.Protocol.UserComplainMessage.Types.MessageType;

namespace Quillo.Server.Api.Help;

/// <summary>Keeps what players write to the helpers. Nobody sits there but a book of answers, which says so.</summary>
/// <param name="data">Keeps the talks.</param>
/// <param name="helpPage">Where a player can read more.</param>
internal sealed partial class HelpAnswers(ServerDatabase data, string helpPage)
{
    /// <summary>Stands in the book and in kept replies for the help page's address.</summary>
    private const string Page = "{page}";

    private const int LongestMessage = 2000;

    /// <summary>What a player can read at one sitting.</summary>
    private const int MostMessages = 100;

    private readonly HelpBook _book = ServerTable.Read<HelpBook>("Help.topics");

    public void AddTo(ApiAnswers answers)
    {
        answers.Add<CListUserComplainMessage, SListUserComplainMessage>(List);
        answers.Add<CSendUserComplainMessage, SSendUserComplainMessage>(Take);
        answers.Add<CCheckUserComplainMessage, SCheckUserComplainMessage>(Check);
    }

    private SSendUserComplainMessage Take(CSendUserComplainMessage request, ApiCall call)
    {
        if (request.Message is not { Message.Length: > 0 and <= LongestMessage } message)
            throw new ApiError(ErrorCode.ParameterError, "nothing to read, or too much");
        Keep(call, MessageType.Complain, message.Message);
        Keep(call, MessageType.Reply, _book.Answer(message.Message, call.Language).Replace(Page, $"{Page}#{call.Language}", StringComparison.Ordinal));
        return new SSendUserComplainMessage();
    }

    /// <summary>The player has read all that is listed.</summary>
    private SListUserComplainMessage List(CListUserComplainMessage _, ApiCall call)
    {
        data.Run("UPDATE talks SET is_read = 1 WHERE player_id = $0", call.PlayerId);
        var latest = data.FindAll(
            "SELECT type, text, written_at FROM talks WHERE player_id = $0 ORDER BY id DESC LIMIT $1",
            row => new UserComplainMessage
            {
                MessageType = (MessageType)row.GetInt32(0),
                Message = (MessageType)row.GetInt32(0) == MessageType.Reply ? LinkHelpPage(row.GetString(1)) : row.GetString(1),
                CreatedAt = (ulong)row.GetInt64(2),
            },
            call.PlayerId,
            MostMessages);
        return new SListUserComplainMessage { Messages = { latest.Reverse() } };
    }

    private SCheckUserComplainMessage Check(CCheckUserComplainMessage _, ApiCall call) => new()
    {
        Result = data.Find("SELECT text FROM talks WHERE player_id = $0 AND is_read = 0 LIMIT 1", static row => row.GetString(0), call.PlayerId) is not null,
    };

    /// <summary>The page has another address in each run. Older replies still name that of the day on which they were written.</summary>
    private string LinkHelpPage(string reply) => OldPage().Replace(reply, Page).Replace(Page, helpPage, StringComparison.Ordinal);

    [GeneratedRegex(@"http://\S+/help(?=#)")]
    private static partial Regex OldPage();

    private void Keep(ApiCall call, MessageType type, string text) => data.Run(
        "INSERT INTO talks (player_id, type, text, written_at, is_read) VALUES ($0, $1, $2, $3, $4)",
        call.PlayerId, (int)type, text, call.Now, type == MessageType.Complain);
}
