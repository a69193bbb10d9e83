using Quillo.Game.Analytics;
using Quillo.Game.App.Root;
using Quillo.Game.Data;
using Quillo.Game.Home;
using Quillo.Game.UI.Windows;
using Quillo.Game.World.Wallets;

namespace Quillo.Game.World;

/// <summary>
/// The Food Street: a home with restaurants of its own, in which wallets, keys and levels are others. Nothing opens it
/// yet.
/// </summary>
public sealed class FSModel
{
    private const string EnergyMark = "FSEnergyInit";

    /// <summary>Whether the player is there.</summary>
    public bool IsInFSHome { get; set; }

    /// <summary>Whether a part of the street can be played now.</summary>
    public bool IsFSOpenNow => false;

    /// <summary>The restaurant of the room in which the player is, or null.</summary>
    public TableFs_Info? GetCurrentFSInfo()
    {
        var rooms = GlobalSystem<LevelManager>.Instance;
        return rooms.GetFsInfoData(rooms.GetChapterIdByRoomId(rooms.CurrentInRoomId));
    }

    /// <summary>Opens the next chapter of the street when it is due; there is none yet.</summary>
    public void TryOpenFS()
    {
    }

    /// <summary>The resource that pays for things in the player's room.</summary>
    public int GetCurrentFSCurrencyId() => GetCurrentFSInfo()?.Currency_Id ?? 0;

    /// <summary>Fills the energy of the street for a new player.</summary>
    public void InitFSEnergy()
    {
        if (CookingDataUtils.GetStorageExtensionData(EnergyMark).Length > 0)
            return;
        CookingDataUtils.SetStorageExtensionData(EnergyMark, "true");
        var energy = Manager<FSEnergyModel>.Instance;
        energy.AddEnergy(energy.MaxEnergy, new ItemChangeReasonArgs(ItemChangeReason.CreateProfile));
    }

    /// <summary>The street has a currency bar of its own.</summary>
    public string GetFSWindowName(string name) => IsInFSHome && name == UINameConst.UICurrencyGroup ? UINameConst.FS_UICurrencyGroup : name;

    /// <summary>Some windows look like the night in the street.</summary>
    public string GetFSObjName(string name) => IsInFSHome && name == "Common/BuyEnergy" ? UINameConst.FS_BuyEnergy : name;
}
