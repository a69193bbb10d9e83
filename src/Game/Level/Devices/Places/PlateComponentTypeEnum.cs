namespace Quillo.Game.Level.Devices.Places;

/// <summary>What comes onto a plate and where it goes.</summary>
public enum PlateComponentTypeEnum
{
    /// <summary>Dishes are put together here and served.</summary>
    E_Normal_ToOrder = 1,

    /// <summary>Cookers fill it by themselves; a tap serves.</summary>
    E_ProcessByCook_ToOrder = 2,

    /// <summary>Raw food is put together here and goes into a cooker.</summary>
    E_CombinedRawFood_ToMachine = 3,
}
