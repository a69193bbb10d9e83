using Quillo.Game.App.Root;
using Quillo.Game.Data;
using Quillo.Game.Home;

namespace Quillo.Game.World;

/// <summary>
/// The Food Street: a home with restaurants of its own, in which wallets, keys and levels are others. Nothing opens it
/// yet, so that every window keeps its name.
/// </summary>
public sealed class FSModel
{
    /// <summary>Whether the player is there.</summary>
    public bool IsInFSHome { get; set; }

    /// <summary>Whether a part of the street can be played now.</summary>
    public bool IsFSOpenNow => false;

    /// <summary>The restaurant of the room in which the player is, or null.</summary>
    public TableFs_Info? GetCurrentFSInfo()
    {
        var room = GlobalSystem<LevelManager>.Instance.CurrentInRoomId;
        var tables = Manager<TableManager>.Instance;
        var chapter = tables.GetTable<TableChapter>().FirstOrDefault(chapter => chapter.Rooms.Contains(room));
        return chapter is null ? null : tables.GetTableByID<TableFs_Info>(chapter.id);
    }

    /// <summary>Opens the next chapter of the street when it is due; there is none yet.</summary>
    public void TryOpenFS()
    {
    }

    public string GetFSWindowName(string name) => name;

    public string GetFSObjName(string name) => name;
}
