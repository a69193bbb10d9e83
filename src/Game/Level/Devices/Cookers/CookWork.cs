namespace Quillo.Game.Level.Devices.Cookers;

/// <summary>Leads food through its phases: it cooks, may have to be turned, waits to be taken, and burns.</summary>
internal sealed class CookWork
{
    public const int Idle = -1;

    private const int FramesOfInstantPhase = 6;

    /// <summary>What becomes of the food.</summary>
    public CookPlan Plan { get; set; } = null!;

    /// <summary>From 0 on; <see cref="Idle"/> while there is no food.</summary>
    public int Phase { get; private set; } = Idle;

    /// <summary>Seconds of the phase.</summary>
    public float Time { get; private set; }

    public bool IsBurnt { get; private set; }

    /// <summary>Gets done by itself if it is left alone.</summary>
    public bool IsCooking => !IsBurnt && (Phase == 0 ? Time <= Plan.First : Phase == 1 && Plan.NeedsTurn);

    /// <summary>The first side is done, and the second one is raw.</summary>
    public bool AwaitsTurn => !IsBurnt && Phase == 0 && Plan.NeedsTurn && Time > Plan.First;

    /// <summary>There is something to take.</summary>
    public bool IsDone => !IsBurnt && Phase > 0 && !IsCooking;

    /// <summary>What the last phase that is over has made.</summary>
    public int Product => Plan.ProductOf(Phase - 1);

    /// <summary>The part of the phase that is over.</summary>
    public float Progress => Time / Plan.SecondsOf(Phase);

    /// <summary>Seconds until the phase is over.</summary>
    public float TimeLeft => Plan.SecondsOf(Phase) - Time;

    public void Clear() => Enter(Idle);

    public void Begin() => Enter(0);

    public void Turn() => Enter(1);

    /// <summary>Has the food done at once, or even burnt.</summary>
    public void Finish(bool isBurnt)
    {
        Enter(Plan.NeedsTurn ? 2 : 1);
        IsBurnt = isBurnt;
    }

    public CookWork Copy() => (CookWork)MemberwiseClone();

    /// <summary>Goes on from where a copy was made.</summary>
    public void Continue(CookWork copy) => (Phase, Time, IsBurnt) = (copy.Phase, copy.Time, copy.IsBurnt);

    /// <summary>Gives food that waits its time again, less a part.</summary>
    public void WaitAnew(float gone)
    {
        if (AwaitsTurn)
            Time = Plan.First + gone;
        else if (IsDone)
            Time = gone;
    }

    /// <param name="seconds">The time that has passed.</param>
    /// <param name="isInstant">Food cooks in a few frames, however long they are.</param>
    /// <param name="neverBurns">Food waits for ever.</param>
    public CookMoment Advance(float seconds, bool isInstant, bool neverBurns)
    {
        if (IsCooking)
            return Cook(isInstant ? Plan.SecondsOf(Phase) / FramesOfInstantPhase : seconds);
        if (neverBurns || !(AwaitsTurn || IsDone) || Plan.SecondsOf(Phase) == CookPlan.None)
            return CookMoment.None;

        Time += seconds;
        if (Time <= (AwaitsTurn ? Plan.First + Plan.Third : Plan.SecondsOf(Phase)))
            return CookMoment.None;
        IsBurnt = true;
        return CookMoment.Burns;
    }

    private CookMoment Cook(float step)
    {
        Time += step;
        if (Time <= Plan.SecondsOf(Phase))
            return CookMoment.None;
        if (AwaitsTurn)
            return CookMoment.AwaitsTurn;
        (Phase, Time) = (Phase + 1, 0);
        return CookMoment.Done;
    }

    private void Enter(int phase) => (Phase, Time, IsBurnt) = (phase, 0, false);
}
