namespace Quillo.Game.Level.Devices.Cookers;

/// <summary>What a cooker takes, and where its product goes.</summary>
public enum CookComponentTypeEnum
{
    /// <summary>Takes raw food; a tap puts the product on a plate.</summary>
    E_ProcessRawMachine_PlateArea = 1,

    /// <summary>Takes raw food; a tap serves the product.</summary>
    E_ProcessRawMachine_SelfArea = 2,

    /// <summary>Takes raw food; a tap puts the product into slots.</summary>
    E_ProcessRawMachine_FoodArea = 3,

    /// <summary>Makes its product out of nothing and fills slots by itself.</summary>
    E_NoInputMachine_FoodArea = 4,

    /// <summary>Makes its product out of nothing and fills plates by itself.</summary>
    E_NoInputMachine_PlateArea = 5,

    /// <summary>Makes its product out of nothing; a tap serves it.</summary>
    E_NoInputMachine_SelfArea = 6,
}
