using System.Text;

namespace Quillo.Engine.Web;

/// <summary>An answer that is there as a whole.</summary>
/// <param name="Status">The status that the server gives.</param>
/// <param name="Headers">All values of each header, by its name in any letter case.</param>
/// <param name="Body">What it sent, as it is.</param>
public sealed record WebAnswer(int Status, IReadOnlyDictionary<string, IReadOnlyList<string>> Headers, byte[] Body)
{
    public bool IsSuccess => Status is >= 200 and <= 299;

    public string Text => Encoding.UTF8.GetString(Body);
}
