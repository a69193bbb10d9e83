using System.Text.Json;

namespace Quillo.Server.Api;

/// <summary>The tables that stand beside the code which reads them.</summary>
internal static class ServerTable
{
    private static readonly JsonSerializerOptions Format = new() { ReadCommentHandling = JsonCommentHandling.Skip };

    /// <param name="name">The folder and the file, such as "Letters.letters".</param>
    public static T Read<T>(string name)
    {
        using var file = typeof(ServerTable).Assembly.GetManifestResourceStream($"{typeof(ServerTable).Namespace}.{name}.json")!;
        return JsonSerializer.Deserialize<T>(file, Format)!;
    }
}
