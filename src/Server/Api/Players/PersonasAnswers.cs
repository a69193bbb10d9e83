using Google.Protobuf;
using Quillo.Protocol;

namespace Quillo.Server.Api.Players;

/// <summary>Keeps what is known of each player, and chooses configurations by it.</summary>
internal sealed class PersonasAnswers(ServerDatabase data)
{
    public void AddTo(ApiAnswers answers)
    {
        answers.Add<CGetPersonas, SGetPersonas>((_, call) => new SGetPersonas { Personas = Find(call.PlayerId) });
        answers.Add<CUpdatePersonas, SUpdatePersonas>(Update);
        answers.Add<CGetSegmentationConfig, SGetSegmentationConfig>(static (_, _) => new SGetSegmentationConfig());
        answers.Add<CGetTestGroups, SGetTestGroups>(static (request, _) => new SGetTestGroups { GroupIds = { request.GroupId } });
    }

    /// <summary>What a game leaves out, the server keeps.</summary>
    private SUpdatePersonas Update(CUpdatePersonas request, ApiCall call)
    {
        var personas = Find(call.PlayerId);
        if (request.Personas is { } news)
            personas.MergeFrom(news);
        personas.PlayerId = (ulong)call.PlayerId;
        data.Run(
            "INSERT INTO personas (player_id, body) VALUES ($0, $1) ON CONFLICT (player_id) DO UPDATE SET body = $1", call.PlayerId, personas.ToByteArray());
        return new SUpdatePersonas { Personas = personas };
    }

    private Personas Find(long playerId) =>
        data.Find("SELECT body FROM personas WHERE player_id = $0", static row => Personas.Parser.ParseFrom((byte[])row[0]), playerId)
        ?? new Personas { PlayerId = (ulong)playerId };
}
