using Google.Protobuf;
using Quillo.Protocol;
using Quillo.Server.Api.Payments;

namespace Quillo.Server.Api.Players;

/// <summary>Keeps what is known of each player, and chooses configurations by it.</summary>
internal sealed class PersonasAnswers(ServerDatabase data)
{
    private const ulong Day = 24 * 3_600_000;

    private readonly PaymentTable _payments = new(data);

    public void AddTo(ApiAnswers answers)
    {
        answers.Add<CGetPersonas, SGetPersonas>(Get);
        answers.Add<CUpdatePersonas, SUpdatePersonas>(Update);
        answers.Add<CGetSegmentationConfig, SGetSegmentationConfig>(static (_, _) => new SGetSegmentationConfig());
        answers.Add<CGetTestGroups, SGetTestGroups>(static (request, _) => new SGetTestGroups { GroupIds = { request.GroupId } });
    }

    /// <summary>Whoever asks plays today.</summary>
    private SGetPersonas Get(CGetPersonas _, ApiCall call)
    {
        var personas = Find(call.PlayerId);
        if (personas.LastLoginDate / Day < (ulong)call.Now / Day)
        {
            personas.LoginDays++;
            personas.LastLoginDate = (ulong)call.Now;
            Keep(personas);
        }

        PurchaseForecast.Write(personas.Extras, personas.LoginDays, _payments.FindFurthest(call.PlayerId));
        return new SGetPersonas { Personas = personas };
    }

    /// <summary>What a game leaves out, the server keeps.</summary>
    private SUpdatePersonas Update(CUpdatePersonas request, ApiCall call)
    {
        var personas = Find(call.PlayerId);
        if (request.Personas is { } news)
            personas.MergeFrom(news);
        personas.PlayerId = (ulong)call.PlayerId;
        TextLimit.Check(TextLimit.Description, personas.CalculateSize());
        Keep(personas);
        return new SUpdatePersonas { Personas = personas };
    }

    private void Keep(Personas personas) => data.Run(
        "INSERT INTO personas (player_id, body) VALUES ($0, $1) ON CONFLICT (player_id) DO UPDATE SET body = $1", (long)personas.PlayerId, personas.ToByteArray());

    private Personas Find(long playerId) =>
        data.Find("SELECT body FROM personas WHERE player_id = $0", static row => Personas.Parser.ParseFrom((byte[])row[0]), playerId)
        ?? new Personas { PlayerId = (ulong)playerId };
}
