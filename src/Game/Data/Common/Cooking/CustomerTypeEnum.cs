namespace Quillo.Game.Data.Common.Cooking;

/// <summary>Kinds of guests with patience of their own. All who come today are normal.</summary>
public enum CustomerTypeEnum
{
    E_Normal = 1,
    E_VIP = 2,
    E_NormalLow = 3,
    E_NormalVeryLow = 4,
    E_FTENewFood = 5,
    E_FTEBigCake = 6,
}
