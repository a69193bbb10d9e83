namespace Quillo.Game.Level.Guests;

/// <summary>How a waiting guest feels.</summary>
public enum PatienceStageEnum
{
    /// <summary>Has not shown anything yet.</summary>
    E_None = 0,

    E_Angry = 1,
    E_Upset = 2,
    E_Normal = 3,
    E_Happy = 4,
}
