namespace Quillo.Game.Level.Devices.Places;

/// <summary>What a source gives.</summary>
public enum FoodComponentTypeEnum
{
    /// <summary>Nothing that anybody takes.</summary>
    E_None = 0,

    /// <summary>A slot with one dish, to be served.</summary>
    E_OrderFood = 1,

    /// <summary>Parts of dishes without end.</summary>
    E_ChildFood = 2,

    /// <summary>Raw food without end.</summary>
    E_RawFood = 3,

    /// <summary>A slot with one portion that goes onto a plate.</summary>
    E_ProductionFood = 4,
}
