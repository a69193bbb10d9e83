using Quillo.Game.Sdk.Storage.Records.Color;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Sdk.Storage.Records.Main;
using Quillo.Game.Systems;

namespace Quillo.Game.Sdk.Storage;

/// <summary>Sets up the save before any feature reads it.</summary>
public sealed class StorageSubSystem(StorageManager storage) : GlobalSystem<StorageSubSystem>, IInitable, IStart
{
    private const int OpenNode = -1;
    private const string AllStylesOwned = "1,1,1";

    public StorageSubSystem()
        : this(Manager<StorageManager>.Instance)
    {
    }

    public void Init() => storage.Init(new StorageCommon(), new StorageMain(), new StorageColor(), new StorageCook());

    public void Start() => InitRoomNodeStorage();

    public void Release()
    {
    }

    /// <summary>
    /// Older saves don't say which styles of a finished place the player owns: all of them. A kitchen that has begun while the
    /// game ran bears no mark either, but says it.
    /// </summary>
    private void InitRoomNodeStorage()
    {
        var home = storage.GetStorage<StorageMain>().HomeData;
        if (home.IsSettedNewData)
            return;
        foreach (var node in home.Nodes.Values.Where(static node => node.ItemIndex != OpenNode && !node.HadState.Contains('1')))
            node.HadState = AllStylesOwned;
        home.IsSettedNewData = true;
    }
}
