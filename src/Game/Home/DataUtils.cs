namespace Quillo.Game.Home;

/// <summary>Ids of the home: those above 0 mean something, and look-ups that find nothing answer -1.</summary>
public static class DataUtils
{
    public static bool IsIdValid(int id) => id > 0;

    public static int GetInvalId() => -1;
}
