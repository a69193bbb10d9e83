using Quillo.Protocol;

namespace Quillo.Server.Api.Documents;

/// <summary>Gives out the documents that games are configured by, and takes the time.</summary>
internal sealed class DocumentAnswers
{
    private const string Folder = "Quillo.Server.Api.Documents.";

    /// <summary>What games ask for by no name.</summary>
    private const string Settings = "settings";

    public void AddTo(ApiAnswers answers)
    {
        answers.Add<CGetConfig, SGetConfig>(static (request, _) => new SGetConfig { Config = new ClientConfig { Json = Read(request.Route) } });
        answers.Add<CListAnnouncements, SListAnnouncements>(static (_, _) => SListAnnouncements.Parser.ParseJson(Read("announcements")));
        answers.Add<CHeartBeat, SHeartBeat>(static (_, call) => new SHeartBeat { Timestamp = (ulong)call.Now });
    }

    private static string Read(string route)
    {
        var name = route.Length == 0 ? Settings : route;
        using var document = typeof(DocumentAnswers).Assembly.GetManifestResourceStream($"{Folder}{name}.json")
            ?? throw new ApiError(ErrorCode.ParameterError, "there is no such document");
        using var reader = new StreamReader(document);
        return reader.ReadToEnd();
    }
}
