namespace Quillo.Game.Level.Guests;

public enum CustomerStateEnum
{
    /// <summary>Waits outside.</summary>
    E_None = 0,

    /// <summary>May come in as soon as there is a seat.</summary>
    E_Enter = 1,

    E_ReadyWalkIn = 2,

    E_WalkIning = 3,

    E_Waiting = 4,

    /// <summary>Sits, has ordered and is losing patience.</summary>
    E_WaitFinishing = 5,

    E_ReadyWalkOut = 6,

    E_WalkOuting = 7,

    E_Exit = 8,
}
