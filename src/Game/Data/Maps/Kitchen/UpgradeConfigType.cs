namespace Quillo.Game.Data;

public enum UpgradeConfigType
{
    Food = 0,
    Cooker = 1,
}
