using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Model;
using Quillo.Game.Sdk.Storage.Records.Color;

namespace Quillo.Game.Social;

/// <summary>
/// What the player has asked the game server for and does not hold yet. It lies in the save beside the wallets, so that
/// nothing is lost and nothing arrives twice, whenever the game ends and whatever becomes of the answers.
/// </summary>
/// <param name="kind">Tells the claims of one feature from those of others.</param>
internal sealed class OpenClaims(string kind)
{
    private readonly string _prefix = $"claim.{kind}.";

    public IReadOnlyList<string> Ids =>
        [.. Notes.Keys.Where(key => key.StartsWith(_prefix, StringComparison.Ordinal)).Select(key => key[_prefix.Length..])];

    private static StorageDictionary<string, string> Notes => Manager<StorageManager>.Instance.GetStorage<StorageColor>().Extension;

    public string? Find(string id) => Notes.TryGetValue(_prefix + id, out var content) ? content : null;

    /// <summary>It is on the disk before the server hears of it.</summary>
    public void Keep(string id, string content)
    {
        Replace(id, content);
        Manager<StorageManager>.Instance.SaveAndFlush();
    }

    /// <summary>It is saved with all that the player gets in the same moment.</summary>
    public void Replace(string id, string content)
    {
        Notes[_prefix + id] = content;
        CountAsPlay(content);
    }

    /// <summary>Whoever takes something gives it to the player now. Null when it was taken before.</summary>
    public string? Take(string id)
    {
        if (Find(id) is not { } content)
            return null;
        Notes.Remove(_prefix + id);
        CountAsPlay(content);
        return content;
    }

    /// <summary>
    /// The server gives it only once, so a save that has it would be missed, even if it came without a tap. A claim without content
    /// holds nothing yet.
    /// </summary>
    private static void CountAsPlay(string content)
    {
        if (content.Length > 0)
            Manager<StorageManager>.Instance.CountAllAsPlay();
    }
}
