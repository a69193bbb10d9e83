using System.Globalization;
using Quillo.Protocol;

namespace Quillo.Server.Api.Accounts;

/// <summary>Remembers who has brought whom, once the new player has got far enough.</summary>
internal sealed class InviteAnswers(ServerDatabase data)
{
    public void AddTo(ApiAnswers answers) => answers.Add<CInviteFinished, SInviteFinished>(Finish);

    /// <summary>Everybody reports that they have got so far. Most of them were invited by nobody.</summary>
    private SInviteFinished Finish(CInviteFinished request, ApiCall call)
    {
        if (long.TryParse(request.InviteCode, NumberStyles.None, CultureInfo.InvariantCulture, out var host) && host != call.PlayerId)
        {
            data.Run(
                "INSERT OR IGNORE INTO invitations (guest_id, host_id, finished_at) SELECT $0, id, $2 FROM players WHERE id = $1",
                call.PlayerId,
                host,
                call.Now);
        }

        return new SInviteFinished();
    }
}
