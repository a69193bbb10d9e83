/*
 * UpgradeConfig casts its Type number to this, so the values must match the tables.
 */
namespace Quillo.Game.Data.Maps.Kitchen;

public enum UpgradeConfigType
{
    Food = 0,
    Cooker = 1,
}
